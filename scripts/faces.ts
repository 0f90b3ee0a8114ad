// Portraits of the practice firms' people, put together from a table of features.

type Hair = 'long' | 'bob' | 'curls' | 'waves' | 'bun' | 'short' | 'parted' | 'bald' | 'scarf';

interface Face {
  ground: string;
  skin: string;
  hair: Hair;
  /** The colour of the hair or the scarf. */
  hairColour: string;
  clothes: string;
  beard?: boolean;
  glasses?: boolean;
}

// Jonas Feldkamp is left out on purpose: somebody has to show what a missing photo looks like.
const people: Record<string, Face> = {
  'noor-aldermann': { ground: '#e5dbff', skin: '#d6996b', hair: 'long', hairColour: '#2c2130', clothes: '#4e00ff' },
  'maximiliane-von-hohenfeld-aranguren': {
    ground: '#fce3ec',
    skin: '#f3c9a8',
    hair: 'bob',
    hairColour: '#5a3420',
    clothes: '#b34069',
  },
  'kwame-bessong': { ground: '#d7ecff', skin: '#7a4a2e', hair: 'short', hairColour: '#1f1b1c', clothes: '#1e70b8' },
  'ilse-marquardt': { ground: '#ffe6d7', skin: '#ffdcc2', hair: 'bun', hairColour: '#c9813a', clothes: '#de734f' },
  'mateusz-olszenka': {
    ground: '#dff3e6',
    skin: '#ffdcc2',
    hair: 'short',
    hairColour: '#8b6b44',
    clothes: '#2f7f56',
    beard: true,
  },
  'amal-kheridan': { ground: '#daf0f1', skin: '#d6996b', hair: 'scarf', hairColour: '#1f7674', clothes: '#155f5d' },
  'tobias-lindqvist': {
    ground: '#e3e8f2',
    skin: '#f6d3b8',
    hair: 'parted',
    hairColour: '#d0b27a',
    clothes: '#33415f',
    glasses: true,
  },
  'priya-venkataraghavan': {
    ground: '#fff0cf',
    skin: '#b67747',
    hair: 'waves',
    hairColour: '#2a1c1a',
    clothes: '#c2462f',
  },
  'idris-vanterpool': {
    ground: '#e6f0d8',
    skin: '#8f5a38',
    hair: 'bald',
    hairColour: '#2a201c',
    clothes: '#5b7d2b',
    beard: true,
  },
  'sunniva-kjelstrup': { ground: '#dcefff', skin: '#ffe0cb', hair: 'long', hairColour: '#e3bf77', clothes: '#2b8c9e' },
  'rosalind-achterberg': {
    ground: '#efe4f5',
    skin: '#f7d5bf',
    hair: 'bob',
    hairColour: '#a9a6ad',
    clothes: '#6a3d86',
    glasses: true,
  },
  'teodor-marinescu': { ground: '#fde7dc', skin: '#eebf97', hair: 'parted', hairColour: '#3b2a22', clothes: '#8c4a2f' },
  'bettina-oyelaran': { ground: '#ffe9c9', skin: '#6d4029', hair: 'curls', hairColour: '#241a1a', clothes: '#d98e04' },
  'carys-penhallow': { ground: '#e0f2ef', skin: '#ffdcc8', hair: 'waves', hairColour: '#a8452b', clothes: '#22767a' },
  'leopold-askgaard': {
    ground: '#e9ebdd',
    skin: '#f1c9a9',
    hair: 'short',
    hairColour: '#8d8a86',
    clothes: '#4b5a3a',
    beard: true,
    glasses: true,
  },
  // Candidates
  'leonie-straathof': { ground: '#e2f0fb', skin: '#f6d3b8', hair: 'bob', hairColour: '#7a4a2a', clothes: '#3b6fa0' },
  'ottavio-lindenmayer': {
    ground: '#f0e9dc',
    skin: '#e3ab82',
    hair: 'short',
    hairColour: '#3a2a20',
    clothes: '#7a5a34',
    beard: true,
  },
  'dario-quintanilla': {
    ground: '#dff1ea',
    skin: '#c98a5e',
    hair: 'parted',
    hairColour: '#1f1a1c',
    clothes: '#2b7a5e',
  },
};

const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

