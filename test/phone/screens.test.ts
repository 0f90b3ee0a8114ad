import { screenRows, screensOf } from '../../e2e/screens';
import { people } from '../../firm/people';
import { phone } from '../native';
import { startApp, type App } from './app';

const visitors = Object.values(people).filter((person) => screensOf(person).length);

describe.each(visitors)('$name opens', (person) => {
  let app: App;
  beforeAll(async () => {
    phone.memory.clear();
    app = await startApp();
    await app.signIn(person);
  });

  test.each(screensOf(person))('%s', async (name) => {
    await app.open(name, screenRows[name]?.params as any);
    const faults = app.faults();
    for (const popup of screenRows[name]?.popups ?? []) {
      await app.press(popup);
      faults.push(...app.faults());
      await app.closePopup();
    }
    expect(faults).toEqual([]);
    await app.goBack();
  });
});
