import { useState } from 'react';

import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';

import { ChoiceList } from './ChoiceList';
import { matching } from './dropdown';
import { isEmailAddress } from '../emailAddress';
import { SearchPopup } from './SearchPopup';

interface SearchSelectPopupProps<T> {
  /** The popup never closes itself: the screen does, whatever was pressed. */
  visible: boolean;
  /** These two are taken when the popup opens. */
  options: T[];
  selected?: T[] | null;
  /** The field that is searched. */
  searchKey: keyof T;
  /** The field that tells which rows are selected. */
  uniqueKey: keyof T;
  keyExtractor: (item: T, index: number) => string | number;
  valueExtractor: (item: T, index: number) => string;
  rowClicked: (item: T, index: number) => void;
  cancelClicked: () => void;
  /** Whether the e-mail address of somebody outside the list can be typed. */
  canAddNewItem?: boolean;
}

/** Somebody outside the list. */
interface OutsideAddress {
  name: string;
  FullName: string;
  EmailAddress: string;
  EmployeeId: number;
}

/** Below the ids of the firm's own people. */
let lastOutsider = 0;
const nextOutsider = () => --lastOutsider;

function outsideAddress(text: string): OutsideAddress {
  const name = text.split('@')[0] || 'Unknown';
  return { name, FullName: name, EmailAddress: text, EmployeeId: 0 };
}

/** Picks from a long list, such as the firm's people. */
export function SearchSelectPopup<T>(props: SearchSelectPopupProps<T>) {
  const { visible, options, selected, searchKey, uniqueKey, keyExtractor, valueExtractor, canAddNewItem } = props;
  const [opened, setOpened] = useState({ visible: false, options, selected });
  const [search, setSearch] = useState('');
  const [isRefused, setRefused] = useState(false);

  const type = (text: string) => {
    setSearch(text);
    setRefused(false);
  };
  if (visible !== opened.visible) {
    setOpened(visible ? { visible, options, selected } : { ...opened, visible });
    if (visible) type('');
  }

  const text = search.trim(); // phones add a blank to an address
  const found = matching(opened.options, searchKey, text);
  const isOutside = !!canAddNewItem && text !== '' && !found.length;

  const pick = (item: T, index: number) => {
    if (!isOutside) props.rowClicked(item, index);
    else if (isEmailAddress(text)) props.rowClicked({ ...item, EmployeeId: nextOutsider() }, index);
    else setRefused(true);
  };

  return (
    <SearchPopup
      visible={visible}
      onClose={props.cancelClicked}
      label="Choose"
      search={search}
      onSearch={type}
      rows={Math.max(opened.options.length, 2)}
      warning={isRefused ? 'Enter valid email address' : undefined}
    >
      <ChoiceList
        items={isOutside ? [outsideAddress(text) as T] : found}
        rowKeyExtractor={keyExtractor}
        rowValueExtractor={valueExtractor}
        isChosen={(item) => !!opened.selected?.some((one) => sameId(one[uniqueKey] as Id, item[uniqueKey] as Id))}
        onPress={pick}
      />
    </SearchPopup>
  );
}
