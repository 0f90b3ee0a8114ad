type Size = { width: number; height: number };

/** The constants as an app on such a device has them. */
function started({ width, height }: Size, isTablet: boolean) {
  jest.resetModules();
  jest.doMock('@/platform/device', () => ({ isTablet }));
  const { Dimensions } = jest.requireActual<typeof import('react-native')>('react-native');
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 2, fontScale: 1 });
  const constants = jest.requireActual<typeof import('./AppConstants')>('./AppConstants');
  const scaling = jest.requireActual<typeof import('./scaling')>('./scaling');
  return { ...constants.default, ...scaling };
}

test('sizes stay as drawn on a phone and grow with the window on a tablet', () => {
  const phone = started({ width: 390, height: 844 }, false);
  expect([phone.ScaledHeight[45], phone.ScaledWidth[100], phone.infoSize]).toEqual([45, 100, 14]);

  for (const size of [
    { width: 768, height: 1024 },
    { width: 1024, height: 768 }, // started lying on its side
  ]) {
    const tablet = started(size, true);
    expect(tablet.ScaledHeight[45]).toBeCloseTo(56.195, 3);
    expect(tablet.ScaledWidth[100]).toBeCloseTo(130);
    expect(tablet.infoSize).toBeCloseTo(22.4);
    expect([tablet.ScaledPixel.length, tablet.ScaledPixel[1000]]).toEqual([1000, undefined]);
  }
});

test.each([
  [{ width: 375, height: 812 }, 29.296875],
  [{ width: 414, height: 896 }, 32.34375],
  [{ width: 360, height: 640 }, 28.125],
])('in a window of %j the size 25 is %d', (size, calculated) => {
  expect(started(size, false).getCalculated(25)).toBe(calculated);
});
