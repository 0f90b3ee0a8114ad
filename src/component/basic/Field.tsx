import { useId, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  Platform,
  StyleSheet,
  View,
  type StyleProp,
  type TextInput as PlatformInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';
import { useAroundText } from '@/platform/cursor';

import { KeyboardDone } from './KeyboardDone';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { TextInput } from './TextInput';
import { useFault } from './useFault';

interface FieldProps extends Omit<TextInputProps, 'style' | 'placeholder' | 'onPress' | 'editable'> {
  /** Stands in the empty field, and as a caption above what is filled in. */
  label: string;
  /** For values that speak for themselves. */
  noCaption?: boolean;
  /** The label stands above the empty field too, where it is too long to stand in it. */
  keepsCaption?: boolean;
  /** A red star after the label. */
  mandatory?: boolean;
  value?: string;
  textStyle?: StyleProp<TextStyle>;
  /** How many lines a chosen value may take; 0 for all that it needs, as the label of an empty field. */
  lines?: number;
  /** Makes the field a button that shows its value, for what is chosen instead of typed. */
  onPress?: () => void;
  disabled?: boolean;
  fault?: Fault;
  /** Icons before and after the text. */
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PlatformInput>;
  fieldRef?: Ref<View>;
  /** Lies over the value, which the field then only shows: a browser's own input for dates. */
  children?: ReactNode;
}

/** The bordered field of every form: to type in or, with `onPress`, to choose in. With `multiline` it grows with its text. */
export function Field({
  label,
  noCaption,
  keepsCaption,
  mandatory,
  value = '',
  textStyle,
  lines = 1,
  onPress,
  disabled,
  fault,
  left,
  right,
  style,
  ref,
  fieldRef,
  children,
  ...input
}: FieldProps) {
  const [focused, setFocused] = useState(false);
  const field = useRef<View>(null);
  const typing = useRef<PlatformInput>(null);
  useImperativeHandle(fieldRef, () => field.current!);
  useImperativeHandle(ref, () => typing.current!);
  useFault(fault, field, typing);
  const aroundText = useAroundText(typing);

  const [wordsHeight, setWordsHeight] = useState(0);
  const frame = [
    styles.field,
    style,
    focused && styles.focused,
    disabled && styles.disabled,
    fault && styles.faulty,
    fault?.words && { marginBottom: wordsHeight + wordsGap },
  ];
  const invalid = fault && { 'aria-invalid': true };
  const isTyped = !onPress && !children;
  // A placeholder has one line and one colour only. But it goes when a browser fills in the field without a word.
  const isLabelled = isTyped && !value && !keepsCaption && !input.autoComplete;
  const captioned = !noCaption && (keepsCaption || value !== '');
  const text = [
    styles.text,
    captioned && styles.belowCaption,
    textStyle,
    !value && styles.empty,
    disabled && styles.disabledText,
  ];
  /** A text that was written elsewhere keeps its lines; Android would show a password. */
  const [hasLines, setHasLines] = useState(false);
  if (!hasLines && !input.secureTextEntry && String(value).includes('\n')) setHasLines(true);
  const multiline = input.multiline || hasLines;
  const bar = useId();
  const star = mandatory && <Text style={styles.star}>{'\u00a0*'}</Text>;
  const content = (
    <>
      {left}
      <View style={styles.middle}>
        {captioned && (
          <View aria-hidden style={styles.caption}>
            <Text numberOfLines={1} style={[styles.captionText, styles.cut]}>
              {label}
            </Text>
            {star && <Text style={styles.captionText}>{star}</Text>}
          </View>
        )}
        {isLabelled && (
          <View aria-hidden pointerEvents="none" style={styles.inPlaceholder}>
            <Text numberOfLines={2} style={text}>
              {label}
              {star}
            </Text>
          </View>
        )}
        {isTyped ? (
          <TextInput
            aria-label={label}
            placeholder={keepsCaption || isLabelled ? undefined : label}
            inputAccessoryViewID={multiline ? bar : undefined}
            {...input}
            {...invalid}
            multiline={multiline}
            ref={typing}
            value={value}
            editable={!disabled}
            aria-disabled={disabled}
            onFocus={(event) => {
              setFocused(true);
              input.onFocus?.(event);
            }}
            onBlur={(event) => {
              setFocused(false);
              input.onBlur?.(event);
            }}
            style={[text, multiline ? [styles.growing, captioned && styles.growingBelowCaption] : styles.typed]}
          />
        ) : (
          <Text
            aria-hidden={!!children}
            numberOfLines={value ? lines : 0}
            style={[text, captioned ? styles.chosen : styles.alone]}
          >
            {value || label}
            {!captioned && star}
          </Text>
        )}
        {children}
      </View>
      {right && <View style={styles.right}>{right}</View>}
      {multiline && <KeyboardDone nativeID={bar} />}
      {fault?.words && (
        <Text
          kind="caption"
          onLayout={({ nativeEvent }) => setWordsHeight(nativeEvent.layout.height)}
          style={styles.ownWords}
        >
          {fault.words}
        </Text>
      )}
    </>
  );

  if (onPress) {
    return (
      <Pressable
        {...invalid}
        ref={field}
        role="button"
        aria-label={[label, value, fault?.words].filter(Boolean).join(', ')}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [frame, pressed && styles.pressed]}
      >
        {content}
      </Pressable>
    );
  }
  return (
    <View
      ref={field}
      {...(children && {
        role: 'group',
        'aria-disabled': disabled,
        onFocus: () => setFocused(true),
        onBlur: () => setFocused(false),
      })}
      {...(isTyped && !disabled && aroundText)}
      style={frame}
    >
      {content}
    </View>
  );
}

