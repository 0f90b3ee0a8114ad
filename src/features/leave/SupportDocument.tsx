import { Field } from '@/component/basic/Field';
import { IconButton } from '@/component/basic/IconButton';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { AttachmentPicker } from '@/controls/AttachmentPicker';
import type { PickedFile } from '@/controls/attachments';

const label = 'Support Document';

interface SupportDocumentProps {
  value?: PickedFile;
  onChange: (document?: PickedFile) => void;
}

/** The one document that can go with a request. */
export function SupportDocument({ value: document, onChange }: SupportDocumentProps) {
  if (!document) {
    return <AttachmentPicker fileName={label} allowedExts={AppConstants.arrDocumentExts} onSelect={onChange} />;
  }
  return (
    <Field
      label={label}
      noCaption
      readOnly
      value={document.name}
      right={
        <IconButton icon="trash" label={`Delete ${document.name}`} color={look.delete} onPress={() => onChange()} />
      }
    />
  );
}
