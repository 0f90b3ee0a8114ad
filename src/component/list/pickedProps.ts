/**
 * Tells screen readers whether a row is picked, once one was by a long press. It stays a button: in a browser, another
 * role is another element, on which that press would never end.
 */
export const pickedProps = (isPicked: boolean) => ({
  'aria-expanded': undefined,
  'aria-pressed': isPicked, // phones know only the other
  accessibilityState: { selected: isPicked },
});
