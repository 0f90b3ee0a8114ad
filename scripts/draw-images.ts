// Draws the app's pictures into src/images and writes the table of icons there. Run it with `npm run images`.
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { format, resolveConfig } from 'prettier';

import { faces } from './faces';
import { newsPictures } from './newsPictures';
import { thumbnails } from './thumbnails';

const root = join(__dirname, '..');
const images = join(root, 'src/images');
const phosphor = join(root, 'node_modules/@phosphor-icons/core/assets');

const mark = readFileSync(join(root, 'assets/quorvane-mark.svg'), 'utf8');
const wordMark = readFileSync(join(root, 'assets/quorvane-wordmark.svg'), 'utf8');

const violet = '#4e00ff';
const dark = '#3a3a4b';
const quiet = '#68687c';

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
  archive arrow-clockwise arrow-counter-clockwise arrow-down arrow-left arrow-right arrow-u-up-left arrow-u-up-right arrow-up
  arrows-clockwise bank bell book-open briefcase buildings cake calendar-blank calendar-check camera camera-fill camera-rotate caret-down caret-left
  caret-right caret-up certificate chalkboard-teacher chart-bar chart-bar-horizontal chart-donut chat-circle chat-circle-dots chat-text chats-circle check
  check-circle-fill circle circle-fill clipboard-text clock clock-fill coffee-bold coins columns confetti copy crosshair currency-circle-dollar device-mobile
  desktop dots-three dots-three-vertical door-open envelope-simple eye-slash fingerprint flag flag-fill funnel-fill gear
  globe-hemisphere-west graduation-cap hand-coins handshake hash headset heart house identification-card image images-fill key keyboard lightning lightning-fill lightning-slash link
  list list-bullets list-numbers lock lock-key map-pin map-pin-fill map-trifold microphone microphone-fill minus
  minus-circle money note-pencil notebook paper-plane-right-fill paper-plane-tilt paperclip password pause-fill
  pencil-simple plus plus-circle-fill prohibit puzzle-piece question quotes radio-button sign-in sign-in-bold sign-out sign-out-bold sliders-horizontal smiley stack star star-fill star-half-fill stop-fill
  text-aa text-b text-italic text-strikethrough text-underline thumbs-down thumbs-down-fill thumbs-up thumbs-up-fill ticket timer trophy
  user-circle user-circle-fill user-focus user-plus users users-three warning warning-circle wifi-slash wrench x x-circle-fill
