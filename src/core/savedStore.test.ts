import { onAppState } from '@/platform/appState';
import { storage } from '@/platform/storage';

import { readDevice, writeDevice } from './deviceStore';
import { restoreStore } from './savedStore';
import {
  resetStoreState,
  store,
  updateAllTrainingFilters,
  updateChatCount,
  updateNavigation,
  updateNotificationCount,
  updateSocketObject,
} from './store';

jest.mock('@/platform/appState', () => ({ onAppState: jest.fn() }));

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
  beforeEach(() => {
    jest.useFakeTimers();
    store.dispatch(resetStoreState());
  });

  test('is there again after a restart, without what belongs to the running app', async () => {
    const fresh = store.getState();
    await restoreStore();
    store.dispatch(updateChatCount(4));
    store.dispatch(updateAllTrainingFilters({ trainingType: '4001', quarter: '1', year: '2020' }));
    store.dispatch(updateNavigation('Application'));
    store.dispatch(updateSocketObject({ circular: store }));
    store.dispatch(updateNotificationCount(2));
    await jest.advanceTimersByTimeAsync(300);
    store.dispatch(resetStoreState());
    await restoreStore();
    expect(store.getState()).toEqual({
      ...fresh,
      chatCount: 4,
      allTrainingFilters: { TrainingType: '4001', Quarter: '1', Year: '2020', BusinessUnit: '' },
    });
  });

  test('is saved at once when the user leaves', async () => {
    await restoreStore();
    store.dispatch(updateChatCount(9));
    jest.mocked(onAppState).mock.lastCall![0]('inactive');
    expect(JSON.parse((await storage.get('root'))!).chatCount).toBe(9);
  });

  test('starts afresh when it cannot be read', async () => {
    const fresh = store.getState();
    await storage.set('root', 'damaged');
    await restoreStore();
    expect(store.getState()).toBe(fresh);
  });
});
