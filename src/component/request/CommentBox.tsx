import { useId, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type TextInput as PlatformInput, type TextInputProps } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';

import { KeyboardDone } from '../basic/KeyboardDone';
import { Text } from '../basic/Text';
import { TextInput } from '../basic/TextInput';
import { useFault } from '../basic/useFault';

interface CommentBoxProps extends TextInputProps {
  /** A caption within the box, above what is typed. */
  label?: string;
  /** A red star after the label. */
  mandatory?: boolean;
  fault?: Fault;
  ref?: Ref<PlatformInput>;
}

/** For texts of several lines; it grows with them. What is typed stays as it is, unless corrections are asked for. */
export function CommentBox(props: CommentBoxProps) {
  const { label, mandatory, placeholder = 'Comment', style, fault, ref, ...input } = props;
  const [focused, setFocused] = useState(false);
  const [labelHeight, setLabelHeight] = useState(0);
  const box = useRef<PlatformInput>(null);
  useImperativeHandle(ref, () => box.current!);
  useFault(fault, box);
  const bar = useId();
  const typing = (
    <>
      <TextInput
        aria-label={label ?? placeholder}
        placeholder={placeholder}
        multiline
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        inputAccessoryViewID={bar}
        {...input}
        ref={box}
        onFocus={(event) => {
          setFocused(true);
          input.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          input.onBlur?.(event);
        }}
        style={[
          styles.box,
          !!label && { paddingTop: Math.max(belowLabel, labelHeight + 3) },
          focused && styles.focused,
          style,
          fault && styles.faulty,
        ]}
      />
      {!input.submitBehavior && <KeyboardDone nativeID={bar} />}
    </>
  );
  if (!label) return typing;
  return (
    <View>
      {typing}
      <Text
        kind="caption"
        aria-hidden
        onLayout={({ nativeEvent }) => setLabelHeight(nativeEvent.layout.height)}
        style={styles.label}
      >
        {label}
        {mandatory && <Text style={styles.star}>{'\u00a0*'}</Text>}
      </Text>
    </View>
  );
}

/** Where the text begins; a label that takes more than one line moves it down. */
const belowLabel = 9 + AppConstants.ScaledPixel[18];

const styles = StyleSheet.create({
  box: {
    minHeight: AppConstants.ScaledHeight[56],
    padding: 10.5,
    borderRadius: 7,
    borderWidth: 1.5,
    borderColor: look.field,
    backgroundColor: look.field,
    fontFamily: AppConstants.regularFont,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[20],
    color: AppConstants.headerColor,
    textAlignVertical: 'top',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  /** A text that is longer than the box scrolls away behind it. */
  label: {
    pointerEvents: 'none',
    position: 'absolute',
    top: 2,
    left: 4,
    right: 4,
    paddingTop: 8,
    paddingHorizontal: 8,
    backgroundColor: look.field,
  },
  star: { color: look.delete },
  focused: { borderColor: AppConstants.buttonColor },
  faulty: { borderColor: look.delete },
});
