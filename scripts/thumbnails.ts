// Pictures of the practice firms' trainings, as wide as a card.

export const box = (x: number, y: number, width: number, height: number, colour = '#d9a566') =>
  `<path fill="${colour}" d="M${x} ${y}h${width}v${height}h-${width}Z"/>
   <path fill="#f0d3a8" d="M${x + width / 2 - 3} ${y}h6v8h-6Z"/>`;

export const shelves = `
    <g fill="#7d5cd6"><path d="M22 16h5v114h-5ZM116 16h5v114h-5ZM27 50h89v4h-89ZM27 92h89v4h-89Z"/></g>
    ${box(32, 26, 34, 24)}${box(70, 32, 40, 18, '#c68c48')}${box(30, 64, 40, 28, '#c68c48')}${box(76, 70, 32, 22)}
    ${box(34, 104, 34, 24)}`;

/** Somebody with a box. */
export const carrier = `
    <circle cx="260" cy="50" r="10" fill="#a96a43"/>
    <path fill="#ffd23f" d="M249 49a11 11 0 0 1 22 -2l6 2Z"/>
    <path fill="#2c2a45" d="M238 98h30l2 38h-9l-5 -24l-10 24h-9Z"/>
    <path fill="#f2a33a" d="M240 72q4 -11 17 -9q10 2 10 14l2 26h-31Z"/>
    ${box(272, 74, 34, 28)}
    <path fill="none" stroke="#d88a2b" stroke-width="8" stroke-linecap="round" d="M252 76q6 14 22 14"/>`;

const scenes = {
  /** Shelves with boxes, and somebody who carries one. */
  lifting: `
    <path fill="#e8e0fa" d="M0 0H358V156H0Z"/><path fill="#cfc2ee" d="M0 128H358V156H0Z"/>
    ${shelves}${carrier}`,
  /** A screen that is locked. */
  security: `
    <path fill="#dff0f1" d="M0 0H358V156H0Z"/><path fill="#bfe0e2" d="M0 130H358V156H0Z"/>
    <g transform="translate(-92 0)"><path fill="#2b4a5c" d="M103 22h152a8 8 0 0 1 8 8v82a8 8 0 0 1 -8 8h-152a8 8 0 0 1 -8 -8v-82a8 8 0 0 1 8 -8Z"/>
    <path fill="#f4fbfb" d="M103 30h152v82h-152Z"/><path fill="#2b4a5c" d="M165 120h28l5 16h-38Z"/>
    <path fill="none" stroke="#1f7674" stroke-width="6" d="M167 66v-9a12 12 0 0 1 24 0v9"/>
    <path fill="#1f9a8d" d="M161 65h36a4 4 0 0 1 4 4v25a4 4 0 0 1 -4 4h-36a4 4 0 0 1 -4 -4v-25a4 4 0 0 1 4 -4Z"/>
    <circle cx="179" cy="79" r="4" fill="#fff"/><path fill="#fff" d="M177 80h4v10h-4Z"/></g>
    ${box(292, 106, 34, 24)}`,
};

export const thumbnails = Object.entries(scenes).map(([name, scene]) => ({
  name,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 358 156">${scene}</svg>`,
}));
