import type { ComponentProps } from 'react';

import { ChoiceList } from './ChoiceList';
import type { Extractors } from './dropdown';

interface SelectAllListProps<T>
  extends Extractors<T>, Pick<ComponentProps<typeof ChoiceList>, 'rowStyle' | 'rowTextStyle'> {
  options: T[];
  /** Those that are in view, after a search. */
  listed: T[];
  chosen: T[];
  /** False leaves out the first row. */
  canSelectAll?: boolean;
  /** Told all choices after every tap. */
  onSelectItem: (items: T[]) => void;
  levelOf?: (item: T) => number;
  branchOf?: (item: T) => T[];
}

const all = Symbol('Select All');

/** Several choices, below a row that selects or clears them all. */
export function SelectAllList<T extends object>(props: SelectAllListProps<T>) {
  const { options, listed, chosen, canSelectAll = true, onSelectItem } = props;
  const places = new Map(options.map((option, index) => [option, index]));
  const keyOf = (item: T) => String(props.rowKeyExtractor(item, places.get(item) ?? -1));
  const isAmong = (items: T[]) => {
    const keys = new Set(items.map(keyOf));
    return (item: T) => keys.has(keyOf(item));
  };
  const isChosen = isAmong(chosen);
  const add = (items: T[]) => onSelectItem([...chosen, ...items.filter((item) => !isChosen(item))]);
  const remove = (items: T[]) => {
    const isRemoved = isAmong(items);
    onSelectItem(chosen.filter((item) => !isRemoved(item)));
  };

  // After a search the first row goes for what is found; in a tree, for all of it.
  const isNarrowed = !props.branchOf && listed.length < options.length;
  const hasAll = isNarrowed ? listed.length > 0 && listed.every(isChosen) : chosen.length === options.length;
  const toggleAll = () => {
    if (!isNarrowed) onSelectItem(hasAll ? [] : options);
    else if (hasAll) remove(listed);
    else add(listed);
  };
  const toggle = (option: T) => {
    const branch = props.branchOf?.(option).filter((item) => listed.includes(item)) ?? [option];
    if (isChosen(option)) remove(branch);
    else add(branch);
  };
  return (
    <ChoiceList<T | typeof all>
      multiple
      lines={2}
      items={canSelectAll ? [all, ...listed] : listed}
      rowKeyExtractor={(item, index) => (item === all ? 'row_0' : props.rowKeyExtractor(item, index))}
      rowValueExtractor={(item, index) =>
        item === all ? (hasAll ? 'Unselect All' : 'Select All') : props.rowValueExtractor(item, index)
      }
      isChosen={(item) => (item === all ? hasAll : isChosen(item))}
      onPress={(item) => (item === all ? toggleAll() : toggle(item))}
      levelOf={props.levelOf && ((item) => (item === all ? 0 : props.levelOf!(item)))}
      rowStyle={props.rowStyle}
      rowTextStyle={props.rowTextStyle}
    />
  );
}
