import { sameId } from '@/core/sameId';
import type { LookupItem } from '@/core/types';
import type { Fault } from '@/core/useForm';

import { AnchoredDropdown } from './dropdown/AnchoredDropdown';

interface LookupFieldProps {
  label: string;
  /** Stands in the field while nothing is chosen, as "Select Purpose". */
  placeholder?: string;
  items: LookupItem[];
  /** Loads the items again, for as long as that has failed. */
  onPressEmpty?: (() => void) | null;
  /** The id of what is chosen; one that is not among the items shows as nothing, unless `text` says what it is. */
  value: number | string | null | undefined;
  text?: string;
  /** Told another one only: what hangs on the choice stays when the same is picked again. */
  onChange: (id: number, item: LookupItem) => void;
  noCaption?: boolean;
  mandatory?: boolean;
  disabled?: boolean;
  fault?: Fault;
}

/** One of the firm's reference items, kept by its id: `<LookupField label="Currency" items={…} {...form.value('currency')} />`. */
export function LookupField({
  label,
  placeholder,
  items,
  value,
  text,
  onChange,
  mandatory,
  ...rest
}: LookupFieldProps) {
  const chosen = items.find(({ LookupId }) => String(LookupId) === String(value));
  return (
    <AnchoredDropdown
      {...rest}
      heading={label}
      defaultText={placeholder}
      showManatory={mandatory}
      options={items}
      selected={chosen ?? (text ? { LookupId: Number(value), LookupText: text } : null)}
      onSelectItem={(item) => {
        if (!sameId(item.LookupId, value)) onChange(item.LookupId, item);
      }}
      rowKeyExtractor={(item) => item.LookupId}
      rowValueExtractor={(item) => item.LookupText}
    />
  );
}
