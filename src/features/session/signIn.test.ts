import { complaintAbout, recall, refusalText, remember } from './signIn';

test.each([
  ['', 'p', false, 'Please enter user name!'],
  ['', '', true, 'Please enter email id!'],
  ['noor', '', true, 'Please enter valid email id!'],
  ['noor@marenholt', 'p', true, 'Please enter valid email id!'],
  ['noor.aldermann@marenholt.example', '', true, 'Please enter Password!'],
  ["n.o'neill+app@firm.info", 'p', true, undefined],
  [' ', ' ', false, undefined],
])('the name "%s" with the password "%s", by e-mail %s: %s', (userName, password, byEmail, complaint) => {
  expect(complaintAbout({ userName, password, byEmail })).toBe(complaint);
});

test.each([
  [{ payload: 'INVALID' }, true, 'Incorrect email or password !!!'],
  [{ payload: 'INVALID' }, false, 'Incorrect User Name or Password !!!'],
  [{ payload: { Message: 'Account locked (E17)' } }, false, 'Account locked'],
  [{ payload: {} }, false, 'Error in login'],
])('the refusal %j, by e-mail %s: %s', (failure, byEmail, text) => {
  expect(refusalText(failure, byEmail)).toBe(text);
});

test('a remembered sign-in fills the fields; the name only where it is of the same kind', () => {
  const kept = remember({ userName: 'idris', password: 'pässword', byEmail: false });
  expect(JSON.stringify(kept)).not.toContain('pässword');
  expect(recall(kept, false)).toEqual({ userName: 'idris', password: 'pässword', byEmail: false });
  expect(recall(kept, true)).toEqual({ userName: '', password: 'pässword', byEmail: true });
  const empty = { userName: '', password: '', byEmail: true };
  expect(recall(undefined, true)).toEqual(empty);
  expect(recall({ ...kept, password: 'damaged' }, true)).toEqual(empty);
});
