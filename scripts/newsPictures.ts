// Pictures of the practice firm's news.

const ground = (colour: string, from = 0, to = 360) => `<path fill="${colour}" d="M0 ${from}H480V${to}H0Z"/>`;
const each = <Item>(items: Item[], draw: (item: Item, i: number) => string) => items.map(draw).join('');
const colours = ['#2f9f86', '#de734f', '#7d5cd6', '#f2a33a'];

const container = (x: number, y: number, colour: string) => `
  <path fill="${colour}" d="M${x} ${y}h64v26h-64Z"/>
  <path stroke="#000" stroke-opacity="0.2" stroke-width="2" d="M${x + 12} ${y + 5}v16m13 -16v16m13 -16v16m13 -16v16"/>`;

const truck = (x: number, y: number) => `
  <path fill="#4e00ff" d="M${x} ${y}h78v38h-78Z"/>
  <path fill="#fff" d="M${x + 80} ${y + 10}h26l18 16v12h-44Z"/><path fill="#a5cbe8" d="M${x + 90} ${y + 15}h14l9 10h-23Z"/>
  ${each([20, 58, 104], (at) => `<circle cx="${x + at}" cy="${y + 40}" r="9" fill="#2c2a45"/>`)}`;

const crane = (x: number, colour: string) => `
  <path fill="none" stroke="${colour}" stroke-width="9" d="M${x} 262V92M${x + 70} 262V92M${x - 44} 92H${x + 164}M${x} 178H${x + 70}"/>
  <path fill="none" stroke="${colour}" stroke-width="4" d="M${x} 92L${x + 70} 178M${x - 40} 90L${x + 42} 50L${x + 160} 90M${x + 42} 50V92"/>
  <path stroke="#3a3a4b" stroke-width="3" d="M${x + 136} 94V148"/>`;

const windmill = (x: number, y: number) => `
  <path fill="#fff" d="M${x - 4} ${y}h8l4 120h-16Z"/>
  ${each([20, 140, 260], (turn) => `<path fill="#fff" transform="rotate(${turn} ${x} ${y})" d="M${x - 2} ${y}q-12 -34 4 -72q8 40 2 72Z"/>`)}
  <circle cx="${x}" cy="${y}" r="6" fill="#3a3a4b"/>`;

const guest = (x: number, i: number) => `
  <circle cx="${x}" cy="296" r="15" fill="${['#ffdcc2', '#7a4a2e', '#d6996b'][i % 3]}"/>
  <path fill="#1f1b3a" d="M${x - 15} 294a15 15 0 0 1 30 0q-15 -10 -30 0Z"/>
  <path fill="${[...colours, '#4e00ff', '#fff'][(i * 5) % 6]}" d="M${x - 26} 360v-24q0 -22 26 -22t26 22v24Z"/>`;

