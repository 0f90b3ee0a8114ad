import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { Provider } from 'react-redux';

import { store, updateCustomerNumber, updateOrganization } from '@/core/store';

import { EmployeePhoto } from './EmployeePhoto';

test('a missing photo shows the placeholder, until the row is used for somebody else', () => {
  store.dispatch(updateOrganization({ RootURL: 'https://firm.example' } as any));
  store.dispatch(updateCustomerNumber('42'));
  const photoOf = (employeeId?: number) => (
    <Provider store={store}>
      <EmployeePhoto employeeId={employeeId} placeHolder={{ uri: 'nobody' }} />
    </Provider>
  );
  const shown = () => screen.UNSAFE_getByType(Image).props.source.uri;

  render(photoOf(7));
  expect(shown()).toMatch(/^https:\/\/firm.example\/Images\/42\/Photos\/7.jpg#\d{4}-/);
  fireEvent(screen.UNSAFE_getByType(Image), 'error');
  expect(shown()).toBe('nobody');
  screen.rerender(photoOf(8));
  expect(shown()).toContain('/Images/42/Photos/8.jpg#');
  screen.rerender(photoOf(undefined));
  expect(shown()).toBe('nobody');
});
