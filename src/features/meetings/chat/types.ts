import type { Id } from '@/core/types';

/** Whether somebody is there: "In", in any letter case. */
export type Presence = string | null | undefined;

/** One of the conversations that the user has had, with its last line. */
export interface ChatConversation {
  /** The other one. */
  Employeeid: Id;
  EmployeeName: string;
  BusinessUnitName: string;
  SenderID: Id;
  ReceiverID: Id;
  Message: string;
  IsRead: boolean | number;
  /** In UTC, also where it does not say so. */
  Time: string;
  Presence: Presence;
  CommunicatonID: Id;
}

/** Somebody whom the user can write to. */
export interface ChatContact {
  EmployeeId: Id;
  EmployeeName: string;
  EmployeeDesignation: string;
  BusinessUnitName: string;
  Presence: Presence;
}

/** A line as the history of a conversation has it. */
export interface ChatEntry {
  MessageID: Id;
  Message: string;
  CreatedDate: string;
  SenderID: Id;
}

/** A line as it comes in. */
export interface ChatMessage {
  _id: Id;
  text: string;
  createdAt: string;
  user: { _id: Id };
}

export interface MessageReceived {
  response?: { from: Id; data: ChatMessage };
}

type OtherSpellings = Partial<Pick<ChatConversation, 'Employeeid' | 'Time'>> & { Employeename?: string };

export interface ChatRoomParams {
  data: Partial<ChatContact> & OtherSpellings;
}

declare module '@/core/routes' {
  interface RouteParams {
    CHAT_ROOM: ChatRoomParams;
  }
}