const scenes = {
  /** The depot, a crane and containers at the water. */
  harbour: `${ground('#d9ecfb')}<circle cx="400" cy="76" r="34" fill="#fff0bd"/>
    <path fill="#b8d7ec" d="M0 170Q120 190 240 160T480 170V230H0Z"/>${ground('#7fb3da', 224, 258)}${ground('#cfd3de', 258)}
    <path fill="#fff" d="M10 178L96 138L188 178V258H10Z"/><path fill="#4e00ff" d="M0 182V166L96 126L200 170L196 182L96 142Z"/>
    ${each([28, 80, 132], (x) => `<path fill="#8f7bd6" d="M${x} 196h40v62h-40Z"/>`)}
    ${crane(300, '#de734f')}${container(404, 148, '#f2a33a')}
    ${each([0, 1, 2, 3, 4], (i) => container(230 + (i % 3) * 68, i < 3 ? 314 : 286, colours[i % 4]))}${truck(56, 288)}`,
  /** Inside the depot. */
  depot: `${ground('#ece6fb')}${ground('#cfc2ee', 284)}<path fill="#fff" d="M190 120h100v164h-100Z"/>
    <path fill="#d9ecfb" d="M198 128h84v156h-84Z"/>
    ${each([18, 318], (x) => `<path fill="none" stroke="#7d5cd6" stroke-width="7" d="M${x} 70V300M${x + 144} 70V300M${x} 140h144M${x} 212h144M${x} 284h144"/>`)}
    ${each([0, 1, 2, 3, 4, 5], (i) => container(26 + (i % 2) * 68, 114 + Math.floor(i / 2) * 72, colours[i % 4]))}
    ${each([0, 1, 2, 3, 4], (i) => container(326 + (i % 2) * 68, 114 + Math.floor(i / 2) * 72, colours[(i + 2) % 4]))}
    ${truck(176, 300)}`,
  /** A ship that comes in. */
  ship: `${ground('#fde7d3')}<circle cx="110" cy="150" r="46" fill="#ffb86b"/>${ground('#5f92bd', 236)}
    ${each([0, 1, 2, 3, 4, 5, 6], (i) => container(130 + (i % 4) * 66, i < 4 ? 194 : 166, colours[i % 4]))}
    <path fill="#fff" d="M56 130h58v90H56Z"/><path fill="#3a3a4b" d="M62 140h46v14H62Z"/>
    <path fill="#4e00ff" d="M30 220H440L404 290H62Z"/>
    <path fill="none" stroke="#fff" stroke-opacity="0.6" stroke-width="4" d="M0 302q30 -12 60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0"/>`,
  /** A party under lamps. */
  evening: `${ground('#2d2160')}${ground('#5a3d97', 160, 260)}
    ${each([0, 70, 150, 230, 320, 400], (x) => `<path fill="#1b1440" d="M${x} 260v-90l28 -24l28 24v90Z"/><path fill="#ffd27a" d="M${x + 20} 200h14v16h-14Z"/>`)}
    <path fill="none" stroke="#8f7bd6" stroke-width="3" d="M0 70Q240 140 480 60"/>
    ${each([30, 100, 170, 240, 310, 380, 450], (x, i) => `<circle cx="${x}" cy="${[82, 95, 102, 104, 99, 88, 70][i]}" r="13" fill="${i % 2 ? '#ff9f7a' : '#ffd27a'}"/>`)}
    ${ground('#3b2a78', 260)}${each([40, 110, 185, 255, 330, 410], guest)}`,
  /** A crane among windmills. */
  wind: `${ground('#d7f0e6')}<path fill="#8ecfae" d="M0 250Q130 200 260 236T480 210V360H0Z"/><path fill="#5fae87" d="M0 300Q200 250 480 300V360H0Z"/>
    ${windmill(64, 140)}${windmill(420, 120)}${crane(180, '#f2a33a')}${container(284, 148, '#7d5cd6')}
    <path fill="#4e00ff" d="M188 62h56v32h-56Z"/>`,
  /** A plate with vegetables. */
  lunch: `${ground('#ffe6d3')}<circle cx="240" cy="180" r="132" fill="#fff" stroke="#e8cbb0" stroke-width="4"/>
    <path fill="#6fae54" d="M240 180V86a94 94 0 0 1 92 112Z"/><path fill="#f2a33a" d="M240 180l92 18a94 94 0 0 1 -130 68Z"/>
    <path fill="#fbe6b3" d="M240 180l-38 86a94 94 0 0 1 -52 -112Z"/><path fill="#d9543f" d="M240 180l-90 -26a94 94 0 0 1 90 -68Z"/>
    <circle cx="240" cy="180" r="26" fill="#fff"/><circle cx="240" cy="180" r="13" fill="#ffc93c"/>
    <path fill="none" stroke="#a3a7bd" stroke-width="9" stroke-linecap="round" d="M52 70v60M36 70v50q0 16 16 16t16 -16V70M52 136V300M430 300V70q22 40 14 120h-14"/>`,
};

export const newsPictures = Object.entries(scenes).map(([name, scene]) => ({
  name,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 360">${scene}</svg>`,
}));
