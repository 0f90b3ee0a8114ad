import { useRef, useState } from 'react';
import { Keyboard, type View } from 'react-native';

import { SearchBar } from '@/component/list/SearchBar';
import { contains } from '@/core/findRows';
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

const all = Symbol('Select All');

/** Several choices from a list whose first row selects or clears them all. */
export function SelectAllDropdown<T extends object>(props: SelectAllDropdownProps<T>) {
  const { options, defaultText, fault, style, inputTextStyle, overlayStyle, onSelectItem } = props;
  const disabled = isOutOfUse(props);
  const chosen = props.selectedItems ?? [];
  const hasAll = chosen.length === options.length;
  const field = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [wanted, setWanted] = useState('');
  const listed = wanted
    ? options.filter((item, index) => contains(props.rowValueExtractor(item, index), wanted.toLowerCase()))
    : options;

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
  };
  const toggle = (option: T) => {
    const isIn = (items: T[], item: T) => items.some((other) => isSameChoice(other, item, props));
    const branch = props.branchOf?.(option).filter((item) => listed.includes(item)) ?? [option];
    if (isIn(chosen, option)) onSelectItem(chosen.filter((item) => !isIn(branch, item)));
    else onSelectItem([...chosen, ...branch.filter((item) => !isIn(chosen, item)).map((item) => ({ ...item }))]);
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
          <SearchBar placeholder={defaultText} value={wanted} onChangeText={setWanted} buttons={null} />
        )}
        <ChoiceList<T | typeof all>
          multiple
          lines={2}
          items={[all, ...listed]}
          rowKeyExtractor={(item, index) => (item === all ? 'row_0' : props.rowKeyExtractor(item, index))}
          rowValueExtractor={(item, index) =>
            item === all ? (hasAll ? 'Unselect All' : 'Select All') : props.rowValueExtractor(item, index)
          }
          isChosen={(item) => (item === all ? hasAll : chosen.some((other) => isSameChoice(other, item, props)))}
          onPress={(item) => (item === all ? onSelectItem(hasAll ? [] : options) : toggle(item))}
          levelOf={wanted ? undefined : (item) => (item === all ? 0 : (props.levelOf?.(item) ?? 0))}
          rowStyle={props.rowStyle}
          rowTextStyle={props.rowTextStyle}
        />
      </AnchoredFrame>
    </>
  );
}