/** Between the field and its own words. */
const wordsGap = 6;

const styles = StyleSheet.create({
  field: {
    minHeight: AppConstants.ScaledHeight[56],
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 7,
    backgroundColor: AppConstants.whiteColor,
  },
  focused: { borderColor: AppConstants.buttonColor, borderWidth: 1.5, paddingHorizontal: 13.5 },
  disabled: { backgroundColor: look.field, borderColor: AppConstants.borderColor },
  pressed: { backgroundColor: look.paleViolet },
  faulty: { borderColor: look.delete },
  middle: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  /** An icon alone stands 14 from the edge, and one to press has its whole place around it. */
  right: { minWidth: 44, marginLeft: -8, marginRight: -11, flexDirection: 'row', justifyContent: 'center' },
  caption: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingTop: 8,
    flexDirection: 'row',
    pointerEvents: Platform.OS === 'web' ? 'auto' : 'none', // a browser would put the cursor before the first letter
  },
  captionText: {
    fontSize: AppConstants.labelSize,
    lineHeight: AppConstants.ScaledPixel[16],
    color: look.secondaryText,
  },
  /** Where it is too long, but not its star. */
  cut: { flexShrink: 1 },
  text: {
    padding: 0,
    fontFamily: AppConstants.regularFont,
    fontSize: AppConstants.inputSize,
    color: AppConstants.headerColor,
  },
  belowCaption: { paddingTop: AppConstants.ScaledPixel[16] },
  chosen: { marginVertical: 8 },
  /** Two lines make the field no higher. */
  alone: { marginVertical: 5 },
  /** Where the placeholder would be. */
  inPlaceholder: { position: 'absolute', left: 0, right: 0 },
  /** As high as the field, so that a press anywhere begins to write. */
  typed: { flex: 1, textAlignVertical: 'center' },
  /** Up to five lines; then the text scrolls below the caption. */
  growing: {
    marginTop: 16,
    marginBottom: 15,
    paddingBottom: 1, // letters are a little higher than their line: browsers would show a scrollbar
    maxHeight: AppConstants.ScaledPixel[100] + 1,
    lineHeight: AppConstants.ScaledPixel[20],
    textAlignVertical: 'top',
  },
  growingBelowCaption: { paddingTop: 0, marginTop: 8 + AppConstants.ScaledPixel[16], marginBottom: 7 },
  star: { color: look.delete },
  empty: { color: look.secondaryText },
  disabledText: { color: AppConstants.lightGrayColor },
  ownWords: { position: 'absolute', top: '100%', left: 14, right: 14, marginTop: wordsGap, color: look.delete },
});
