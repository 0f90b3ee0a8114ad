import { useRef } from 'react';

import AppConstants from '@/core/AppConstants';
import { createChatQuestion } from '@/core/chat/chatQuestion';
import { chatConnection } from '@/core/chat/chatSocket';
import { onEvent } from '@/core/events';
import { recordsIn, useList } from '@/core/useList';
import { wait } from '@/core/wait';

import { listPresence } from './presence';
import { GetConversationList } from './services';
import type { ChatConversation } from './types';

const conversations = createChatQuestion<ChatConversation>('getConversationList', 'ConversationList');

const askNode = async () => recordsIn((await GetConversationList()).payload);

/** Over the connection; the node service answers where there is none, or where nothing comes over it, or no conversation. */
async function ask() {
  const patience = wait(10_000).then(() => null);
  const rows = chatConnection() && (await Promise.race([conversations.ask().catch(() => null), patience]));
  return rows && rows.length ? rows : askNode();
}

/** The user's conversations, the newest first. They are asked for again with each line that comes in or was read. */
export function useConversations() {
  const unasked = useRef<ChatConversation[]>(undefined);
  return useList<ChatConversation>(
    async ({ isPageTurn }) => {
      const given = unasked.current;
      unasked.current = undefined;
      const rows = given?.length ? given : await (isPageTurn ? askNode() : ask());
      listPresence(rows);
      return rows;
    },
    {
      onFocus: true,
      isQuiet: true,
      follow: (load) => {
        const stops = [
          onEvent(AppConstants.EVENT_EMITTER_KEYS.FetchChatCountBroadcaster, load),
          conversations.onUnasked(({ rows }) => {
            unasked.current = rows;
            load();
          }),
        ];
        return () => stops.forEach((stop) => stop());
      },
    },
  );
}
