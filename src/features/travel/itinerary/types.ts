import type { UploadedDocument } from '@/core/files';

/** A way to travel that the travel desk offers for one schedule of a request. */
export interface ItineraryOption {
  TravelItineraryId: number;
  TravelScheduleId: number;
  /** "Y" for the one that the approver has chosen. */
  IsSelected: string;
  [field: string]: any;
}

export interface ItineraryDocument extends Pick<UploadedDocument, 'DocumentId' | 'FileName'> {
  CreatedOn: string;
}

export interface TravelTicketInfo {
  ListDocumentInfo?: Pick<UploadedDocument, 'DocumentId' | 'FileName'>[] | null;
  [field: string]: any;
}
