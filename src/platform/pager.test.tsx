import { render } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Pager } from './pager';

const mockPager = { setPageWithoutAnimation: jest.fn(), turn: (_page: number) => {} };
jest.mock('react-native-pager-view', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  return function PagerView({ ref, onPageSelected }: any) {
    useImperativeHandle(ref, () => mockPager);
    mockPager.turn = (position) => onPageSelected({ nativeEvent: { position } });
    return null;
  };
});

test.each([
  ['that may be turned tells of it', true, [[1]], []],
  ['that must stay goes back', false, [], [[0]]],
])('a page %s', (_, canSwipe, told, setBack) => {
  mockPager.setPageWithoutAnimation.mockClear();
  const onMove = jest.fn();
  render(
    <Pager page={0} canSwipe={canSwipe} onMove={onMove}>
      {[<Text key="one">1</Text>, <Text key="two">2</Text>]}
    </Pager>,
  );
  mockPager.turn(1);
  expect(onMove.mock.calls).toEqual(told);
  expect(mockPager.setPageWithoutAnimation.mock.calls).toEqual(setBack);
});
