import type { ComponentProps } from 'react';

import { ChoiceList } from './ChoiceList';
import { isSameChoice, type Extractors } from './dropdown';

interface SelectAllListProps<T>
  extends Extractors<T>, Pick<ComponentProps<typeof ChoiceList>, 'rowStyle' | 'rowTextStyle'> {
  options: T[];
  /** Those that are in view, after a search. */
  listed: T[];
  chosen: T[];
  /** False leaves out the first row, which goes for those out of view, too. */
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
  const hasAll = chosen.length === options.length;
  const isIn = (items: T[], item: T) => items.some((other) => isSameChoice(other, item, props));
  const toggle = (option: T) => {
    const branch = props.branchOf?.(option).filter((item) => listed.includes(item)) ?? [option];
    if (isIn(chosen, option)) onSelectItem(chosen.filter((item) => !isIn(branch, item)));
    else onSelectItem([...chosen, ...branch.filter((item) => !isIn(chosen, item)).map((item) => ({ ...item }))]);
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
      isChosen={(item) => (item === all ? hasAll : isIn(chosen, item))}
      onPress={(item) => (item === all ? onSelectItem(hasAll ? [] : options) : toggle(item))}
      levelOf={props.levelOf && ((item) => (item === all ? 0 : props.levelOf!(item)))}
      rowStyle={props.rowStyle}
      rowTextStyle={props.rowTextStyle}
    />
  );
}
