/**
 * Makes the folder structure of src a lint rule: imports run down the layers, a feature sees of
 * its neighbours only their services and types, and the app takes nothing from the practice firm.
 * The folders are read when the configuration loads, so a new feature is covered without an entry
 * here.
 */
const { readdirSync } = require('node:fs');
const expo = require('eslint-config-expo/flat');

// Each layer may import from the ones below it, never from those above.
const layers = ['shell', 'features', 'controls', 'component', 'core', 'platform', 'images'];
const features = readdirSync('src/features');
/**
 * The exceptions of a zone are relative to its from folder, so training/services.ts becomes
 * ./training/services.ts. Windows separates folders with a backslash, hence both signs in the
 * pattern.
 */
const openToAll = readdirSync('src/features', { recursive: true })
  .filter((file) => /(^|[\\/])(services|types)\.ts$/.test(file))
  .map((file) => `./${file}`);

const unguarded = {
  name: 'react-native',
  importNames: ['Pressable'],
  message: 'Use component/basic/Pressable.',
};
/**
 * The line with the exclamation mark takes back an earlier pattern, so it has to stand after it.
 */
const native = {
  group: [
    'expo',
    'expo-*',
    'react-native-*',
    '@react-native-*',
    '@react-native-*/*',
    '!react-native-safe-area-context',
  ],
  message: 'What the device does stands in platform/.',
};

// A later entry replaces the options of the same rule instead of adding to them, so the one for
// core and features has to name Pressable again.
module.exports = [
  { ignores: ['dist*', '.expo', 'android', 'ios', '.cache'] },
  ...expo,
  {
    rules: {
      // What the React Compiler does not take it leaves out without a word, and it is drawn anew at every turn.
      'react-hooks/todo': 'error',
      'react-hooks/invariant': 'error',
      'react-hooks/rule-suppression': 'error',
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            ...layers.flatMap((layer, i) =>
              layers.slice(0, i).map((above) => ({ target: `./src/${layer}`, from: `./src/${above}` })),
            ),
            ...features.map((name) => ({
              target: `./src/features/${name}`,
              from: './src/features',
              except: [`./${name}`, ...openToAll],
            })),
            { target: './src', from: './firm' },
          ],
        },
      ],
    },
  },
  {
    files: ['**/screens.ts', '**/firstScreens.ts', 'src/shell/others.ts'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    files: ['src/**'],
    ignores: ['src/component/basic/Pressable.tsx'],
    rules: { 'no-restricted-imports': ['error', unguarded] },
  },
  {
    files: ['src/core/**', 'src/features/**'],
    rules: { 'no-restricted-imports': ['error', { paths: [unguarded], patterns: [native] }] },
  },
  { files: ['e2e/**'], rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' } },
];
