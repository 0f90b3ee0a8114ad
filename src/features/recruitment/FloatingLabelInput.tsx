import { FloatingLabelSingleLineInput, type FloatingLabelInputProps } from './FloatingLabelSingleLineInput';

/** The same for a text of several lines: the field grows with it. */
export const FloatingLabelInput = (props: FloatingLabelInputProps) => (
  <FloatingLabelSingleLineInput {...props} multiline returnKeyType="next" />
);
