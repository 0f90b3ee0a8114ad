import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';

import { giveUp, install, tool } from './run.mjs';

// Builds and opens the app on a phone or simulator; a phone has to be in the same network as this machine.
const [platform, ...options] = process.argv.slice(2);

const env = process.env;
const works = (command) => spawnSync(command, ['-version']).status === 0;
const usualSdk =
  { darwin: 'Library/Android/sdk', win32: 'AppData/Local/Android/Sdk' }[process.platform] ?? 'Android/Sdk';
const sdk = env.ANDROID_HOME ?? env.ANDROID_SDK_ROOT ?? join(homedir(), usualSdk);
const needed = {
  android: () => [
    [
      existsSync(sdk),
      `Android Studio, see https://developer.android.com/studio (no SDK is in ${sdk}: ANDROID_HOME names it)`,
    ],
    [works(env.JAVA_HOME ? join(env.JAVA_HOME, 'bin/java') : 'java'), 'Java 17, see https://adoptium.net'],
  ],
  ios: () => [[works('xcodebuild'), 'a Mac with Xcode, from its App Store']],
}[platform]();
const missing = needed.flatMap(([isThere, name]) => (isThere ? [] : [name]));
if (missing.length)
  giveUp(new Error(`This machine can't build the app for ${platform} yet. It needs:\n  ${missing.join('\n  ')}`));

await install().catch(giveUp);
const { appSettings } = await import('../firm/app-settings.mjs');
const { addressInNetwork, startFirm, tellPeople } = await import('./firm.mjs');

const firm = await startFirm().catch(giveUp);
const host = addressInNetwork(firm.url);
console.log(`The practice firm is at ${host}`);
tellPeople();

const forGradle = platform === 'android' && { ANDROID_HOME: sdk };
await tool('expo/bin/cli', [`run:${platform}`, ...options], { env: { ...appSettings(host), ...forGradle } }).catch(
  giveUp,
);
process.exit();
