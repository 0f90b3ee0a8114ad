/*
 * Shows which of four documents a candidate has and opens the one that is pressed. One table links
 * each field of the record to its name on screen and to the type that openStored is given, and the
 * loaded record decides which of its rows appear.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { DocumentList } from '@/component/list/DocumentList';
import { EmptyList } from '@/component/list/EmptyList';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useAction } from '@/core/sending/useAction';
import type { Id } from '@/core/types';
import { useRecord } from '@/core/useRecord';

import { openStored } from '../openStored';
import { GetCandidateAttachments } from '../services';
import type { CandidateAttachments } from '../types';

/**
 * The order here is the order on screen. The type is passed to openStored together with the path
 * from the same row's field, so the two must stay paired.
 */
const documents: [field: keyof CandidateAttachments, name: string, type: string][] = [
  ['ResumePath', 'Resume', 'CandidateShortlisting'],
  ['SalaryPath', 'Salary Slip', 'OfferLetter'],
  ['OfferAcceptancePath', 'Offer Acceptance', 'OfferAcceptanceLetter'],
  ['OfferLetterPath', 'Offer Letter', 'CandidateOfferLetter'],
];

/** The documents that the firm has of a candidate. */
export function CandidateAttachmentsTab({ candidateId, shortlistId }: { candidateId: Id; shortlistId: Id | null }) {
  const attachments = useRecord(() => GetCandidateAttachments(candidateId, shortlistId));
  const [open] = useAction(openStored);

  // An empty path belongs to a document, too.
  const present = documents.filter(([field]) => typeof attachments.record?.[field] === 'string');
  // This also covers the time before a record is there, as no field is a string then. EmptyList is
  // given the whole attachments object, not just the fact that nothing is present.
  if (!present.length) return <EmptyList list={attachments} />;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <DocumentList
        isLined
        icon="paperclip"
        canDownload
        items={present}
        keyExtractor={([field]) => field}
        valueExtractor={([, name]) => name}
        onPress={([field, , type]) => open(type, attachments.record![field]!)}
        style={styles.card}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, paddingTop: 12 },
  card: {
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
});
