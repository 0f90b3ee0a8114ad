import { places } from './attendance';
import { outside } from './kit';

/*
 * The city of Aarhaven, drawn in metres east and south of Marenholt House, which lies on Kestrel Quay. Streets go from
 * west to east and from south to north, a little askew; they are numbered from the house on.
 */
export type Spot = [east: number, south: number];

const middle = places.marenholtHouse;
const metresPerDegree = 111_195;
const metresPerLongitude = metresPerDegree * Math.cos((middle.latitude * Math.PI) / 180);

/** Where a street from west to east meets one from south to north. */
export const corner = (west: number, north: number): Spot => {
  const [x, y] = [-270 + west * 240, 180 + north * 230];
  return [x + 0.09 * (y - 180), y - 0.2 * (x + 270)];
};

export const coordinatesOf = ([east, south]: Spot) => ({
  latitude: middle.latitude - south / metresPerDegree,
  longitude: middle.longitude + east / metresPerLongitude,
});

const blocks = Array.from({ length: 41 }, (_, i) => i - 20);
const line = (...spots: Spot[]) => `M${spots.map((spot) => spot.map(Math.round).join(' ')).join('L')}`;
const block = (west: number, north: number, width = 1, height = 1) =>
  `${line(corner(west, north), corner(west + width, north), corner(west + width, north + height), corner(west, north + height))}Z`;

const streets = blocks.map((i) => line(corner(i, -20), corner(i, 20)) + line(corner(-20, i), corner(20, i))).join('');
const mainStreets = [-16, -12, -8, -4, 0, 4, 8, 12, 16]
  .map((i) => line(corner(i, -20), corner(i, 20)) + line(corner(-20, i - 2), corner(20, i - 2)))
  .join('');
const parks = [block(-2, -2), block(2, -4, 2), block(-6, 1, 2, 2), block(5, -9, 2, 3), block(-9, -6, 3, 2)].join('');
const quay = 'M-270 180C-150 156 -70 80 0 0S180 -140 330 -190L5000 -1600';
/** Along the quay, from the house to the first corner. */
export const alongQuay: Spot[] = [[0, 0], [-55, 58], [-116, 111], [-187, 153]]; // prettier-ignore
const harbour = 'M-190 215C-110 180 -40 110 30 28S200 -105 340 -158L5000 -1560V5000H-60Z';
const piers = '<path d="M150 260L300 150L325 184L175 294ZM330 420L470 318L495 352L355 454Z" fill="#eeeef1"/>';

const label = (text: string, [east, south]: Spot, angle = -11.3, colour = '#68687c') =>
  `<text transform="translate(${east} ${south}) rotate(${angle})" dy=".35em" fill="${colour}">${text}</text>`;
const labels = [
  label('Harrow Street', corner(-1.5, -2)),
  label('Beacon Road', corner(-6.5, 6)),
  label('Lantern Yard', corner(10, -8)),
  label('Kestrel Quay', [120, -78], -34),
  label('Aarhaven Harbour', [230, 560], 0, '#3f6b93'),
].join('');

const city = `
  <rect x="-1e8" y="-1e8" width="2e8" height="2e8" fill="#eeeef1"/>
  <path d="${parks}" fill="#d9ebd5"/>
  <g fill="none" stroke-linejoin="round">
    <path d="${streets}${mainStreets}" stroke="#dcdce4" stroke-width="28"/>
    <path d="${mainStreets}" stroke="#dcdce4" stroke-width="42"/>
    <path d="${streets}" stroke="#fff" stroke-width="23"/>
    <path d="${mainStreets}" stroke="#fff" stroke-width="37"/>
  </g>
  <path d="${harbour}" fill="#c9def0"/>${piers}
  <path d="${quay}" fill="none" stroke="#dcdce4" stroke-width="42"/>
  <path d="${quay}" fill="none" stroke="#fff" stroke-width="37"/>`;

/** One square of the map; at each level every square is divided into four. */
outside('map').get(':z/:x/:y', ({ params }) => {
  const [z, x, y] = [params.z, params.x, params.y].map(Number);
  const spot = (column: number, row: number): Spot => {
    const longitude = (column / 2 ** z) * 360 - 180;
    const latitude = (Math.atan(Math.sinh(Math.PI * (1 - (2 * row) / 2 ** z))) * 180) / Math.PI;
    return [(longitude - middle.longitude) * metresPerLongitude, (middle.latitude - latitude) * metresPerDegree];
  };
  const [left, top] = spot(x, y);
  const [right, bottom] = spot(x + 1, y + 1);
  const size = 'width="256" height="256" preserveAspectRatio="none"';
  const font = `font-family="sans-serif" font-size="${(right - left) / 22}" font-weight="600" text-anchor="middle"`;
  return new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" ${size} viewBox="${left} ${top} ${right - left} ${bottom - top}">
      ${city}${z > 14 ? `<g ${font}>${labels}</g>` : ''}
    </svg>`,
    { headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' } },
  );
});