`
  .trim()
  .split(/\s+/);

/** Phosphor pictures under the names that the screens use, set by set; sizes are points. */
const sets: { size: number; colour: string; pictures: Record<string, string> }[] = [
  {
    size: 36,
    colour: violet,
    pictures: {
      'home/team': 'users-three-duotone',
      'home/leaves': 'umbrella-duotone',
      'home/news': 'newspaper-duotone',
      'home/holiday': 'calendar-star-duotone',
      'home/attendance': 'fingerprint-duotone',
      'home/conference': 'projector-screen-chart-duotone',
      'home/training': 'graduation-cap-duotone',
      'home/travel': 'airplane-tilt-duotone',
      'home/expense': 'receipt-duotone',
      'home/recruitment': 'handshake-duotone',
      'home/helpdesk': 'headset-duotone',
      'home/documents': 'folder-duotone',
      'home/map': 'map-trifold-duotone',
      'home/survey': 'clipboard-text-duotone',
      'home/separation': 'door-open-duotone',
      'home/confetti': 'confetti-duotone',
      'notification-attendance': 'bell-ringing-duotone',
      'notification-appraisal': 'briefcase-duotone',
      'details-employee': 'identification-card-duotone',
      'details-personal': 'user-duotone',
      'details-contact': 'address-book-duotone',
      'details-passport': 'identification-badge-duotone',
      'details-bank': 'bank-duotone',
      'meal-voucher': 'ticket-duotone',
      'recruitment/candidates': 'identification-card-duotone',
      'recruitment/interviews': 'chats-circle-duotone',
      'recruitment/requisitions': 'briefcase-duotone',
      'recruitment/shortlisting': 'list-checks-duotone',
    },
  },
  {
    size: 24,
    colour: violet,
    pictures: {
      'expense/travel': 'airplane-tilt-duotone',
      'expense/stay': 'bed-duotone',
      'expense/Conveyancetest': 'taxi-duotone',
      'expense/food': 'fork-knife-duotone',
      'expense/medical': 'first-aid-kit-duotone',
      'expense/others': 'receipt-duotone',
      'expense/project': 'kanban-duotone',
      'expense/partSales': 'package-duotone',
      'expense/autoExpense': 'car-duotone',
      'expense/telephoneInternet': 'phone-call-duotone',
      'expense/perDimAllowence': 'wallet-duotone',
      'expense/suppliesOffice': 'pencil-ruler-duotone',
      'expense/paid': 'seal-check-duotone',
    },
  },
  {
    size: 24,
    colour: violet,
    pictures: {
      'tabbar/home_hover': 'house-fill',
      'tabbar/leaves_hover': 'umbrella-fill',
      'tabbar/attendance_hover': 'fingerprint-fill',
      'tabbar/tasklane_hover': 'timer-fill',
      'tabbar/chat_hover': 'chats-circle-fill',
    },
  },
  {
    size: 24,
    colour: '#8f8f9f',
    pictures: {
      'tabbar/home_normal': 'house',
      'tabbar/leaves_normal': 'umbrella',
      'tabbar/attendance_normal': 'fingerprint',
      'tabbar/tasklane_normal': 'timer',
      'tabbar/chat_normal': 'chats-circle',
    },
  },
  {
    size: 24,
    colour: violet,
    pictures: {
      add: 'plus-circle',
      'b-msg': 'chat-circle-text',
      clip: 'paperclip',
      clone: 'copy',
      'location-tracking-off': 'navigation-arrow',
      'location-tracking-on': 'navigation-arrow-fill',
      'new-request': 'plus-circle-fill',
      refresh: 'arrow-clockwise',
      search: 'magnifying-glass',
      sendButton: 'paper-plane-right-fill',
      'team-address': 'map-pin',
      'team-id': 'identification-card',
      'team-mail': 'envelope-simple',
      'team-mobile': 'device-mobile',
      'team-phone': 'phone',
      'team-user': 'user',
      tkEdit: 'pencil-simple',
      'travel-request': 'plus-circle-fill',
    },
  },
  {
    size: 25,
    colour: dark,
    pictures: { 'home/bell': 'bell', 'left-arrow': 'arrow-left', office365: 'buildings', settings: 'gear' },
  },
  { size: 24, colour: '#fff', pictures: { 'home/location': 'map-pin' } },
  { size: 88, colour: violet, pictures: { chats: 'chats-circle-duotone' } },
  { size: 40, colour: violet, pictures: { 'empty-list': 'tray-duotone', 'failed-list': 'cloud-slash-duotone' } },
  {
    size: 72,
    colour: violet,
    pictures: { 'change-password': 'key-duotone', fingerprint: 'fingerprint', 'forgot-password': 'lock-key-duotone' },
  },
];

/** An SVG picture laid into another one. */
const place = (svg: string, x: number, y: number, size: number) =>
  svg.replace('<svg ', `<svg x="${x}" y="${y}" width="${size}" height="${size}" `);

const drawing = (width: number, height: number, content: string) => ({
  width,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${content}</svg>`,
});

/** A pin for the map; the place is at the middle of its lower edge. */
const pin = (colour: string, edge: string, sign: string, signColour: string) =>
  drawing(
    40,
    40,
    `<path fill="${colour}" stroke="${edge}" stroke-width="3.4" stroke-linejoin="round" paint-order="stroke"
       d="M20 38.3L9.7 24.9A13.5 13.5 0 1 1 30.3 24.9Z"/>${place(icon(sign, signColour), 12, 8.5, 16)}`,
  );

