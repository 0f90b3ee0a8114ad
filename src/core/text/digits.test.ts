import { plainDigits } from './digits';

test.each([
  ['٢٤٨٠', '2480'], // Arabic
  ['۱٬۲۳۴٫۵۰', '1,234.50'], // Persian
  ['९५०', '950'], // Hindi
  ['๑๒,๕๐', '12,50'], // Thai
  ['１２．５ km½', '12.5 km½'],
  ['１，２００。５', '1,200.5'],
  ['\u202d98765 43210\u202c', '98765 43210'], // copied from a phone's contacts
])('"%s" is "%s"', (typed, read) => expect(plainDigits(typed)).toBe(read));
