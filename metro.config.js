const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const { faultsOf, keysIn } = require('./scripts/settings');

// What the environment gives counts more than the files do; these are the names that came from a file.
const fromFiles = JSON.parse(process.env.__EXPO_ENV_LOADED ?? '[]');
const mode = process.env.NODE_ENV;
for (const file of ['.env', `.env.${mode}`, '.env.local', `.env.${mode}.local`].map((name) => join(__dirname, name))) {
  const keys = existsSync(file) ? Object.entries(keysIn(readFileSync(file, 'utf8'))) : [];
  for (const [name, key] of keys) if (fromFiles.includes(name)) process.env[name] = key;
}

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'woff2');
// The settings are written into the built files, and so are the project's place and the app's version: files that were
// built with others must not be used again.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([__dirname, settings, require('./app.json')]);

const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = (files, build, ...rest) => {
  const faults = faultsOf(process.env, build);
  if (!faults.length) return getTransformOptions(files, build, ...rest);
  const message = `The app can't be built with these settings:
  ${faults.join('\n  ')}
Set them in the environment or in .env (see docs/real-firm.md).
To try the app out with the practice firm, use "npm start", "npm run android" or "npm run ios".`;
  throw Object.assign(new Error(message), { stack: '' });
};

// Nearly all of the page's first scripts runs at once. Told so, Chromium reads them whole while it waits for nothing
// else, and the app itself sooner as two halves, which it reads at the same time.
const { customSerializer } = config.serializer;
config.serializer.customSerializer = async (entry, before, graph, options) => {
  const built = await customSerializer(entry, before, graph, options);
  const { platform, customTransformOptions } = graph.transformOptions;
  const isPage = platform === 'web' && !customTransformOptions?.dom; // not a piece of a page inside the phones' apps
  if (!isPage || options.dev || !built.artifacts) return built;
  const [app, ...others] = built.artifacts;
  const hasMap = others.some(({ type }) => type === 'map'); // it tells the lines of the whole
  const files = [...(hasMap ? [app] : halvesOf(app)), ...others];
  for (const file of files)
    if (file.type === 'js' && !file.metadata.isAsync) file.source = `//# allFunctionsCalledOnLoad\n${file.source}`;
  return { ...built, artifacts: files };
};

function halvesOf(file) {
  // What comes first is there first, and so may be the larger one.
  const middle = file.source.indexOf('\n__d(', file.source.length / 2);
  const first = {
    ...file,
    filename: file.filename.replace(/\.js$/, '-first.js'),
    source: file.source.slice(0, middle),
  };
  const { metadata } = file;
  const requires = [...metadata.requires, first.filename];
  return [first, { ...file, source: file.source.slice(middle + 1), metadata: { ...metadata, requires } }];
}

module.exports = config;
