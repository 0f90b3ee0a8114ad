import { Routes, type ScreenTable } from '@/core/routes';

export const chatScreens = {
  [Routes.Chat]: () => (require('./ChatHomeScreen') as typeof import('./ChatHomeScreen')).ChatHomeScreen,
  [Routes.Recent]: () => (require('./ownScreens') as typeof import('./ownScreens')).RecentOnItsOwn,
  [Routes.Contacts]: () => (require('./ownScreens') as typeof import('./ownScreens')).ContactsOnTheirOwn,
  [Routes.SearchChat]: () => (require('./SearchChatScreen') as typeof import('./SearchChatScreen')).SearchChatScreen,
  [Routes.ChatRoom]: () => (require('./ChatRoomScreen') as typeof import('./ChatRoomScreen')).ChatRoomScreen,
} satisfies ScreenTable;
