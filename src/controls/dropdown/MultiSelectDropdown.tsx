import { Keyboard } from 'react-native';

import type { Fault } from '@/core/useForm';

import { DropdownField } from './DropdownField';
import { isOutOfUse, summary, type DropdownLook, type Extractors } from './dropdown';
import { SearchPopup } from './SearchPopup';
import { SelectAllList } from './SelectAllList';
import { useOpen } from './useOpen';
import { useSearch } from './useSearch';

interface MultiSelectDropdownProps<T> extends Extractors<T>, DropdownLook {
  options: T[];
  /** Loads them again, for as long as that has failed. */
  onPressEmpty?: (() => void) | null;
  selectedItems: T[];
  /** Told all choices after every tap; the screen passes them back. */
  onSelectItem: (items: T[]) => void;
  heading?: string;
  /** Stands in the field while nothing is chosen. */
  defaultText?: string;
  /** The field of the options that is searched. */
  searchKey: keyof T;
  searchPlaceHolder?: string;
  disabled?: boolean;
  fault?: Fault;
}

/** Several choices from a popup with a search field; each counts at once. */
export function MultiSelectDropdown<T extends object>(props: MultiSelectDropdownProps<T>) {
  const { options, selectedItems: chosen, heading, defaultText, fault, style, inputTextStyle } = props;
  const [isOpen, setOpen] = useOpen(props);
  const search = useSearch(options, props.searchKey);
  return (
    <>
      <DropdownField
        {...{ heading, defaultText, fault, style, inputTextStyle, isOpen }}
        value={summary(chosen.length, options.length)}
        disabled={isOutOfUse(props)}
        onPress={() => {
          Keyboard.dismiss();
          setOpen(true);
        }}
      />
      <SearchPopup
        visible={isOpen}
        onClose={() => setOpen(false)}
        label={heading || defaultText}
        placeholder={props.searchPlaceHolder}
        search={search.text}
        onSearch={search.find}
        rows={options.length + 1}
        style={props.overlayStyle}
      >
        <SelectAllList
          {...props}
          listed={search.listed}
          chosen={chosen}
          canSelectAll={search.listed.length === options.length}
        />
      </SearchPopup>
    </>
  );
}
