import type { UserInfo } from '@/core/types';
import { firstFault } from '@/core/useForm';

import { isFriendsAddress } from './isFriendsAddress';
import { friendChecks, noFriend, positionIn, referralOf, type Friend } from './referral';

test.each([
  ['rosamund.tillotson@postbox.example', false], // an ending has six letters at most
  ['rosamund.tillotson@postbox.com', true],
  ['R_T-1@sub.post_box.co.uk', true],
  ['"rosa mund"@postbox.museum', true],
  ['rosa mund@postbox.com', false],
  ['rosamund..t@postbox.com', false],
  ['rosamund@-postbox.com', false],
  ['rosamund@postbox', false],
  ['a@b@postbox.com', false],
  ['anything, really@[192.0.2.255]', true],
  ['rosamund@192.0.2.256', false],
])('%s is an address: %s', (text, isOne) => {
  expect(isFriendsAddress(text)).toBe(isOne);
});

test.each(['a.', 'b-', '1.', '" '])('a text of nothing but %j does not hold the check up', (part) => {
  expect(isFriendsAddress(`${part.repeat(50_000)}@${part.repeat(50_000)}!`)).toBe(false);
});

test('the first thing that is wrong with a friend is told', () => {
  const referred = [{ CandidateFirstName: 'Ines', CandidateLastName: 'Calloway', ReferredOn: '' }];
  const others = [...referred, { ...referred[0], CandidateEmailid: 'Ines@Postbox.com ' }];
  const resume = { name: 'CV.pdf', storedName: '', size: 1, uri: '', data: 'JVBERi0=' };
  const right: Friend = { firstName: 'Ada', lastName: 'Lund', email: 'ada@postbox.com', mobile: '0770090045', resume };
  const told = (part: Partial<Friend>) => firstFault(friendChecks({ ...right, ...part }, others))?.[2];
  expect([
    told({ firstName: ' ' }),
    told({ email: 'ada@' }),
    told({ email: 'INES@postbox.com', mobile: '' }),
    told({ mobile: '0770 090045' }),
    told({ mobile: '077009004' }),
    told({ mobile: '0770090045012345' }),
    told({ resume: null }),
    told({ resume: { ...resume, name: 'CV.PDF' } }),
    told({}),
  ]).toEqual([
    'Please enter First Name',
    'Please enter valid Email Address',
    'Candidate is already submitted',
    'Please enter Numbers Only',
    'Please enter valid Mobile Number',
    'Please enter valid Mobile Number',
    'Please Upload Resume',
    'Please Upload Resume in doc, docx or pdf only',
    undefined,
  ]);
});

test.each([
  ['Purchasing_Buyer', 'Buyer'],
  ['Purchasing_Buyer_Castings_Old', 'Buyer - Castings'],
  [null, ''],
])('the position in the title %j is "%s"', (title, position) => {
  expect(positionIn(title)).toBe(position);
});

test('the blank that a keyboard adds to a name is not stored: nobody would be found by the full one', () => {
  const friend = { ...noFriend, firstName: 'Ana María ', lastName: 'Souza ' };
  const record = referralOf({ friend, position: {}, user: {} as UserInfo, workflowId: 1 });
  expect([record.candidateFirstName.value, record.candidateLastName.value]).toEqual(['Ana María', 'Souza']);
});
