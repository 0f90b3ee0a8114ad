// Draws the app's pictures into src/images and writes the table of icons there. Run it with `npm run images`.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { format, resolveConfig } from 'prettier';

const root = join(__dirname, '..');
const images = join(root, 'src/images');
const phosphor = join(root, 'node_modules/@phosphor-icons/core/assets');

// Names that screens give, and the Phosphor picture behind each.
const givenNames = {
  ambulance: 'ambulance',
  'angle-down': 'caret-down',
  'angle-up': 'caret-up',
  bus: 'bus',
  car: 'car',
  'check-circle': 'check-circle',
  'check-square': 'check-square-fill',
  'chevron-down': 'caret-down',
  'chevron-left': 'caret-left',
  'chevron-right': 'caret-right',
  'chevron-up': 'caret-up',
  coffee: 'coffee',
  download: 'download-simple',
  edit: 'pencil-simple',
  eye: 'eye',
  'file-alt': 'file-text',
  'file-archive': 'file-zip',
  'file-audio': 'file-audio',
  'file-csv': 'file-csv',
  'file-excel': 'file-xls',
  'file-image': 'file-image',
  'file-pdf': 'file-pdf',
  'file-powerpoint': 'file-ppt',
  'file-video': 'file-video',
  'file-word': 'file-doc',
  filter: 'funnel',
  'flag-o': 'flag',
  history: 'clock-counter-clockwise',
  home: 'house',
  'info-circle': 'info',
  opera: 'tag',
  phone: 'phone',
  plane: 'airplane-tilt',
  play: 'play-fill',
  'plus-circle': 'plus-circle',
  search: 'magnifying-glass',
  square: 'square',
  'sticky-note': 'note-fill',
  'sticky-note-o': 'note',
  taxi: 'taxi',
  times: 'x',
  'times-circle': 'x-circle',
  train: 'train',
  trash: 'trash',
  'trash-alt': 'trash',
  upload: 'upload-simple',
  user: 'user',
  'video-camera': 'video-camera',
};

// Every other icon goes by its Phosphor name; "-fill" is the filled one.
const ownNames = `
  arrow-clockwise arrow-counter-clockwise arrow-down arrow-left arrow-right arrow-u-up-left arrow-u-up-right arrow-up
  bank bell book-open briefcase buildings cake calendar-blank calendar-check camera camera-rotate caret-down caret-left
  caret-right caret-up chart-bar chart-bar-horizontal chart-donut chat-circle chat-circle-dots chats-circle check
  check-circle-fill circle circle-fill clipboard-text clock confetti copy currency-circle-dollar device-mobile
  desktop dots-three dots-three-vertical door-open envelope-simple eye-slash fingerprint flag flag-fill funnel-fill gear
  graduation-cap hash headset heart house identification-card image key keyboard lightning lightning-fill lightning-slash link
  list list-bullets list-numbers lock map-pin map-pin-fill map-trifold microphone microphone-fill minus
  minus-circle money note-pencil notebook paper-plane-right-fill paper-plane-tilt paperclip password pause-fill
  pencil-simple plus prohibit question radio-button sign-in sign-out smiley star star-fill star-half-fill stop-fill
  text-b text-italic text-strikethrough text-underline thumbs-down thumbs-down-fill thumbs-up thumbs-up-fill ticket timer
  user-circle user-circle-fill user-focus user-plus users users-three warning warning-circle wifi-slash x
`
  .trim()
  .split(/\s+/);

/** A Phosphor picture; its weight is the end of its name, regular without one. */
function icon(name: string, colour: string) {
  const weight = /-(fill|duotone|bold)$/.exec(name)?.[1] ?? 'regular';
  return readFileSync(join(phosphor, weight, `${name}.svg`), 'utf8').replaceAll('currentColor', colour);
}

function save(path: string, svg: string, width: number) {
  const file = join(images, path);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, new Resvg(svg, { fitTo: { mode: 'width', value: width } }).render().asPng());
}

async function drawIcons() {
  const table = { ...Object.fromEntries(ownNames.map((name) => [name, name])), ...givenNames };
  for (const picture of new Set(Object.values(table))) save(`icons/${picture}.png`, icon(picture, '#000'), 72);
  const rows = Object.entries(table)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, picture]) => `'${name}': require('./icons/${picture}.png'),`);
  const code = `// Written by scripts/draw-images.ts. All are black on nothing, 24 points, to be tinted where they are shown.
export const icons = {${rows.join('\n')}};

export type IconName = keyof typeof icons;
`;
  const file = join(images, 'icons.ts');
  writeFileSync(file, await format(code, { ...(await resolveConfig(file)), filepath: file }));
}

void drawIcons();
