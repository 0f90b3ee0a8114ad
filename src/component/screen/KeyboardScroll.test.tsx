import { render } from '@testing-library/react-native';
import { use } from 'react';
import { ScrollView, View } from 'react-native';

import { KeyboardScroll } from './KeyboardScroll';
import { ShowInForm, type Line } from './ShowInForm';

// The tests' screen is 1334 high.
jest.mock('@/platform/keyboard', () => ({
  KeyboardScrollView: jest.requireActual('react-native').ScrollView,
  keyboardHeight: () => 434,
}));

test.each<[part: string, top: number, height: number, line: Line | undefined, scrollsTo: number | undefined]>([
  ['a field that one sees', 500, 40, undefined, undefined],
  ['a field behind the keyboard', 950, 40, undefined, 850],
  ['a line that one sees, of a text that ends behind the keyboard', 500, 600, { top: 20, height: 20 }, undefined],
  ['a line behind the keyboard', 500, 600, { top: 500, height: 20 }, 700],
])('%s', (_, top, height, line, scrollsTo) => {
  const scroll = jest.spyOn(ScrollView.prototype as any, 'scrollTo').mockReset();
  jest.spyOn(View.prototype, 'measure').mockImplementation((tell) => tell(0, 0, 0, 0, 0, 0)); // the form's start
  const part = { measure: (tell: (...place: number[]) => void) => tell(0, 0, 0, height, 0, top) };
  let show = () => {};
  const Part = () => {
    const showInForm = use(ShowInForm);
    show = () => showInForm(part as View, line);
    return null;
  };
  render(
    <KeyboardScroll>
      <Part />
    </KeyboardScroll>,
  );
  show();
  expect(scroll.mock.calls).toEqual(scrollsTo === undefined ? [] : [[{ y: scrollsTo }]]);
});