/** Hair in a square of 100: what lies behind the shoulders, around the neck and on the forehead. */
const hairdos: Record<Hair, { behind?: string; around?: string; front?: string }> = {
  long: {
    behind: 'M26.3 46C26.3 30 36 19.8 50 19.8S73.7 30 73.7 46V84H26.3Z',
    front:
      'M33 47C33 43 34.5 41 36.5 40C46 41 57 40 63.5 36.5C65.5 38.5 67 41 67 45V38C67 27 60 20.5 50 20.5S33 27 33 38Z',
  },
  bob: {
    behind: 'M27.7 46C27.7 30 36 19.9 50 19.9S72.3 30 72.3 46V63A6 6 0 0 1 66.3 69H33.7A6 6 0 0 1 27.7 63Z',
    front: 'M33 47.4C39 45 43 40.5 45.1 36.2C49 41.5 57 45.8 67 47.2V38C67 27 60 20.5 50 20.5S33 27 33 38Z',
  },
  waves: {
    behind:
      'M26 48C26 30 36 19.5 50 19.5S74 30 74 48C74 58 80 64 77 75C71 83 62 80 58 78H42C38 80 29 83 23 75C20 64 26 58 26 48Z',
    front: 'M33 50C41 46 47.5 40 50 30C52.5 40 59 46 67 50V38C67 27 60 20.5 50 20.5S33 27 33 38Z',
  },
  curls: {
    behind: [
      disc(50, 42, 22),
      ...[30, 28, 32, 40, 50, 60, 68, 72, 70].map((x, i) => disc(x, [52, 40, 29, 22, 19, 22, 29, 40, 52][i], 8)),
    ].join(''),
    front:
      'M33 47C35 41 37 38.5 40 37.5Q43.5 39.5 46.5 36.5Q50 39 53.5 36.5Q56.5 39.5 60 37.5C63 38.5 65 41 67 47V38C67 27 60 20.5 50 20.5S33 27 33 38Z',
  },
  bun: {
    behind: disc(50, 16, 10),
    front: 'M32.8 45C32.8 31 40 22 50 22S67.2 31 67.2 45H66.3C64 37 58 33.8 50 33.8S36 37 33.7 45Z',
  },
  short: {
    front:
      'M33 45V37C33 26 40 20 50 20S67 26 67 37V45H66.3C66 40 65.5 37 64.5 34.5C55 36.5 45 36.5 35.5 34.5C34.5 37 34 40 33.7 45Z',
  },
  parted: {
    front:
      'M32.8 45V35C32.8 24 40 18 52 18.5C61 18.8 67.5 26 67.2 36V45H66.3C66 41 65 38 63.5 36C54 36.5 46 34.5 41 30.5C39.5 34 37 36.5 35 38.5C34.3 40.5 34 42.5 33.7 45Z',
  },
  bald: {},
  scarf: {
    around:
      'M25 46C25 28 36 18.5 50 18.5S75 28 75 46C75 60 72 68 72 76C72 80 74 82.5 77 84.5Q50 92 23 84.5C26 82.5 28 80 28 76C28 68 25 60 25 46Z',
    front: 'M33 52C33 41 40 36 50 36S67 41 67 52V40C67 29 60 22 50 22S33 29 33 40Z',
  },
};

function draw({ ground, skin, hair, hairColour, clothes, beard, glasses }: Face) {
  const { behind = '', around = '', front = '' } = hairdos[hair];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
    <path fill="${ground}" d="M0 0H100V100H0Z"/>
    <path fill="${hairColour}" d="${behind}"/>
    <ellipse fill="${clothes}" cx="50" cy="100" rx="36" ry="23.5"/>
    <path fill="${skin}" d="M42.4 64H57.6V75a7.6 7.6 0 0 1-15.2 0Z"/>
    <path opacity=".13" d="M42.4 64V71.5C47 75.3 53 75.3 57.6 71.5V64Z"/>
    <path fill="${hairColour}" d="${around}"/>
    <path fill="${skin}" d="M33.7 42C33.7 30 40 23 50 23S66.3 30 66.3 42V50C66.3 62 59 71.6 50 71.6S33.7 62 33.7 50Z"/>
    ${beard ? `<path fill="${hairColour}" d="M33.7 50C36 56.5 40 57 50 55.5C60 57 64 56.5 66.3 50C66.3 62 59 71.6 50 71.6S33.7 62 33.7 50Z"/>` : ''}
    <path fill="${hairColour}" d="${front}"/>
    <g fill="#2c2130"><circle cx="43.7" cy="50" r="2"/><circle cx="56.3" cy="50" r="2"/></g>
    <g fill="none" stroke-linecap="round">
      <path stroke="${beard ? '#fff' : '#2c2130'}" stroke-width="1.7" d="M44.8 58.8Q50 63 55.2 58.8"/>
      ${glasses ? '<path stroke="#3a3a4b" stroke-width="1.3" d="M38.2 50a5.5 5.5 0 1 0 11 0a5.5 5.5 0 1 0-11 0ZM50.8 50a5.5 5.5 0 1 0 11 0a5.5 5.5 0 1 0-11 0ZM49.2 49.5Q50 49 50.8 49.5"/>' : ''}
    </g>
  </svg>`;
}

export const faces = Object.entries(people).map(([name, face]) => ({ name, svg: draw(face) }));
