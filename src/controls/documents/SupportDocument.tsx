import { Field } from '@/component/basic/Field';
import { IconButton } from '@/component/basic/IconButton';
import { look } from '@/core/look';

import { AttachmentPicker } from './AttachmentPicker';
import { arrDocumentExts, type PickedFile } from './attachments';

const label = 'Support Document';

interface SupportDocumentProps {
  value?: PickedFile | null;
  onChange: (document?: PickedFile) => void;
  /** Stands in the field until a document is picked. */
  prompt?: string;
  allowedExts?: string[];
}

/** The one document that can go with a request. */
export function SupportDocument({
  value: document,
  onChange,
  prompt = label,
  allowedExts = arrDocumentExts,
}: SupportDocumentProps) {
  if (!document) return <AttachmentPicker fileName={prompt} allowedExts={allowedExts} onSelect={onChange} />;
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
