import { onSignOut } from '@/core/signOut';
import { store } from '@/core/store';

import { fetchOthers } from '../fetchOthers';

// Whoever is signed in wants to check in, and the button waits for the database: it opens before the home screen does.
const stop = store.subscribe(() => {
  if (!store.getState().userInfo) return;
  stop();
  fetchOthers()
    .then(({ AppDatabase }) => AppDatabase.getDatabase().open())
    .catch(() => {}); // the first statement tells
});

// Nobody waits for it: another window may have the database for now.
onSignOut(() => {
  if (store.getState().lastUser) void fetchOthers().then(({ forgetLastUser }) => forgetLastUser().catch(() => {}));
});
