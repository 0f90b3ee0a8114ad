const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const names = readFileSync(join(__dirname, 'src/core/settings.ts'), 'utf8').match(/EXPO_PUBLIC_\w+/g);
const missing = names.filter((name) => !process.env[name]);
if (missing.length) {
  const message = `The app can't be built without these settings:
  ${missing.join('\n  ')}
Set them in the environment or in .env (see README.md).
To try the app out with the practice firm, use "npm start", "npm run android" or "npm run ios".`;
  throw Object.assign(new Error(message), { stack: '' });
}

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'woff2');
// The settings are written into the built files, so files that were built with others must not be used again.
config.cacheVersion = JSON.stringify(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')));

module.exports = config;
