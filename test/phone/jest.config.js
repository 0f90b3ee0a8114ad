const { resolveBabelOptions } = require('jest-expo/src/resolveBabelOptions');

const { jest: unit } = require('../../package.json');

process.env.TZ = 'Asia/Kolkata'; // the practice firm lives where its people do

const babel = resolveBabelOptions();

/** The app as this phone has it: its own files, and React Native's for it. */
const phone = (platform) => ({
  rootDir: '<rootDir>/../..',
  displayName: platform,
  roots: ['<rootDir>/test/phone'],
  preset: unit.preset,
  resolver: unit.resolver,
  haste: { defaultPlatform: platform, platforms: [platform, 'native'] },
  transform: {
    '\\.[jt]sx?$': [
      'babel-jest',
      { ...babel, caller: { ...babel.caller, platform }, plugins: ['@babel/plugin-transform-dynamic-import'] },
    ],
  },
  transformIgnorePatterns: unit.transformIgnorePatterns,
  moduleNameMapper: {
    ...unit.moduleNameMapper,
    // As they are bundled for phones, not as Node has them.
    '^socket.io-client$': '<rootDir>/node_modules/socket.io-client/dist/socket.io.js',
    '^(d3-\\w+)$': '<rootDir>/node_modules/$1/dist/$1.js',
  },
  testEnvironment: '<rootDir>/test/phone/environment.js',
  setupFiles: ['<rootDir>/test/native/index.ts'],
});

module.exports = { projects: ['ios', 'android'].map(phone), testTimeout: 300_000 };
