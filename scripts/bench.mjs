import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { expo, getBrowser, giveUp, install, root } from './run.mjs';

/*
 * How long the first screen takes and how much is loaded for it: in an app with nothing but the same navigation, in
 * this app, and in this app with a hundred more screens.
 */
const rounds = 21;
const slower = 4;
const firstText = 'Get Started';
const folder = join(root, '.cache/bench');

const emptyApp = `
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { createElement as show } from 'react';
import { Text } from 'react-native';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const First = () => show(Text, null, '${firstText}');
const Tabs = () => show(Tab.Navigator, null, show(Tab.Screen, { name: 'Home', component: First }));
const first = show(Stack.Screen, { name: 'First', component: First });
const tabs = show(Stack.Screen, { name: 'Tabs', component: Tabs });
registerRootComponent(() => show(NavigationContainer, null, show(Stack.Navigator, null, first, tabs)));
`;

/** Builds the page of a copy of this project, which uses the same packages. */
async function build(name, change) {
  const project = join(folder, name);
  const settings = ['app.json', 'package.json', 'metro.config.js', 'scripts/settings.js', 'tsconfig.json'];
  for (const file of ['src', 'public', 'index.ts', ...settings])
    cpSync(join(root, file), join(project, file), { recursive: true });
  change(project);
  await expo(['export', '--platform', 'web'], { cwd: project, env: appSettings(), quiet: true });
  return join(project, 'dist');
}

function replace(file, text, by) {
  const before = readFileSync(file, 'utf8');
  if (!before.includes(text)) throw new Error(`${file} has no "${text}" any more`);
  writeFileSync(file, before.replace(text, by));
}

function addScreens(project) {
  const names = Array.from({ length: 100 }, (_, i) => `MORE_${i}`);
  const generated = join(project, 'src/generated');
  mkdirSync(generated);
  for (const name of names) {
    const row = (_, i) =>
      `<View style={styles.row}><Text onPress={() => choose(${i})}>${name} ${i}</Text>{chosen === ${i} && <Text>chosen</Text>}</View>`;
    writeFileSync(
      join(generated, `${name}.tsx`),
      `import { useState } from 'react';
       import { StyleSheet, Text, View } from 'react-native';
       export function Screen() {
         const [chosen, choose] = useState(0);
         return <View>${Array.from({ length: 30 }, row).join('\n')}</View>;
       }
       const styles = StyleSheet.create({ row: { padding: ${name.length} } });`,
    );
  }
  const rows = names.map((name) => `${name}: () => require('./${name}').Screen`);
  writeFileSync(join(generated, 'screens.ts'), `export const screens = { ${rows.join(',\n')} };`);
  replace(join(project, 'src/shell/screens.ts'), '...session,', `$& ...require('../generated/screens').screens,`);
  replace(join(project, 'src/core/tabs.ts'), 'Routes.Home,', `$& ...${JSON.stringify(names)},`);
}

/** The milliseconds until the first screen stands there, and the bytes that came for it. */
async function load(browser, url) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const bodies = [];
  page.on('response', (response) => bodies.push(response.body().catch(() => '')));
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower });
  await page.goto(url, { waitUntil: 'commit' });
  const shown = await page.waitForFunction(
    (text) => document.body?.innerText.includes(text) && performance.now(),
    firstText,
  );
  const time = await shown.jsonValue();
  const files = await Promise.all(bodies);
  await page.close();
  return { time, size: files.reduce((sum, file) => sum + gzipSync(file).length, 0) };
}

await install().catch(giveUp);
const executablePath = await getBrowser().catch(giveUp);
const { chromium } = await import('@playwright/test');
const { appSettings } = await import('../firm/app-settings.mjs');
const { startFirm } = await import('./firm.mjs');
const { benchLists } = await import('./bench-list.mjs');
const { benchMemory, benchSignIn, median } = await import('./bench-use.mjs');

rmSync(folder, { recursive: true, force: true });
console.log('Building the three apps ...');
const apps = [
  { name: 'Empty app', page: await build('empty', (project) => writeFileSync(join(project, 'index.ts'), emptyApp)) },
  { name: 'Quorvane', page: await build('app', () => {}) },
  { name: 'With 100 more screens', page: await build('more', addScreens) },
];
const browser = await chromium.launch({ executablePath });
for (const app of apps) Object.assign(app, { firm: await startFirm({ page: app.page, port: 0 }), results: [] });
for (let round = 0; round < rounds; round++)
  for (const { firm, results } of apps) results.push(await load(browser, firm.url));

console.log(`Processor ${slower} times slower, median of ${rounds} loads`);
const timeOf = ({ results }) => median(results.map(({ time }) => time));
console.table(
  apps.map((app) => ({
    App: app.name,
    'First screen': `${Math.round(timeOf(app))} ms`,
    'Beside the empty app': `${(timeOf(app) / timeOf(apps[0])).toFixed(2)} times`,
    Goal: app === apps[0] ? '' : '1.2 times',
    'Loaded (gzip)': `${Math.round(app.results[0].size / 1000)} KB`,
  })),
);
await benchSignIn(browser, apps[1].firm, timeOf(apps[0]));
await benchLists(browser, apps[1].firm);
await benchMemory(browser, apps[1].firm);
await browser.close();
for (const { firm } of apps) await firm.close();
rmSync(folder, { recursive: true, force: true });
