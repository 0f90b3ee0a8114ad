import { once } from 'node:events';
import { watch } from 'node:fs';
import { createRequire } from 'node:module';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';

import { register } from 'tsx/cjs/api';

import { root } from './run.mjs';

register(); // the practice firm is written in TypeScript
const require = createRequire(import.meta.url);

/** Fails when the port named in PORT can't be had. */
export async function checkPort() {
  const port = process.env.PORT;
  if (!port) return;
  const server = createServer().listen(port);
  await once(server, 'listening').catch(({ code }) => {
    throw new Error(`Port ${port} can't be had (${code}): set PORT to another one, or leave it out.`);
  });
  server.close();
}

/** Starts the practice firm on the port named in PORT, else on 4400, or on any free one when that is taken. */
export async function startFirm(options) {
  const { start } = require('../firm/main.ts');
  await checkPort();
  if (process.env.PORT) return start({ port: Number(process.env.PORT), ...options });
  return start({ port: 4400, ...options }).catch(() => {
    console.log('\nPort 4400 is taken, so the practice firm is at another one.');
    return start({ port: 0, ...options });
  });
}

/** Starts the practice firm anew whenever one of its files was changed. Whoever is signed in stays so. */
export function restartOnChange(firm) {
  const port = Number(new URL(firm.url).port);
  const restart = async () => {
    for (const file of Object.keys(require.cache)) if (!file.includes('node_modules')) delete require.cache[file];
    try {
      const { start } = require('../firm/main.ts');
      await firm.close();
      firm = await start({ port, sessions: firm.state.sessions });
      console.log('The practice firm has started anew.');
    } catch (error) {
      console.error(`The practice firm can't start anew: ${error.message}`);
    }
  };
  let timer;
  watch(join(root, 'firm'), { recursive: true }, () => {
    clearTimeout(timer);
    timer = setTimeout(restart, 200); // several files may be saved at once
  });
}

/** The same address for other machines and phones in the network. */
export function addressInNetwork(url) {
  const addresses = Object.values(networkInterfaces()).flat();
  const own = addresses.find(({ family, internal }) => family === 'IPv4' && !internal);
  return own ? url.replace('localhost', own.address) : url;
}

/** Prints who can sign in. */
export function tellPeople() {
  const { people } = require('../firm/people.ts');
  const { meetingPassword } = require('../firm/onlineMeetings.ts');
  const everybody = Object.values(people);
  for (const customerNumber of new Set(everybody.map((person) => person.customerNumber))) {
    console.log(`\nCustomer number ${customerNumber}, password ${everybody[0].password}`);
    for (const person of everybody.filter((one) => one.customerNumber === customerNumber))
      console.log(`  ${person.userName.padEnd(44)} ${person.role}: ${person.about}`);
  }
  console.log(`\nFor online meetings, everybody's password is ${meetingPassword}`);
}
