const { TestEnvironment } = require('jest-environment-node');
const { register } = require('tsx/cjs/api');

const { appSettings } = require('../../firm/app-settings.mjs');

register(); // the practice firm is written in TypeScript

// What this machine has, and phones lack.
const ofNode = ['crypto', 'structuredClone', 'navigator', 'BroadcastChannel', 'MessageChannel', 'CompressionStream'];
const ofBrowsers = ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'];

/** Each test file has a practice firm of its own, outside of what the app can see. */
module.exports = class extends TestEnvironment {
  exportConditions = () => ['require', 'react-native'];

  async setup() {
    await super.setup();
    for (const name of ofNode) delete this.global[name];
    for (const name of ofBrowsers) delete this.global.Intl[name];
    const { Array, Map, Object } = this.global; // their engine is another one than Node's
    delete Array.prototype.toSorted;
    delete Array.fromAsync;
    delete Object.groupBy;
    delete Map.groupBy;
    await require('../../e2e/midnight.ts').passMidnight();
    this.firm = await require('../../firm/main.ts').start();
    this.global.firm = this.firm;
    Object.assign(this.global.process.env, appSettings(this.firm.url));
  }

  /** When the app does not even start, one test says so for all. */
  handleTestEvent({ name, hook, describeBlock }, { testNamePattern }) {
    if (name !== 'hook_failure' || hook.type !== 'beforeAll' || testNamePattern) return;
    for (const test of describeBlock.children.slice(1)) Object.assign(test, { mode: 'skip', errors: [] });
  }

  async teardown() {
    await this.firm?.close();
    await super.teardown();
  }
};
