import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { Header } from './Header';
import { NotificationHeader } from './NotificationHeader';

const press = { onPress: jest.fn(), onPressRight: jest.fn(), onPressRightIcon: jest.fn(), onPressLeftIcon: jest.fn() };

test.each<[ReactElement, { [button: string]: keyof typeof press }]>([
  [<Header key="" {...press} header_title="T" />, { Back: 'onPress' }],
  [<Header key="" {...press} header_title="T" rightIcon="history" />, { Back: 'onPress', History: 'onPressRight' }],
  [<Header key="" {...press} header_title="T" hideBack rightIcon={null} />, {}],
  [<Header key="" {...press} header_title="T" only_title rightIcon="history" />, {}],
  [<NotificationHeader key="" {...press} header_title="T" notificationBadge={null} />, { Back: 'onPress' }],
  [
    <NotificationHeader key="" {...press} header_title="T" hideBack leftIcon="info-circle" notificationBadge={0} />,
    { Information: 'onPressLeftIcon', Notifications: 'onPressRight' },
  ],
  [
    <NotificationHeader key="" {...press} header_title="T" leftIcon="gear" notificationBadge={2} rightIcon="history" />,
    { Back: 'onPress', 'Notifications, 2': 'onPressRight', History: 'onPressRightIcon' },
  ],
])('header %#: each button calls its own function', (header, buttons) => {
  render(header);
  expect(screen.getByRole('heading')).toHaveTextContent('T');
  const shown = screen.queryAllByRole('button');
  expect(shown.map((button) => button.props.accessibilityLabel)).toEqual(Object.keys(buttons));
  for (const [name, called] of Object.entries(buttons)) {
    jest.clearAllMocks();
    fireEvent.press(screen.getByRole('button', { name }));
    expect(Object.keys(press).filter((key) => press[key as keyof typeof press].mock.calls.length)).toEqual([called]);
  }
});
