import type { Id, LookupItem } from '@/core/types';

/** The time in which people say what they need to learn. */
export interface TNIWindow {
  TNIId: number;
  Year: Id;
  Quarter: string;
  LastDate?: string | null;
}

export interface SavedNeed {
  TNIId: number;
  TopicTypeId: number;
  /** 0 for none. */
  TrainingSubCategory: number;
  TopicId: number;
}

export interface TNIEntry extends SavedNeed {
  TopicType: string;
  TopicName: string;
}

export type TrainingTopic = Pick<LookupItem, 'LookupId' | 'LookupText'>;
