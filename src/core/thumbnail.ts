const triangles = [
  'M0 0L620 0L180 470Z',
  'M0 230L410 900L0 900Z',
  'M180 470L620 0L760 560Z',
  'M410 900L180 470L760 560Z',
  'M620 0L1080 0L1080 390Z',
  'M760 560L1080 210L1080 900Z',
  'M410 900L760 560L930 900Z',
  'M540 250L1080 0L860 700Z',
  'M0 900L330 330L600 900Z',
];

/** Stands in for the picture of a training that has none. */
export const thumbnailXML =
  '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="250" viewBox="0 0 1080 900">' +
  triangles.map((path) => `<path d="${path}" fill="#808080" fill-opacity="0.1"/>`).join('') +
  '</svg>';