/** Pictures that are more than one icon. */
const drawings: Record<string, { width: number; svg: string }> = {
  logo_quorvane: { width: 240, svg: wordMark },
  mark: { width: 64, svg: mark },
  // Very large and pale behind the first screens, where nobody sees a soft edge.
  watermark: { width: 320, svg: mark.replaceAll(violet, '#f4efff') },
  user: drawing(
    80,
    80,
    `<circle cx="40" cy="40" r="40" fill="#e4e4ea"/>${place(icon('user-fill', '#9a9aab'), 14, 14, 52)}`,
  ),
  'voice-start': drawing(35, 35, place(icon('microphone-fill', violet), 7.5, 7.5, 20)),
  'voice-stop': drawing(35, 35, `<rect x="10" y="10" width="15" height="15" rx="1.5" fill="${violet}"/>`),
  // Small where they stand, so without the icons' margins.
  down_arrow: drawing(15, 15, place(icon('caret-down', quiet), -2.5, -2.5, 20)),
  side_arrow: drawing(15, 15, place(icon('caret-right', quiet), -2.5, -2.5, 20)),
  busy: drawing(10, 10, '<circle cx="5" cy="5" r="5" fill="#d9243d"/>'),
  start: pin('#fff', violet, 'play-fill', violet),
  stop: pin(dark, '#fff', 'pause-fill', '#fff'),
  end: pin(violet, '#fff', 'flag-fill', '#fff'),
  transparent: drawing(40, 40, ''),
  'location-pin': drawing(
    168,
    112,
    `<ellipse cx="84" cy="86" rx="84" ry="25.6" fill="#f3eeff"/>
       <ellipse cx="84" cy="86" rx="54" ry="16.3" fill="#ddcfff"/>
       <ellipse cx="84" cy="86" rx="20" ry="5.9" fill="#b49bff"/>
       <path fill="${violet}" fill-rule="evenodd" d="M84 86C102 63 113.5 47 113.5 30A29.5 29.5 0 0 0 54.5 30C54.5 47 66 63 84 86Z
         M96 30A12 12 0 1 0 72 30A12 12 0 1 0 96 30Z"/>`,
  ),
  // The mark with its arrow fallen out.
  'something-went-wrong': drawing(
    192,
    149,
    `<ellipse cx="96" cy="135.5" rx="96" ry="13" fill="#f3eeff"/>
       <path transform="translate(12 -8.6) scale(2.2)" fill="#d3c2ff" d="M32 4a28 28 0 1 0 0 56V46a14 14 0 1 1 14-14h14A28 28 0 0 0 32 4Z"/>
       <path fill="${violet}" stroke="${violet}" stroke-width="6.6" stroke-linejoin="round" d="M111.7 114.5 156.8 86.5 157 139.4Z"/>`,
  ),
};

/** A Phosphor picture; its weight is the end of its name, regular without one. */
function icon(name: string, colour: string) {
  const weight = /-(fill|duotone|bold)$/.exec(name)?.[1] ?? 'regular';
  return readFileSync(join(phosphor, weight, `${name}.svg`), 'utf8').replaceAll('currentColor', colour);
}

function save(path: string, svg: string, width: number) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, new Resvg(svg, { fitTo: { mode: 'width', value: width } }).render().asPng());
}

function drawPictures() {
  for (const { size, colour, pictures } of sets) {
    for (const [name, picture] of Object.entries(pictures)) {
      save(join(images, `${name}.png`), icon(picture, colour), 3 * size);
    }
  }
  for (const [name, { svg, width }] of Object.entries(drawings)) save(join(images, `${name}.png`), svg, 3 * width);
}

/** The icons are black, to be tinted, and 24 points wide. */
async function drawIcons() {
  const table = { ...Object.fromEntries(ownNames.map((name) => [name, name])), ...givenNames };
  const pictures = new Set(Object.values(table));
  for (const picture of pictures) save(join(images, `icons/${picture}.png`), icon(picture, '#000'), 3 * 24);
  for (const file of readdirSync(join(images, 'icons'))) {
    if (!pictures.has(basename(file, '.png'))) rmSync(join(images, 'icons', file));
  }
  const rows = Object.entries(table)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, picture]) => `'${name}': require('./icons/${picture}.png'),`);
  const code = `// Written by scripts/draw-images.ts: a new icon is added there.
export const icons = {${rows.join('\n')}};

export type IconName = keyof typeof icons;
`;
  const file = join(images, 'icons.ts');
  writeFileSync(file, await format(code, { ...(await resolveConfig(file)), filepath: file }));
}

/** The practice firms' logos, the photos of their people and the pictures of their trainings and news. */
function drawFirms() {
  const folder = join(root, 'firm/pictures');
  for (const { name, svg } of faces) save(join(folder, `people/${name}.png`), svg, 240);
  for (const { name, svg } of newsPictures) save(join(folder, `news/${name}.png`), svg, 720);
  for (const { name, svg } of thumbnails) save(join(folder, `trainings/${name}.png`), svg, 716);
  for (const firm of ['marenholt', 'vlm', 'orvantek']) {
    save(join(folder, `logos/${firm}.png`), readFileSync(join(folder, `logos/${firm}.svg`), 'utf8'), 600);
  }
}

save(join(root, 'assets/notification.png'), mark.replaceAll(violet, '#fff'), 96);
drawPictures();
drawFirms();
void drawIcons();
