import { networkInterfaces } from 'node:os';

import { giveUp, install, tool } from './run.mjs';

// Builds and opens the app on a phone or simulator; a phone has to be in the same network as this machine.
const [platform, ...options] = process.argv.slice(2);

await install().catch(giveUp);
const { appSettings } = await import('../firm/app-settings.mjs');
const { startFirm, tellPeople } = await import('./firm.mjs');

const firm = await startFirm().catch(giveUp);
const addresses = Object.values(networkInterfaces()).flat();
const own = addresses.find(({ family, internal }) => family === 'IPv4' && !internal)?.address ?? 'localhost';
const host = `http://${own}:${new URL(firm.url).port}`;
console.log(`The practice firm is at ${host}`);
tellPeople();

await tool('expo/bin/cli', [`run:${platform}`, ...options], { env: appSettings(host) }).catch(giveUp);
process.exit();
