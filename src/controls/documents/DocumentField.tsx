import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { DocumentList } from '@/component/list/DocumentList';
import type { Base } from '@/core/client/processURL';
import { downloadFile, uploadFile, type UploadedDocument } from '@/core/files';
import { look } from '@/core/look';
import { confirm, showFlashMessage, whileBusy } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { isUncertain, statusOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import type { ServiceResult } from '@/core/types';

import { AttachmentPicker } from './AttachmentPicker';
import type { PickedFile } from './attachments';
import { UploadProgressPopup } from './UploadProgressPopup';

/** As it was uploaded, or as a record tells it. */
type Document = Pick<UploadedDocument, 'FileName' | 'DocumentId'>;

interface DocumentFieldProps<T extends Document> {
  /** The service that keeps the documents. */
  base: Base;
  value: T[];
  onChange: (documents: (T | UploadedDocument)[]) => void;
  /** Ties a document that was just uploaded to its record; if that fails, the document is not listed. */
  link?: (document: UploadedDocument) => Promise<ServiceResult>;
  /** Deletes a document; a payload that is not truthy says that it is still there. */
  remove: (documentId: any) => Promise<ServiceResult>;
  canDelete?: boolean;
  /** Whether it is asked before a document is deleted. */
  asksToDelete?: boolean;
  /** The caption, as "Supporting Documents / Receipts". */
  label?: string;
  allowedExts: string[];
  /** These two are only told to the user; the firm's own limits hold. */
  maxSizeInMB?: number;
  maxVideoSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** Documents of a form: each is uploaded as soon as it is picked, and can be opened and deleted below. */
export function DocumentField<T extends Document>(props: DocumentFieldProps<T>) {
  const [picker, list] = useDocumentField(props);
  return (
    <View style={[styles.field, props.style]}>
      {picker}
      {list}
    </View>
  );
}

/** The same for a screen that has other things between the picker and the list. */
export function useDocumentField<T extends Document>(props: DocumentFieldProps<T>) {
  const { base, value, label, allowedExts, maxSizeInMB, maxVideoSize, canDelete = true, asksToDelete = true } = props;
  const [progress, setProgress] = useState<number>();

  // The form may change while a document is on its way.
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });

  /** Documents whose deletion got no answer: the next try may find them gone. */
  const unsure = useRef(new Set<string>());

  const [upload] = useAction((file: PickedFile) =>
    whileBusy(async () => {
      const document = await uploadFile(base, file.name, file.uri);
      if (props.link) {
        await accepted(props.link(document)).catch(async (refusal) => {
          // It may be tied all the same, and would be there twice after the next try.
          if (isUncertain(refusal)) await props.remove(document.DocumentId).catch(() => {});
          throw refusal;
        });
      }
      latest.current.onChange([...latest.current.value, document]);
    }),
  );
  const [remove] = useAction(async ({ DocumentId }: T) => {
    const isSure = !asksToDelete || (await confirm('Confirm?', '\nAre you sure you want to delete this document?'));
    if (!isSure) return;
    await whileBusy(async () => {
      const wasUnsure = unsure.current.has(String(DocumentId));
      const isGone = await accepted(props.remove(DocumentId)).then(
        ({ payload }) => !!payload || wasUnsure,
        (refusal) => {
          if (!statusOf(refusal)) unsure.current.add(String(DocumentId));
          if (wasUnsure && statusOf(refusal) === 404) return true;
          throw refusal;
        },
      );
      if (!isGone) return showFlashMessage('Error in deleting document.');
      latest.current.onChange(latest.current.value.filter((one) => !sameId(one.DocumentId, DocumentId)));
    });
  });

  return [
    <View key="picker">
      <AttachmentPicker
        label={label}
        fileName="Select document to upload"
        textStyle={!!label && styles.invitation}
        {...{ allowedExts, maxSizeInMB, maxVideoSize }}
        onSelect={upload}
        onPopupVisible={(isVisible) => setProgress(isVisible ? 0 : undefined)}
        onProgress={setProgress}
      />
      <UploadProgressPopup
        title="Video compression might takes some time"
        isVisible={progress !== undefined}
        progress={progress ?? 0}
      />
    </View>,
    <DocumentList
      key="list"
      items={value}
      keyExtractor={(document) => document.DocumentId}
      valueExtractor={(document) => document.FileName}
      onPress={(document) => downloadFile(base, document)}
      canDelete={canDelete}
      onDelete={remove}
    />,
  ] as const;
}

const styles = StyleSheet.create({ field: { gap: 4 }, invitation: { color: look.secondaryText } });
