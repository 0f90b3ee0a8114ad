import { store, updateChatCount } from '@/core/store';

import { getUnreadMessagesCount } from './services';

let timesAsked = 0;

/** The number on the chat tab; of several answers the newest counts. */
export async function countUnreadMessages() {
  const turn = ++timesAsked;
  const { payload } = await getUnreadMessagesCount().catch(() => ({ payload: [] }));
  if (turn !== timesAsked || !Array.isArray(payload)) return;
  store.dispatch(updateChatCount(parseInt(String(payload[0]?.Unreadcount), 10) || 0));
}
