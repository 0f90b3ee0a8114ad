import { useRef, useState, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ChipList } from '@/component/basic/ChipList';
import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { useFault } from '@/component/basic/useFault';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { sameId } from '@/core/sameId';
import type { Fault } from '@/core/useForm';

import { isOutOfUse } from './dropdown';
import { SearchSelectPopup } from './SearchSelectPopup';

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
  const { label, options, onPressEmpty, uniqueKey, searchKey, canAddNewItem, fault, style } = props;
  const [isOpen, setOpen] = useState(false);
  const picks = props.several ? props.value : props.value ? [props.value] : [];
  const disabled = isOutOfUse(props);

  const keyOf = (item: T) => item[uniqueKey] as string | number;
  const textOf = props.valueExtractor ?? ((item: T) => String(item[searchKey] ?? ''));
  const open = () => {
    Keyboard.dismiss();
    if (options.length) setOpen(true);
    else onPressEmpty?.();
  };
  const pick = (item: T) => {
    if (props.several && picks.some((one) => sameId(keyOf(one), keyOf(item)))) return;
    setOpen(false);
    if (props.several) props.onChange([...picks, item]);
    else props.onChange(item);
  };

  const canRemove = !props.several && props.canRemove && !props.disabled && picks.length > 0;
  const field = (
    <Field
      {...{ label, disabled, fault }}
      mandatory={props.mandatory}
      value={picks.length ? picks.map(textOf).join() : props.placeholder}
      textStyle={!picks.length && styles.placeholder}
      lines={0}
      onPress={open}
      right={
        !canRemove && (
          <Icon
            name="search"
            size={AppConstants.ScaledPixel[22]}
            color={disabled ? AppConstants.lightGrayColor : look.secondaryText}
          />
        )
      }
      style={canRemove ? styles.besideCross : style}
    />
  );

  return (
    <>
      {props.several && picks.length > 0 ? (
        <ChipFrame {...{ label, disabled, fault, style }} title={props.addTitle} onPress={open}>
          <ChipList
            heading={label}
            mandatory={props.mandatory}
            items={picks}
            keyExtractor={keyOf}
            valueExtractor={textOf}
            canRemove={!props.disabled}
            onRemoveClicked={(_item, index) => props.onChange(picks.filter((_one, i) => i !== index))}
          />
        </ChipFrame>
      ) : canRemove ? (
        <View style={style}>
          {field}
          <IconButton
            icon="times"
            label={`Remove ${textOf(picks[0])}`}
            size={AppConstants.ScaledPixel[20]}
            color={look.secondaryText}
            onPress={() => !props.several && props.onChange(null)}
            style={styles.cross}
          />
        </View>
      ) : (
        field
      )}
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

interface ChipFrameProps {
  label: string;
  title?: string;
  disabled?: boolean;
  fault?: Fault;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A field that grows with its chips. A press beside them, which can't be inside of a button, opens the list. */
function ChipFrame({ label, title, disabled, fault, onPress, style, children }: ChipFrameProps) {
  const frame = useRef<View>(null);
  useFault(fault, frame);
  return (
    <View style={[styles.frame, disabled && styles.disabled, fault && styles.faulty, style]}>
      <Pressable
        ref={frame}
        role="button"
        aria-label={title ?? label}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [styles.ground, pressed && styles.pressed]}
      />
      <View style={styles.content}>
        {children}
        {!!title && !disabled && (
          <View aria-hidden style={styles.add}>
            <Icon name="plus-circle" size={AppConstants.ScaledPixel[22]} color={AppConstants.buttonColor} />
            <Text kind="small" style={styles.addTitle}>
              {title}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { color: look.secondaryText },
  besideCross: { paddingRight: AppConstants.ScaledWidth[44] },
  cross: { position: 'absolute', top: 0, bottom: 0, right: 3, height: 'auto' },
  frame: {
    minHeight: AppConstants.ScaledHeight[56],
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
  disabled: { backgroundColor: look.field },
  faulty: { borderColor: look.delete },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 6 },
  pressed: { backgroundColor: look.paleViolet },
  content: { pointerEvents: 'box-none', paddingHorizontal: 14, paddingTop: 8, paddingBottom: 12, gap: 8 },
  add: { pointerEvents: 'none', minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 10 },
  addTitle: { flexShrink: 1, fontFamily: AppConstants.mediumFont, color: AppConstants.buttonColor },
});
