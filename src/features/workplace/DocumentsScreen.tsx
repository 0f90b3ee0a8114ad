import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { DocumentList } from '@/component/list/DocumentList';
import { EmptyList } from '@/component/list/EmptyList';
import { Screen } from '@/component/screen/Screen';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import AppConstants from '@/core/AppConstants';
import { openDocument } from '@/core/files';
import { look } from '@/core/look';
import { whileBusy } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { at } from '@/core/sending/call';
import { useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { RefreshControl } from '@/platform/refresh';

import { GetAttachmentCategories, GetUploadedDocuments } from './services';
import type { HRDocument, HRDocumentCategory } from './types';

const open = ({ ID }: HRDocumentCategory, { DisplayName, BulkDetailid, BulkId }: HRDocument) =>
  openDocument({
    base: 'BaseURL',
    get: at`/dashboard/DownloadBulkUploadedDocument/${getUserInfo()?.EmployeeID}/${ID}/${BulkDetailid}/${BulkId}`,
    name: String(DisplayName ?? ''),
    as: 'main',
    title: 'Loading',
  });

/** What HR has uploaded for the user: pay slips, contracts, letters. */
export function DocumentsScreen() {
  const categories = useList(() => whileBusy(GetAttachmentCategories));
  const [picked, setPicked] = useState<HRDocumentCategory>();
  const selected = picked ?? categories.rows[0];
  const documents = useList(selected ? () => whileBusy(() => GetUploadedDocuments(selected.ID)) : null, {
    of: selected?.ID,
    after: categories,
  });

  const pick = (category: HRDocumentCategory) => {
    if (sameId(category.ID, selected?.ID)) documents.reload();
    setPicked(category);
  };
  return (
    <Screen header_title="Documents">
      <AnchoredDropdown
        noCaption
        options={categories.rows}
        selected={selected}
        onSelectItem={pick}
        rowKeyExtractor={({ ID }) => String(ID ?? '')}
        rowValueExtractor={({ Category }) => String(Category ?? '')}
        defaultText="Select Category"
        style={styles.category}
      />
      {documents.rows.length ? (
        <ScrollView
          refreshControl={
            <RefreshControl
              refreshing={documents.isRefreshing}
              onRefresh={documents.reload}
              tintColor={AppConstants.buttonColor}
            />
          }
          contentContainerStyle={styles.screen}
        >
          <DocumentList
            isLined
            canDownload
            items={documents.rows}
            keyExtractor={({ BulkId, BulkDetailid }) => `${BulkId} ${BulkDetailid}`}
            valueExtractor={({ DisplayName }) => String(DisplayName ?? '')}
            onPress={(document) => open(selected, document)}
            style={styles.documents}
          />
        </ScrollView>
      ) : (
        (selected || categories.isLoading || categories.failure) && <EmptyList list={documents} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  category: { margin: 16, marginTop: 12, marginBottom: 0, backgroundColor: AppConstants.whiteColor },
  screen: { padding: 16, paddingTop: 12 },
  documents: {
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
});
