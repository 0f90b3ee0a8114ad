/* eslint-disable @typescript-eslint/no-require-imports -- the rule does not know that these are files */
import type { FontNames } from './fonts';

const files = {
  regular: {
    common: require('@fontsource/source-sans-3/files/source-sans-3-latin-400-normal.woff2'),
    further: require('@fontsource/source-sans-3/files/source-sans-3-latin-ext-400-normal.woff2'),
    vietnamese: require('@fontsource/source-sans-3/files/source-sans-3-vietnamese-400-normal.woff2'),
  },
  medium: {
    common: require('@fontsource/source-sans-3/files/source-sans-3-latin-600-normal.woff2'),
    further: require('@fontsource/source-sans-3/files/source-sans-3-latin-ext-600-normal.woff2'),
    vietnamese: require('@fontsource/source-sans-3/files/source-sans-3-vietnamese-600-normal.woff2'),
  },
  bold: {
    common: require('@fontsource/source-sans-3/files/source-sans-3-latin-700-normal.woff2'),
    further: require('@fontsource/source-sans-3/files/source-sans-3-latin-ext-700-normal.woff2'),
    vietnamese: require('@fontsource/source-sans-3/files/source-sans-3-vietnamese-700-normal.woff2'),
  },
};

/** Signs such as ł and ₹. Their files are fetched when the first such sign is shown. */
const furtherSigns = 'U+0100-0130,U+0132-0151,U+0154-02BA,U+1E00-1E9F,U+1EF2-1EFF,U+20A0-20AB,U+20AD-20C4';
/** The common file would write ễ with its two accents beside each other. */
const vietnameseSigns = 'U+0102-0103,U+0110-0111,U+0128-0129,U+0168-0169,U+01A0-01A1,U+01AF-01B0,U+1EA0-1EF9,U+20AB';

export async function loadFonts(names: FontNames) {
  const face = (name: string, file: string, signs?: string) => {
    const made = new FontFace(name, `url(${file})`, { unicodeRange: signs });
    document.fonts.add(made);
    return made;
  };
  const loading = (['regular', 'medium', 'bold'] as const).map((weight) => {
    const { common, further, vietnamese } = files[weight];
    face(names[weight], further, furtherSigns);
    const first = face(names[weight], common);
    face(names[weight], vietnamese, vietnameseSigns); // after the common one, or it would not count
    return first.load();
  });
  await Promise.all(loading);
}
