import { giveUp, install } from './run.mjs';

await install().catch(giveUp);
const { buildPage } = await import('./build-page.mjs');
const { addressInNetwork, checkPort, startFirm, tellPeople } = await import('./firm.mjs');

await checkPort().catch(giveUp);
const page = await buildPage().catch(giveUp);
const firm = await startFirm({ page }).catch(giveUp);
console.log(`\nQuorvane is at ${firm.url} (Ctrl+C ends it)`);
console.log(`From other machines: ${addressInNetwork(firm.url)}, where browsers have no camera and tell no position`);
tellPeople();
