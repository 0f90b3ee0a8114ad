import { useRef, useState } from 'react';
import { Keyboard, type StyleProp, type TextStyle, type View, type ViewStyle } from 'react-native';

import { AnchoredFrame } from './AnchoredFrame';
import { ChoiceList } from './ChoiceList';
import { DropdownField } from './DropdownField';
import { isSameChoice, labelOf, type DropdownLook, type Extractors } from './dropdown';
import { usePick } from './usePick';

export interface SingleChoiceProps<T> extends Extractors<T>, DropdownLook {
  /** With none, the field does not open. */
  options: T[];
  /** An empty record stands for no choice. */
  selected?: T | object | null;
  /** Told the pick, and its position in the list shown, once the popup has closed. */
  onSelectItem: (item: T, index: number) => void;
  /** Stands in the field while nothing is chosen. */
  defaultText?: string;
  /** The caption above what is chosen, when it differs from `defaultText`. */
  heading?: string;
  /** A red star after the label. */
  showManatory?: boolean;
  disabled?: boolean;
  selectedRowStyle?: StyleProp<ViewStyle>;
  selectedRowTextStyle?: StyleProp<TextStyle>;
}

/** One choice from a list that opens right under the field. */
export function AnchoredDropdown<T>(props: SingleChoiceProps<T>) {
  const { options, selected, heading, defaultText, disabled, style, inputTextStyle, overlayStyle, ...rows } = props;
  const field = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [, pick] = usePick(props.onSelectItem);

  const open = () => {
    Keyboard.dismiss();
    setOpen(options.length > 0);
  };

  return (
    <>
      <DropdownField
        {...{ heading, defaultText, disabled, style, inputTextStyle, isOpen }}
        value={labelOf(selected, props)}
        mandatory={props.showManatory}
        fieldRef={field}
        onPress={open}
      />
      <AnchoredFrame
        field={field}
        visible={isOpen}
        onClose={() => setOpen(false)}
        label={heading || defaultText}
        rows={options.length}
        rowStyle={props.rowStyle}
        style={overlayStyle}
      >
        <ChoiceList
          {...rows}
          lines={2}
          items={options}
          isChosen={(item) => isSameChoice(item, selected, props)}
          onPress={(item, index) => {
            setOpen(false);
            pick(item, index);
          }}
        />
      </AnchoredFrame>
    </>
  );
}
