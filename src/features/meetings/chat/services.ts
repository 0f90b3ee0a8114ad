import { straight } from '@/core/text/findRows';
import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { ChatContact, ChatConversation } from './types';

const node = { base: 'NodeURL', as: 'node', private: true } as const;

export const GetConversationList = () =>
  call<ChatConversation[]>({
    ...node,
    get: 'chatbot/GetConversationsList',
    query: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, employeeId: EmployeeID }),
  });

/** The people of an organisation; `overlay` is for who has nothing to look at meanwhile. */
export const GetUserList = (employerId: Id, overlay = true) =>
  call<ChatContact[]>({ ...node, overlay, get: 'chatbot/GetUserList', query: { employerId, employeeId: null } });

export const SearchEmployee = (searchInputText: string) =>
  call<ChatContact[]>({
    ...node,
    overlay: true,
    get: 'chatbot/SearchChatEmployee',
    query: ({ Employerid }) => ({ employerID: Employerid, searchInputText: straight(searchInputText) }),
  });

/** Tells that the user has read what this colleague has written. */
export const ReadConversation = (SupportContactID: Id) =>
  call({
    ...node,
    get: 'chatbot/ConversationRead',
    query: ({ Employerid, EmployeeID }) => ({
      employerId: Employerid,
      employeeId: EmployeeID,
      IsRead: 1,
      SupportContactID,
    }),
  });

export const GetMessages = (supportContactID: Id, startTimestamp: string, endTimestamp: string) =>
  call({
    ...node,
    get: 'chatbot/GetMessages',
    query: ({ Employerid, EmployeeID }) => ({
      employerId: Employerid,
      supportContactID,
      userID: EmployeeID,
      startTimestamp,
      endTimestamp,
    }),
  });

export const DeleteConversation = (communicatonID: Id) =>
  call({
    ...node,
    overlay: true,
    get: 'chatbot/DeleteConversation',
    query: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, communicatonID, loginuserid: EmployeeID }),
  });

export const sendMessage = (text: string, receiver: Id, readTime: string) =>
  call({
    ...node,
    post: 'chatbot/SendMessage',
    changesNothing: true,
    body: ({ Employerid, EmployeeID }) => ({
      EmployerID: Employerid,
      SenderID: EmployeeID,
      ReceverID: receiver,
      Message: text,
      MessageType: 's',
      IsRead: 0,
      ReadDatetime: readTime,
      LoginUserID: EmployeeID,
    }),
  });
