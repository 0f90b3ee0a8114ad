import { View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { TextLink } from '@/component/basic/TextLink';
import { AttachmentPicker } from '@/controls/AttachmentPicker';
import { arrDocumentExts, type PickedFile } from '@/controls/attachments';
import { look } from '@/core/look';
import { useAction } from '@/core/useAction';

import { openSupportDocument } from '../supportDocument';
import type { RRSDetailRow } from '../types';

interface SupportDocumentProps {
  value: PickedFile | null;
  onChange: (file: PickedFile | null) => void;
  /** The requisition whose document is there already. */
  stored: RRSDetailRow | undefined;
}

/** The document that is to come with the requisition, and the way to the one that it has. */
export function SupportDocument({ value, onChange, stored }: SupportDocumentProps) {
  const [open] = useAction(() => stored && openSupportDocument(stored));
  return (
    <View>
      {value ? (
        <View style={{ flexDirection: 'row', alignItems: 'center' }}>
          <Text kind="name" style={{ flex: 1 }}>
            {value.name}
          </Text>
          <IconButton icon="trash" label={`Remove ${value.name}`} color={look.delete} onPress={() => onChange(null)} />
        </View>
      ) : (
        <AttachmentPicker fileName="Select file to upload" allowedExts={arrDocumentExts} onSelect={onChange} />
      )}
      {stored && !value && <TextLink title="View Job Description" onPress={open} />}
    </View>
  );
}
