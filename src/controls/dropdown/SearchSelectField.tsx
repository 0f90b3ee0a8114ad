import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ChipList } from '@/component/basic/ChipList';
import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { sameId } from '@/core/sameId';
import type { Fault } from '@/core/useForm';

import { isOutOfUse } from './dropdown';
import { SearchSelectPopup } from './SearchSelectPopup';
import { useOpen } from './useOpen';

interface Common<T> {
  label: string;
  /** Stands in the field while nothing is picked. */
  placeholder?: string;
  options: T[];
  /** Loads them again, for as long as that has failed: `team.failure && team.reload`. */
  onPressEmpty?: (() => void) | null;
  /** The field that tells the options apart. */
  uniqueKey: keyof T;
  /** The field that is searched, and shown unless there is a `valueExtractor`. */
  searchKey: keyof T;
  valueExtractor?: (item: T) => string;
  /** Whether the e-mail address of somebody outside the list can be typed. */
  canAddNewItem?: boolean;
  mandatory?: boolean;
  disabled?: boolean;
  fault?: Fault;
  style?: StyleProp<ViewStyle>;
}

interface One<T> extends Common<T> {
  several?: false;
  value: T | null | undefined;
  /** Told null when the pick is removed, which `canRemove` allows. */
  onChange: (item: T | null) => void;
  canRemove?: boolean;
}

interface Several<T> extends Common<T> {
  several: true;
  value: T[];
  onChange: (items: T[]) => void;
  /** Stands below the picks, as "Add More Participant". */
  addTitle?: string;
}

/** Picks from a long list with a search, such as the firm's people: one, or several, which it shows as chips. */
export function SearchSelectField<T extends object>(props: One<T> | Several<T>) {
  const { label, options, uniqueKey, searchKey, canAddNewItem, fault, style } = props;
  const [isOpen, setOpen] = useOpen(props);
  const picks = props.several ? props.value : props.value ? [props.value] : [];
  const disabled = isOutOfUse(props);

  const keyOf = (item: T) => item[uniqueKey] as string | number;
  const textOf = props.valueExtractor ?? ((item: T) => String(item[searchKey] ?? ''));
  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
  };
  const pick = (item: T) => {
    if (props.several && picks.some((one) => sameId(keyOf(one), keyOf(item)))) return;
    setOpen(false);
    if (props.several) props.onChange([...picks, item]);
    else props.onChange(item);
  };

  const hasChips = !!props.several && picks.length > 0;
  const canRemove = !props.several && props.canRemove && !props.disabled && picks.length > 0;
  return (
    <>
      <View style={style}>
        {/* It stays the same with a pick: the popup gives the focus back to it. */}
        <Field
          {...{ disabled, fault }}
          label={(hasChips && props.addTitle) || label}
          mandatory={props.mandatory}
          value={hasChips ? '' : picks.length ? textOf(picks[0]) : props.placeholder}
          textStyle={hasChips ? styles.unseen : !picks.length && styles.placeholder}
          lines={0}
          onPress={open}
          right={
            !hasChips &&
            !canRemove && (
              <Icon
                name="search"
                size={AppConstants.ScaledPixel[22]}
                color={disabled ? AppConstants.lightGrayColor : look.secondaryText}
              />
            )
          }
          style={hasChips ? styles.ground : canRemove && styles.besideCross}
        />
        {props.several && hasChips && (
          <View style={styles.content}>
            <ChipList
              heading={label}
              mandatory={props.mandatory}
              items={picks}
              keyExtractor={keyOf}
              valueExtractor={textOf}
              canRemove={!props.disabled}
              onRemoveClicked={(_item, index) => props.onChange(picks.filter((_one, i) => i !== index))}
            />
            {!!props.addTitle && !disabled && (
              <View aria-hidden style={styles.add}>
                <Icon name="plus-circle" size={AppConstants.ScaledPixel[22]} color={AppConstants.buttonColor} />
                <Text kind="small" style={styles.addTitle}>
                  {props.addTitle}
                </Text>
              </View>
            )}
          </View>
        )}
        {canRemove && (
          <IconButton
            icon="times"
            label={`Remove ${textOf(picks[0])}`}
            size={AppConstants.ScaledPixel[20]}
            color={look.secondaryText}
            onPress={() => !props.several && props.onChange(null)}
            style={styles.cross}
          />
        )}
      </View>
      <SearchSelectPopup
        visible={isOpen}
        options={options}
        selected={picks}
        searchKey={searchKey}
        uniqueKey={uniqueKey}
        keyExtractor={keyOf}
        valueExtractor={textOf}
        canAddNewItem={canAddNewItem}
        rowClicked={pick}
        cancelClicked={() => setOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  placeholder: { color: look.secondaryText },
  besideCross: { paddingRight: AppConstants.ScaledWidth[44] },
  cross: { position: 'absolute', top: 0, bottom: 0, right: 3, height: 'auto' },
  /** Below the chips, which can't be inside of a button. */
  ground: StyleSheet.absoluteFill,
  unseen: { display: 'none' },
  content: { pointerEvents: 'box-none', paddingHorizontal: 15, paddingTop: 9, paddingBottom: 13, gap: 8 },
  add: { pointerEvents: 'none', minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 10 },
  addTitle: { flexShrink: 1, fontFamily: AppConstants.mediumFont, color: AppConstants.buttonColor },
});
