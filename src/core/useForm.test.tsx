import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { ask } from '@/platform/dialog';

import { banners } from './messages';
import { navigationRef } from './navigationRef';
import { RootNavigation } from './RootNavigation';
import { store, updateNavigation, updateUserInfo } from './store';
import type { UserInfo } from './types';
import { useForm, type Checks } from './useForm';
import { forgetDrafts, useKept } from './useKept';
import { useLeaveQuestion } from './useLeaveQuestion';
import { useTyped } from './useTyped';

jest.mock('@/platform/dialog', () => ({ ask: jest.fn() }));

const Stack = createNativeStackNavigator();
const inScreen = ({ children }: { children: ReactNode }) => (
  <NavigationContainer ref={navigationRef} initialState={{ index: 1, routes: [{ name: 'HOME' }, { name: 'CLAIM' }] }}>
    <Stack.Navigator>
      <Stack.Screen name="HOME">{() => null}</Stack.Screen>
      <Stack.Screen name="CLAIM">{() => children}</Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);
interface Claim {
  title: string;
  from: string;
  to: string;
  with?: string[];
}
const emptyClaim: Claim = { title: '', from: '', to: '' };

const openForm = (given = emptyClaim, name?: null) =>
  renderHook((props: Claim) => useForm(props, { name }), {
    initialProps: given,
    wrapper: inScreen,
  });

test('a record that is loaded later fills what was not typed; a reset shows it as it is', () => {
  const { result, rerender } = openForm();
  act(() => result.current.text('title').onChangeText('Ferry'));
  rerender({ title: 'Train', from: '2026-03-01', to: '' });
  expect(result.current.form).toEqual({ title: 'Ferry', from: '2026-03-01', to: '' });
  act(() => result.current.reset());
  expect(result.current.form.title).toBe('Train');
});

test('the first fault is told, and marked until it is mended', () => {
  const checks = ({ title, from, to }: Claim): Checks<Claim> => [
    ['title', !title, 'Please enter title'],
    ['to', from > to, 'Please select valid dates'],
  ];
  const { result } = openForm({ title: '', from: '2', to: '1' });
  const marked = () => (['title', 'from', 'to'] as const).filter((field) => result.current.value(field).fault);

  act(() => void result.current.passes(checks));
  expect(banners.all().map(({ text }) => text)).toEqual(['Please enter title']);
  expect(marked()).toEqual(['title']);
  act(() => result.current.change({ title: 'Ferry' }));
  expect(marked()).toEqual([]);

  act(() => void result.current.passes(checks, 'Claim'));
  const [question] = jest.mocked(ask).mock.lastCall!;
  expect(question).toMatchObject({ title: 'Claim', text: 'Please select valid dates' });
  act(() => question.buttons[0].onPress!());
  expect(marked()).toEqual(['to']);
  act(() => result.current.change({ from: '1' })); // the other of the two
  expect(marked()).toEqual([]);
  expect(result.current.passes(checks)).toBe(true);
});

test('a form asks before it is left with something typed in it, but not once that is sent', async () => {
  const { result } = openForm();
  const open = () => navigationRef.getCurrentRoute()?.name;
  act(() => result.current.change({ title: 'Ferry', with: ['Noor'] }));
  act(() => void RootNavigation.goBack());
  const [question] = jest.mocked(ask).mock.lastCall!;
  await act(async () => question.buttons[1].onPress!());
  expect(open()).toBe('CLAIM');
  act(() => {
    result.current.reset();
    RootNavigation.goBack();
  });
  expect(open()).toBe('HOME');
});

