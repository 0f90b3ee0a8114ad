import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { TextLink } from '@/component/basic/TextLink';
import { AttachmentPicker } from '@/controls/documents/AttachmentPicker';
import { arrDocumentExts, type PickedFile } from '@/controls/documents/attachments';
import { look } from '@/core/look';
import { useAction } from '@/core/sending/useAction';

import type { LoadedHRFeedback } from './loadHRFeedback';
import { openOffer, uploadOffer } from './offerDocument';

interface AlternateOfferProps {
  loaded: LoadedHRFeedback;
  path: string;
  /** Without it, the document can only be opened. */
  onChange?: (path: string) => void;
}

/** What another firm has offered the candidate, as a document. */
export function AlternateOffer({ loaded: { interview }, path, onChange }: AlternateOfferProps) {
  const [open] = useAction(() => openOffer(path));
  const [upload] = useAction(async (file: PickedFile) => onChange?.(await uploadOffer(interview, file)));
  if (!path) {
    return (
      onChange && (
        <AttachmentPicker
          fileName="Support Document"
          allowedExts={[...arrDocumentExts, 'ppt', 'pptx']}
          onSelect={upload}
        />
      )
    );
  }
  return (
    <View style={styles.document}>
      <TextLink title="Alternate Offer Details" onPress={open} />
      {onChange && (
        <IconButton icon="trash" label="Remove Alternate Offer" color={look.delete} onPress={() => onChange('')} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  document: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
