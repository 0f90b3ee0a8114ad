import { ScrollView, StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { DocumentList } from '@/component/list/DocumentList';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { downloadFile, type UploadedDocument } from '@/core/files';

interface TicketDocumentsPopupProps {
  arrFiles: Pick<UploadedDocument, 'DocumentId' | 'FileName'>[];
  popupVisible: boolean;
  onClose: () => void;
}

/** The documents of the tickets for one journey; it closes when one is opened. */
export const TicketDocumentsPopup = ({ arrFiles, popupVisible, onClose }: TicketDocumentsPopupProps) => (
  <PopupFrame visible={popupVisible} title="Documents" onClose={onClose}>
    <ScrollView style={styles.scroll} contentContainerStyle={styles.list}>
      {arrFiles.length === 0 && <Text style={styles.empty}>No records to display.</Text>}
      <DocumentList
        items={arrFiles}
        keyExtractor={({ DocumentId }) => DocumentId}
        valueExtractor={({ FileName }) => FileName}
        onPress={(document) => {
          downloadFile('TravelAndExpenseURL', document);
          onClose();
        }}
      />
    </ScrollView>
  </PopupFrame>
);

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  empty: { paddingVertical: 16, textAlign: 'center' },
});
