import { useRef } from 'react';
import { Keyboard, type StyleProp, type TextStyle, type View, type ViewStyle } from 'react-native';

import type { Fault } from '@/core/useForm';

import { AnchoredFrame } from './AnchoredFrame';
import { ChoiceList } from './ChoiceList';
import { DropdownField } from './DropdownField';
import { isOutOfUse, isSameChoice, labelOf, type DropdownLook, type Extractors } from './dropdown';
import { useOpen } from './useOpen';
import { usePick } from './usePick';

export interface SingleChoiceProps<T> extends Extractors<T>, DropdownLook {
  /** With none, the field is disabled, or a press on it does `onPressEmpty`. */
  options: T[];
  /** Loads them again, for as long as that has failed. */
  onPressEmpty?: (() => void) | null;
  /** An empty record stands for no choice. */
  selected?: T | object | null;
  /** Told the pick, and its position in the list shown, once the popup has closed. */
  onSelectItem: (item: T, index: number) => void;
  /** Stands in the field while nothing is chosen. */
  defaultText?: string;
  /** The caption above what is chosen, when it differs from `defaultText`. */
  heading?: string;
  /** For choices that speak for themselves. */
  noCaption?: boolean;
  /** A red star after the label. */
  showManatory?: boolean;
  disabled?: boolean;
  fault?: Fault;
  selectedRowStyle?: StyleProp<ViewStyle>;
  selectedRowTextStyle?: StyleProp<TextStyle>;
}

/** One choice from a list that opens right under the field. */
export function AnchoredDropdown<T>(props: SingleChoiceProps<T>) {
  const { options, selected, heading, defaultText, style, inputTextStyle, overlayStyle, ...rows } = props;
  const disabled = isOutOfUse(props);
  const field = useRef<View>(null);
  const [isOpen, setOpen] = useOpen(props);
  const [, pick] = usePick(props.onSelectItem);

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
  };

  return (
    <>
      <DropdownField
        {...{ heading, defaultText, disabled, style, inputTextStyle, isOpen }}
        value={labelOf(selected, props)}
        noCaption={props.noCaption}
        mandatory={props.showManatory}
        fault={props.fault}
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
