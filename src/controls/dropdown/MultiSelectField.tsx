import { Keyboard } from 'react-native';

import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';

import { isOutOfUse } from './dropdown';
import { DropdownField } from './DropdownField';
import { MultiSelectPopup } from './MultiSelectPopup';
import { useOpen } from './useOpen';

interface MultiSelectFieldProps<T> {
  label: string;
  /** Stands below the label while nothing is ticked. */
  placeholder?: string;
  options: T[];
  /** Loads them again, for as long as that has failed. */
  onPressEmpty?: (() => void) | null;
  value: T[];
  onChange: (items: T[]) => void;
  /** A row's text, which also tells it from the others. */
  labelOf: (item: T) => string;
  /** For a field that has to find its options first, and opens the list then. */
  onPress?: (open: () => void) => void;
  disabled?: boolean;
  fault?: Fault;
}

/** Several choices from a popup, of which the field tells the number. */
export function MultiSelectField<T>(props: MultiSelectFieldProps<T>) {
  const { label, placeholder = '', options, value, onChange, labelOf, onPress, fault } = props;
  const [isOpen, setOpen] = useOpen(props);
  const open = () => setOpen(true);
  const press = () => {
    Keyboard.dismiss();
    if (onPress) onPress(open);
    else open();
  };
  return (
    <>
      <DropdownField
        heading={label}
        value={ticked(value.map(labelOf), options.length) || placeholder}
        inputTextStyle={!value.length && { color: look.secondaryText }}
        disabled={onPress ? props.disabled : isOutOfUse(props)}
        fault={fault}
        isOpen={isOpen}
        onPress={press}
      />
      <MultiSelectPopup
        popupVisible={isOpen}
        label={label}
        options={options}
        selected={value}
        itemKeyExtractor={labelOf}
        doneClicked={(items) => {
          setOpen(false);
          onChange(items);
        }}
        cancelClicked={() => setOpen(false)}
      />
    </>
  );
}

/** What the field reads. */
export function ticked(chosen: string[], all: number) {
  if (!chosen.length) return '';
  if (chosen.length === all) return 'All items checked';
  return chosen.length === 1 ? chosen[0] : `${chosen.length} items checked`;
}
