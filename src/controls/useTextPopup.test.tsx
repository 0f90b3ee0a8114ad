import { act, fireEvent, screen } from '@testing-library/react-native';

import { Pressable } from '@/component/basic/Pressable';
import { banners } from '@/core/messages';
import { failure } from '@/core/sending/result';
import { ask } from '@/platform/dialog';

import { showScreen } from '../../test/showScreen';
import { useTextPopup } from './useTextPopup';

jest.mock('@/platform/dialog', () => ({ ask: jest.fn() }));

test('a text is asked for until it is sent, over its own screen only; the next question begins empty', async () => {
  const send = jest.fn().mockRejectedValueOnce(failure(409, { Message: 'Already paid' }));
  function Screen() {
    const [askText, textPopup] = useTextPopup();
    const question = { title: 'Why?', placeholder: 'Reason', missing: 'Please enter a reason', send };
    return (
      <>
        <Pressable role="button" aria-label="Cancel request" onPress={() => askText(question)} />
        {textPopup}
      </>
    );
  }
  const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
  const box = () => screen.queryByLabelText('Reason');
  const told = () => banners.all().at(-1)?.text;

  const { leave, comeBack } = showScreen(Screen);
  await press('Cancel request');
  fireEvent.changeText(box()!, '  ');
  await press('Submit');
  expect([told(), send.mock.calls]).toEqual(['Please enter a reason', []]);

  fireEvent.changeText(box()!, 'Too late');
  await press('Submit');
  expect([told(), box()!.props.value]).toEqual(['Already paid', 'Too late']);
  leave(); // a notice was pressed
  expect(box()).toBeNull();
  comeBack();
  expect(box()!.props.value).toBe('Too late');
  await press('Submit');
  expect(box()).toBeNull();
  expect(send.mock.calls).toEqual([
    ['Too late', 0],
    ['Too late', 0],
  ]);

  await press('Cancel request');
  expect(box()!.props.value).toBe('');
  fireEvent.changeText(box()!, 'Too expensive');
  await press('Close');
  await act(async () => jest.mocked(ask).mock.lastCall![0].buttons[1].onPress!()); // no
  expect(box()!.props.value).toBe('Too expensive');
  fireEvent.changeText(box()!, ' ');
  await act(async () => fireEvent(box()!, 'accessibilityEscape')); // VoiceOver's gesture
  expect(box()).toBeNull();
});
