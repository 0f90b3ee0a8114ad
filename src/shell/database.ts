import { store } from '@/core/store';
import { AppDatabase } from '@/features/home/AppDatabase';

// Whoever is signed in wants to check in, and the button waits for the database: it opens before the home screen does.
const stop = store.subscribe(() => {
  if (!store.getState().userInfo) return;
  stop();
  AppDatabase.getDatabase()
    .open()
    .catch(() => {}); // the first statement tells
});