test('one "Yes" is enough for all the screens that are left with something typed in them', async () => {
  const { result } = renderHook(() => [useLeaveQuestion(true), useLeaveQuestion(true)], { wrapper: inScreen });
  const open = () => navigationRef.getCurrentRoute()?.name;
  const asked = jest.mocked(ask).mock.calls;
  const before = asked.length;
  act(() => navigationRef.dispatch(StackActions.push('CLAIM')));
  act(() => navigationRef.dispatch(StackActions.push('CLAIM')));
  act(() => result.current.forEach((leaveFreely) => leaveFreely())); // the last one is sent
  act(() => navigationRef.dispatch(StackActions.popToTop()));
  expect(open()).toBe('CLAIM');
  await act(async () => asked.at(-1)![0].buttons[0].onPress!());
  expect([asked.length - before, open()]).toEqual([1, 'HOME']);
});

test('what is typed or filled in right after sending is asked about too', () => {
  const { result } = openForm();
  act(() => result.current.change({ title: 'Ferry' }));
  act(() => {
    result.current.reset();
    result.current.change({ title: 'Train' });
  });
  act(() => void RootNavigation.goBack());
  expect(navigationRef.getCurrentRoute()?.name).toBe('CLAIM');
});

test('a form asks for nothing that was emptied again, nor for the one thing that was picked', () => {
  const { result } = openForm();
  act(() => result.current.change({ title: 'Ferry', with: ['Noor'] }));
  expect(result.current.isTyped).toBe(true);
  act(() => result.current.change({ title: ' ', with: [] }));
  expect(result.current.isTyped).toBe(false);
  act(() => result.current.value('from').onChange('2026-03-01'));
  expect(result.current.isTyped).toBe(false);
  act(() => result.current.value('to').onChange('2026-03-04'));
  expect(result.current.isTyped).toBe(true);
});

test('a comment beside a form asks too, until it is sent', () => {
  const { result } = renderHook(() => useTyped('comments', { of: '', text: '' }), { wrapper: inScreen });
  const open = () => navigationRef.getCurrentRoute()?.name;
  const [asked, type] = [jest.mocked(ask).mock.calls, () => result.current[1]({ of: 'A', text: 'Too dear' })];
  const before = asked.length;
  act(type);
  act(() => void RootNavigation.goBack());
  expect([asked.length - before, open()]).toEqual([1, 'CLAIM']);
  act(() => {
    result.current[1]({ of: '', text: ' ' });
    RootNavigation.goBack();
  });
  expect([asked.length - before, open()]).toEqual([1, 'HOME']);
});

test('nobody is asked about a comment that cannot be sent any more', () => {
  const { result, rerender } = renderHook(
    ({ canBeSent }: { canBeSent: boolean }) => useTyped('comment', '', canBeSent),
    {
      initialProps: { canBeSent: true },
      wrapper: inScreen,
    },
  );
  act(() => result.current[1]('Too dear'));
  rerender({ canBeSent: false });
  act(() => void RootNavigation.goBack());
  expect(navigationRef.getCurrentRoute()?.name).toBe('HOME');
});

test.each([
  ['there again when the session ended by itself', undefined, () => {}, 'Ferry'],
  ['gone where nothing may be kept, as passwords', null, () => {}, ''],
  ['gone after signing out', undefined, forgetDrafts, ''],
  ['not shown to anybody else', undefined, () => store.dispatch(updateUserInfo({ EmployeeID: 8 } as UserInfo)), ''],
])('what was typed is %s', (_, name, happens, title) => {
  store.dispatch(updateUserInfo({ EmployeeID: 7 } as UserInfo));
  store.dispatch(updateNavigation('Application'));
  const { result, unmount } = openForm(emptyClaim, name);
  act(() => result.current.change({ title: 'Ferry' }));
  store.dispatch(updateNavigation('Authentication'));
  happens();
  unmount();
  expect(openForm(emptyClaim, name).result.current.form.title).toBe(title);
  forgetDrafts();
});

test('the id of what was picked is there again too', () => {
  const open = () => renderHook(() => useKept<number | null>('picked', null), { wrapper: inScreen });
  const { result, unmount } = open();
  act(() => result.current[1](7));
  store.dispatch(updateNavigation('Authentication'));
  unmount();
  expect(open().result.current[0]).toBe(7);
  forgetDrafts();
});
