import { useEffect, useRef, useState, type ComponentProps } from 'react';
import type { TextInput } from 'react-native';

import { Field } from '@/component/basic/Field';
import { IconButton } from '@/component/basic/IconButton';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

type FieldProps = ComponentProps<typeof Field>;

export interface FloatingLabelInputProps extends Pick<
  FieldProps,
  'maxLength' | 'secureTextEntry' | 'autoCapitalize' | 'onSubmitEditing' | 'fault' | 'style'
> {
  /** Handed back with every report, so that one function can serve many fields. */
  id: string;
  inputText: string | number | null | undefined;
  labelText: string;
  showMandatory?: boolean;
  onChangeText: (id: string, text: string) => void;
  handleFocusChange?: (gained: true, id: string) => void;
  /** Told when somebody has finished writing. */
  handleBlurChange?: (id: string, field: TextInput) => void;
  getInputRefer?: (field: TextInput | null) => void;
  editable?: boolean;
  /** A cross to empty the field with, while one writes in it. */
  renderClearBtn?: boolean;
  /** Whether the field takes the cursor for a moment when it is first shown, so that its owner is told. */
  triggerBlur?: boolean;
}

type SingleLineProps = FloatingLabelInputProps & Pick<FieldProps, 'keyboardType' | 'returnKeyType' | 'multiline'>;

/** A text whose label stands in the empty field, and above the text or the cursor. */
export function FloatingLabelSingleLineInput(props: SingleLineProps) {
  const { id, inputText, labelText, showMandatory, onChangeText, handleFocusChange, handleBlurChange } = props;
  const { getInputRefer, editable = true, renderClearBtn, triggerBlur, ...field } = props;
  const text = String(inputText ?? '');
  const [isFocused, setFocused] = useState(false);
  const input = useRef<TextInput>(null);
  useEffect(() => {
    if (!triggerBlur) return;
    input.current?.focus();
    input.current?.blur();
  }, [triggerBlur]);

  return (
    <Field
      returnKeyType="done"
      autoCapitalize="none"
      autoCorrect={false}
      spellCheck={false}
      maxLength={1000}
      {...field}
      ref={(attached) => {
        input.current = attached;
        getInputRefer?.(attached);
      }}
      label={labelText}
      noCaption={!labelText}
      keepsCaption={isFocused}
      mandatory={showMandatory && !!labelText}
      disabled={!editable}
      value={text}
      onChangeText={(typed) => onChangeText(id, typed)}
      onFocus={() => {
        setFocused(true);
        handleFocusChange?.(true, id);
      }}
      onBlur={() => {
        setFocused(false);
        if (input.current) handleBlurChange?.(id, input.current);
      }}
      right={
        renderClearBtn &&
        isFocused &&
        text !== '' && (
          <IconButton
            icon="times-circle"
            label={`Clear ${labelText}`}
            size={AppConstants.ScaledPixel[20]}
            color={look.secondaryText}
            onPress={() => {
              onChangeText(id, '');
              input.current?.blur();
            }}
          />
        )
      }
    />
  );
}
