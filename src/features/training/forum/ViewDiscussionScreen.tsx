import { ScrollView, StyleSheet } from 'react-native';

import { HtmlView } from '@/component/html/HtmlView';
import { DocumentList } from '@/component/list/DocumentList';
import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import AppConstants from '@/core/AppConstants';
import { downloadFile } from '@/core/files';
import { look } from '@/core/look';
import type { Given } from '@/core/routes';
import { recordsIn } from '@/core/useList';

import { DiscussionCommentsTab } from './DiscussionCommentsTab';
import type { DiscussionRecord } from './types';

interface TabProps {
  discussion: DiscussionRecord;
}

/** One discussion: what was said, what it is about, and its documents. */
export function ViewDiscussionScreen({ route }: Given<'VIEW_DISCUSSION'>) {
  const { discussionData: discussion } = route.params;
  return (
    <Screen header_title={String(discussion.DiscussionTitle ?? '')}>
      <TabPages
        pages={[
          { key: 'comments', title: 'Comments', render: () => <DiscussionCommentsTab discussion={discussion} /> },
          { key: 'about', title: 'Description', render: () => <DiscussionDescriptionTab discussion={discussion} /> },
          { key: 'files', title: 'Attachments', render: () => <DiscussionAttachmentsTab discussion={discussion} /> },
        ]}
      />
    </Screen>
  );
}

const DiscussionDescriptionTab = ({ discussion }: TabProps) => (
  <ScrollView style={styles.paper} contentContainerStyle={styles.content}>
    <HtmlView html={String(discussion.Description ?? '')} />
  </ScrollView>
);

const DiscussionAttachmentsTab = ({ discussion }: TabProps) => (
  <ScrollView contentContainerStyle={styles.content}>
    {recordsIn(discussion.TTrainingDiscussionDocuments).length > 0 && (
      <DocumentList
        canDownload
        isLined
        items={recordsIn(discussion.TTrainingDiscussionDocuments)}
        keyExtractor={({ DocumentId }) => DocumentId}
        valueExtractor={({ FileName }) => String(FileName ?? '')}
        onPress={(document) => downloadFile('TrainingURL', document)}
        style={styles.documents}
      />
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  paper: { backgroundColor: AppConstants.whiteColor },
  content: { padding: 16 },
  documents: {
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
});
