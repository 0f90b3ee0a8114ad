import { giveUp, install } from './run.mjs';

// The practice firm, and the app as it is written: what is changed in src/ shows at once.
await install().catch(giveUp);
const { appSettings } = await import('../firm/app-settings.mjs');
const { restartOnChange, startFirm, tellPeople } = await import('./firm.mjs');
const { expo } = await import('./run.mjs');

const firm = await startFirm().catch(giveUp);
restartOnChange(firm);
console.log(`\nThe practice firm is at ${firm.url}, with the app as it was last built`);
tellPeople();
console.log('\nThe app as it is written is at http://localhost:8081, or at the address named below');
// Expo ends where it can't open a browser, as on a machine that one works on from afar.
const hasScreen = process.platform !== 'linux' || process.env.DISPLAY || process.env.WAYLAND_DISPLAY;
await expo(['start', '--web'], { env: { ...appSettings(firm.url), ...(!hasScreen && { BROWSER: 'none' }) } }).catch(
  giveUp,
);
process.exit();
