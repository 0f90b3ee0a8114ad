import { useContext, useImperativeHandle, type Ref } from 'react';

import { PageShown } from '@/core/PageShown';

import type { SingleChoiceProps } from './AnchoredDropdown';
import { ChoiceList } from './ChoiceList';
import { DropdownField } from './DropdownField';
import { isOutOfUse, isSameChoice, labelOf, matching } from './dropdown';
import { SearchPopup } from './SearchPopup';
import { useOpen } from './useOpen';
import { usePick } from './usePick';
import { useSearch } from './useSearch';

export interface SearchableDropdownHandle {
  /** Picks the one option that the spoken text fits, or shows the several. */
  filterOptions: () => void;
}

interface SearchableDropdownProps<T> extends SingleChoiceProps<T> {
  /** The field of the options that is searched. */
  searchKey: keyof T;
  searchPlaceHolder?: string;
  /** What the user said; the screen clears it when a value is chosen. */
  searchValue?: string;
  /** True while there is a spoken text. */
  isVoiceCommand?: boolean;
  ref?: Ref<SearchableDropdownHandle>;
}

/** One choice from a popup with a search field. */
export function SearchableDropdown<T>(props: SearchableDropdownProps<T>) {
  const { options, selected, heading, defaultText, style, inputTextStyle, overlayStyle, ...rest } = props;
  const disabled = isOutOfUse(props);
  const isInView = useContext(PageShown);
  const [isOpen, setOpen] = useOpen(props);
  const search = useSearch(options, rest.searchKey);
  const [picked, pick] = usePick(props.onSelectItem);
  const current = picked ?? selected;

  const choose = (item: T, index: number) => {
    setOpen(false);
    pick(item, index);
  };
  const open = (text: string) => {
    search.show(text);
    setOpen(true);
  };

  useImperativeHandle(rest.ref, () => ({
    filterOptions() {
      const spoken = rest.searchValue ?? '';
      if (!rest.isVoiceCommand || disabled) return;
      const fitting = matching(options, rest.searchKey, spoken);
      if (fitting.length === 1) choose(fitting[0], 0);
      else if (fitting.length && isInView) open(spoken);
    },
  }));

  return (
    <>
      <DropdownField
        {...{ heading, defaultText, disabled, style, inputTextStyle, isOpen }}
        value={labelOf(current, props)}
        mandatory={rest.showManatory}
        fault={rest.fault}
        lines={0}
        onPress={() => open('')}
      />
      <SearchPopup
        visible={isOpen}
        onClose={() => setOpen(false)}
        label={heading || defaultText}
        placeholder={rest.searchPlaceHolder}
        search={search.text}
        onSearch={search.find}
        rows={options.length}
        style={overlayStyle}
      >
        <ChoiceList
          {...rest}
          items={search.listed}
          isChosen={(item) => isSameChoice(item, current, props)}
          onPress={choose}
        />
      </SearchPopup>
    </>
  );
}
