import { storage } from '@/platform/storage';

import { readDevice, writeDevice } from './deviceStore';

test.each<[written: unknown, read: unknown]>([
  ['ENABLED', 'ENABLED'],
  [5, '5'],
  [true, 'true'],
  [{ a: 1 }, { a: 1 }],
  [' [1]', [1]],
  [{}, undefined],
  [[], undefined],
  [null, undefined],
  [undefined, undefined],
  ['', undefined],
  ['{damaged', undefined],
])('what is stored as %j is read as %j', async (written, read) => {
  expect(await writeDevice('key', written)).toBe(true);
  expect(await readDevice('key')).toEqual(read);
});

test('nothing is stored without a name', async () => {
  expect(await writeDevice('', 'text')).toBe(false);
});

describe('the state of the app', () => {
  /** A new run of the app on the same phone. */
  async function startApp(open: 'openStore' | 'restoreStore' = 'restoreStore') {
    jest.resetModules();
    jest.doMock('@/platform/storage', () => ({ storage }));
    const leave = jest.fn();
    jest.doMock('@/platform/appState', () => ({ onAppState: leave }));
    const savedStore = jest.requireActual<typeof import('./savedStore')>('./savedStore');
    const app = jest.requireActual<typeof import('./store')>('./store');
    const fresh = app.store.getState();
    await savedStore[open]();
    return { ...app, ...savedStore, fresh, leave: () => leave.mock.lastCall[0]('inactive') };
  }

  beforeEach(() => jest.useFakeTimers());

  test('is there again after a restart, without what belongs to the running app', async () => {
    const app = await startApp();
    app.store.dispatch(app.updateChatCount(4));
    app.store.dispatch(app.updateAllTrainingFilters({ trainingType: '4001', quarter: '1', year: '2020' }));
    app.store.dispatch(app.updateNavigation('Application'));
    app.store.dispatch(app.updateSocketObject({ circular: app }));
    app.store.dispatch(app.updateNotificationCount(2));
    await jest.advanceTimersByTimeAsync(300);
    const next = await startApp();
    expect(next.store.getState()).toEqual({
      ...next.fresh,
      chatCount: 4,
      allTrainingFilters: { TrainingType: '4001', Quarter: '1', Year: '2020', BusinessUnit: '' },
    });
  });

  test('is saved at once when the user leaves', async () => {
    const app = await startApp();
    app.store.dispatch(app.updateChatCount(9));
    app.leave();
    expect((await startApp()).store.getState().chatCount).toBe(9);
  });

  test('starts afresh when it cannot be read', async () => {
    await storage.set('root', 'damaged');
    const { store, fresh } = await startApp();
    expect(store.getState()).toBe(fresh);
  });

  test('waits until a phone that is locked can be read, and is never written over without having been read', async () => {
    const app = await startApp();
    app.store.dispatch(app.updateChatCount(9));
    await app.saveStore();

    const read = jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error('Locked'));
    await expect(startApp()).rejects.toThrow('Locked');
    read.mockRejectedValueOnce(new Error('Locked'));
    const opening = startApp('openStore');
    await jest.advanceTimersByTimeAsync(200);
    expect((await opening).store.getState().chatCount).toBe(9);

    read.mockRejectedValue(new Error('Broken'));
    const beginning = startApp('openStore');
    await jest.advanceTimersByTimeAsync(4000);
    const begun = await beginning;
    begun.store.dispatch(begun.updateChatCount(1));
    await jest.advanceTimersByTimeAsync(300);
    read.mockRestore();
    expect((await startApp()).store.getState().chatCount).toBe(9);
  });
});
