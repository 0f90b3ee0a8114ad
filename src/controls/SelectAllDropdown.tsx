import { useRef, useState } from 'react';
import { Keyboard, type View } from 'react-native';

import type { Fault } from '@/core/useForm';

import { AnchoredFrame } from './AnchoredFrame';
import { ChoiceList } from './ChoiceList';
import { DropdownField } from './DropdownField';
import { isOutOfUse, isSameChoice, summary, type DropdownLook, type Extractors } from './dropdown';

interface SelectAllDropdownProps<T> extends Extractors<T>, DropdownLook {
  options: T[];
  selectedItems?: T[] | null;
  /** Told all choices after every tap; the screen passes them back. */
  onSelectItem: (items: T[]) => void;
  defaultText?: string;
  disabled?: boolean;
  fault?: Fault;
}

const all = Symbol('Select All');

/** Several choices from a list whose first row selects or clears them all. */
export function SelectAllDropdown<T extends object>(props: SelectAllDropdownProps<T>) {
  const { options, defaultText, fault, style, inputTextStyle, overlayStyle, onSelectItem } = props;
  const disabled = isOutOfUse(props);
  const chosen = props.selectedItems ?? [];
  const hasAll = chosen.length === options.length;
  const field = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
  };
  const toggle = (option: T) => {
    const others = chosen.filter((item) => !isSameChoice(item, option, props));
    onSelectItem(others.length < chosen.length ? others : [...chosen, { ...option }]);
  };

  return (
    <>
      <DropdownField
        {...{ defaultText, disabled, fault, style, inputTextStyle, isOpen }}
        value={summary(chosen.length, options.length)}
        fieldRef={field}
        onPress={open}
      />
      <AnchoredFrame
        field={field}
        visible={isOpen}
        onClose={() => setOpen(false)}
        label={defaultText}
        rows={options.length + 1}
        rowStyle={props.rowStyle}
        style={overlayStyle}
      >
        <ChoiceList<T | typeof all>
          multiple
          lines={2}
          items={[all, ...options]}
          rowKeyExtractor={(item, index) => (item === all ? 'row_0' : props.rowKeyExtractor(item, index))}
          rowValueExtractor={(item, index) =>
            item === all ? (hasAll ? 'Unselect All' : 'Select All') : props.rowValueExtractor(item, index)
          }
          isChosen={(item) => (item === all ? hasAll : chosen.some((other) => isSameChoice(other, item, props)))}
          onPress={(item) => (item === all ? onSelectItem(hasAll ? [] : options) : toggle(item))}
          rowStyle={props.rowStyle}
          rowTextStyle={props.rowTextStyle}
        />
      </AnchoredFrame>
    </>
  );
}
