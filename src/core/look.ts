/** The colours and shadows that the whole app shares beside those of `AppConstants`. */
export const look = {
  /** Second lines, placeholders, quiet icons. */
  secondaryText: '#68687c',
  /** The same on the blue of a selected card. */
  textOnBlue: '#55556a',
  hairline: '#ececf0',
  dashedLine: '#d9d9e2',
  /** Behind today and the chosen row. */
  paleViolet: '#f3eeff',
  /** Around a second button. */
  violetOutline: '#d3c2ff',
  badge: '#d9243d',
  delete: '#c8213a',
  deleteOutline: '#f0c9d0',
  /** A violet button: under the finger, and out of use. */
  pressed: '#3c00c4',
  disabled: '#ececf0',
  /** Behind comment boxes and fields that are out of use. */
  field: '#f6f6f8',
  cardShadow: '0 2px 10px rgba(40, 24, 90, 0.07)',
  floatingShadow: '0 6px 20px rgba(40, 24, 90, 0.24)',
};
