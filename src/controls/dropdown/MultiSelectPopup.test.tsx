import { fireEvent, render, screen } from '@testing-library/react-native';

import { MultiSelectPopup } from './MultiSelectPopup';

test('ticks outlive a redraw of the screen, and count only after "Done"', () => {
  const done = jest.fn();
  const popup = (popupVisible: boolean) => (
    <MultiSelectPopup
      popupVisible={popupVisible}
      options={['Mon', 'Tue', 'Wed']}
      selected={['Wed']}
      itemKeyExtractor={(day) => day}
      doneClicked={done}
      cancelClicked={() => {}}
    />
  );
  const { rerender } = render(popup(true));
  fireEvent.press(screen.getByText('Mon'));
  rerender(popup(true));
  fireEvent.press(screen.getByText('Done'));
  expect(done).toHaveBeenLastCalledWith(['Mon', 'Wed']);

  rerender(popup(false));
  rerender(popup(true));
  fireEvent.press(screen.getByText('Done'));
  expect(done).toHaveBeenLastCalledWith(['Wed']);
});
