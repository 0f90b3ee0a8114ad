import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import type { Given } from '@/core/routes';

import { CandidateAttachmentsTab } from './CandidateAttachmentsTab';
import { CandidateNotesTab } from './CandidateNotesTab';
import { CandidateStatusTab } from './CandidateStatusTab';

/** What the firm keeps about a candidate: notes, documents and, where it is asked for, how far they have come. */
export function ScrollableMenuScreen({ route }: Given<'SCROLLABLE_MENU'>) {
  const { data, initialPage, candidateId } = route.params;
  const shortlistId = data.shortlistid || null;
  const shared = { shortlistId, candidateId };
  return (
    <Screen header_title="">
      {/* The header has no title, which tells only those who see where they came from whom this is about. */}
      <Text role="heading" numberOfLines={1} style={styles.unseen}>
        {data.details?.CandidateName ?? 'Candidate'}
      </Text>
      <TabPages
        createAll
        start={initialPage}
        pages={[
          {
            key: 'notes',
            title: 'Notes',
            render: () => (
              <CandidateNotesTab
                {...shared}
                sourceId={null}
                CreatedForPage={data.CreatedForPage}
                showAddComment={data.showAddComment === true}
              />
            ),
          },
          { key: 'attachments', title: 'Attachments', render: () => <CandidateAttachmentsTab {...shared} /> },
          ...(data.showStatus === true
            ? [
                {
                  key: 'status',
                  title: 'Status',
                  render: () => <CandidateStatusTab {...shared} details={data.details} />,
                },
              ]
            : []),
        ]}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', top: 0, left: 0, right: 0, height: 1, color: 'transparent', pointerEvents: 'none' },
});
