import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/component/basic/Button';
import { PopupFrame } from '@/component/overlay/PopupFrame';

import { ChoiceList } from './ChoiceList';

interface MultiSelectPopupProps<T> {
  /** The popup never closes itself: the screen does, in both callbacks. */
  popupVisible: boolean;
  options: T[];
  /** What is ticked when the popup opens. */
  selected: T[];
  /** A row's text, which also tells it from the others. */
  itemKeyExtractor: (item: T) => string;
  /** Told the ticked ones, in their order. */
  doneClicked: (items: T[]) => void;
  cancelClicked: () => void;
  /** What a screen reader says. */
  label?: string;
}

/** Several choices from a list; they count only after "Done". */
export function MultiSelectPopup<T>(props: MultiSelectPopupProps<T>) {
  const { popupVisible, options, selected, itemKeyExtractor: keyOf, doneClicked, cancelClicked, label } = props;
  const [wasVisible, setWasVisible] = useState(false);
  const [ticked, setTicked] = useState<string[]>([]);

  if (popupVisible !== wasVisible) {
    setWasVisible(popupVisible);
    if (popupVisible) setTicked(selected.map(keyOf));
  }
  const isTicked = (item: T) => ticked.includes(keyOf(item));
  const toggle = (item: T) =>
    setTicked(isTicked(item) ? ticked.filter((key) => key !== keyOf(item)) : [...ticked, keyOf(item)]);

  return (
    <PopupFrame visible={popupVisible} onClose={cancelClicked} label={label} cornerClose style={styles.popup}>
      <ChoiceList
        multiple
        items={options}
        rowKeyExtractor={keyOf}
        rowValueExtractor={keyOf}
        isChosen={isTicked}
        onPress={toggle}
      />
      <Button button_title="Done" onPress={() => doneClicked(options.filter(isTicked))} buttonStyle={styles.button} />
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  popup: { maxHeight: '40%' },
  button: { marginTop: 8, marginHorizontal: 16, marginBottom: 16 },
});
