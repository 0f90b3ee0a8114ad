import { useRef, useState } from 'react';
import { Keyboard, type View } from 'react-native';

import { SearchBar } from '@/component/list/SearchBar';
import { contains, searched } from '@/core/text/findRows';
import type { Fault } from '@/core/useForm';
import { useLater } from '@/core/useLater';

import { AnchoredFrame } from './AnchoredFrame';
import { DropdownField } from './DropdownField';
import { isOutOfUse, summary, type DropdownLook, type Extractors } from './dropdown';
import { SelectAllList } from './SelectAllList';

interface SelectAllDropdownProps<T> extends Extractors<T>, DropdownLook {
  options: T[];
  selectedItems?: T[] | null;
  /** Told all choices after every tap; the screen passes them back. */
  onSelectItem: (items: T[]) => void;
  defaultText?: string;
  /** What the closed field reads. */
  summaryOf?: (chosen: T[]) => string;
  /** A field above the rows to find some of them. */
  canSearch?: boolean;
  /** For a tree: how deep a row lies in it. */
  levelOf?: (item: T) => number;
  /** For a tree: what is selected and cleared with a row, itself included. */
  branchOf?: (item: T) => T[];
  /** A red star after the label. */
  mandatory?: boolean;
  disabled?: boolean;
  fault?: Fault;
}

/** Several choices from a list whose first row selects or clears them all. */
export function SelectAllDropdown<T extends object>(props: SelectAllDropdownProps<T>) {
  const { options, defaultText, fault, style, inputTextStyle, overlayStyle } = props;
  const disabled = isOutOfUse(props);
  const chosen = props.selectedItems ?? [];
  const field = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const wanted = useLater(typed, 300);
  const listed = wanted
    ? options.filter((item, index) => contains(props.rowValueExtractor(item, index), searched(wanted)))
    : options;

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
  };
  return (
    <>
      <DropdownField
        {...{ defaultText, mandatory: props.mandatory, disabled, fault, style, inputTextStyle, isOpen }}
        value={props.summaryOf ? props.summaryOf(chosen) : summary(chosen.length, options.length)}
        fieldRef={field}
        onPress={open}
      />
      <AnchoredFrame
        field={field}
        visible={isOpen}
        onClose={() => setOpen(false)}
        label={defaultText}
        rows={options.length + (props.canSearch ? 2 : 1)}
        rowStyle={props.rowStyle}
        style={overlayStyle}
      >
        {props.canSearch && (
          <SearchBar placeholder={defaultText} value={typed} onChangeText={setTyped} buttons={null} />
        )}
        <SelectAllList {...props} listed={listed} chosen={chosen} levelOf={wanted ? undefined : props.levelOf} />
      </AnchoredFrame>
    </>
  );
}
