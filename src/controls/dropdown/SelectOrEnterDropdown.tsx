import { useState } from 'react';
import { Keyboard } from 'react-native';

import type { SingleChoiceProps } from './AnchoredDropdown';
import { ChoiceList } from './ChoiceList';
import { DropdownField } from './DropdownField';
import { isOutOfUse, isSameChoice, labelOf, matching } from './dropdown';
import { SearchPopup } from './SearchPopup';
import { useOpen } from './useOpen';
import { usePick } from './usePick';

interface SelectOrEnterDropdownProps<T> extends SingleChoiceProps<T> {
  /** The field of the options that is searched. */
  searchKey: keyof T;
  searchPlaceHolder?: string;
  /** The fields of a new entry that hold its text and its id, which is -1. */
  objectKeys: { keyName: keyof T; keyId: keyof T };
  /** Told the text of a new entry, after `onSelectItem`. */
  onChangeText?: (text: string) => void;
}

/** One choice from a popup with a search field, where what the list lacks can be typed. */
export function SelectOrEnterDropdown<T>(props: SelectOrEnterDropdownProps<T>) {
  const { options, selected, heading, defaultText, style, inputTextStyle, overlayStyle, ...rest } = props;
  const { keyName, keyId } = rest.objectKeys;
  const disabled = isOutOfUse(props);
  const [isOpen, setOpen] = useOpen(props);
  const [search, setSearch] = useState('');
  const [picked, pick] = usePick<T>((item, index) => {
    props.onSelectItem(item, index);
    if (item[keyId] === -1) rest.onChangeText?.(String(item[keyName]));
  });
  const current = picked ?? selected;

  const text = search.trim();
  const found = matching(options, rest.searchKey, text);
  const isListed = found.some((item) => String(item[rest.searchKey]).trim().toLowerCase() === text.toLowerCase());
  const isNew = text !== '' && !isListed;
  const offered = isNew ? [...found, { [keyName]: text, [keyId]: -1 } as T] : found;

  const open = () => {
    Keyboard.dismiss();
    setSearch('');
    setOpen(true);
  };
  return (
    <>
      <DropdownField
        {...{ heading, defaultText, disabled, style, inputTextStyle, isOpen }}
        value={labelOf(current, props)}
        noCaption={rest.noCaption}
        mandatory={rest.showManatory}
        fault={rest.fault}
        lines={0}
        onPress={open}
      />
      <SearchPopup
        visible={isOpen}
        onClose={() => setOpen(false)}
        label={heading || defaultText}
        placeholder={rest.searchPlaceHolder}
        search={search}
        onSearch={setSearch}
        onReturn={() => setOpen(false)}
        rows={options.length + 1}
        style={overlayStyle}
      >
        <ChoiceList
          {...rest}
          items={offered}
          isChosen={(item) => isSameChoice(item, current, props) && item[keyName] === (current as T)[keyName]}
          onPress={(item, index) => {
            setOpen(false);
            pick(item, index);
          }}
        />
      </SearchPopup>
    </>
  );
}
