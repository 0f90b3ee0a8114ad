import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SelectionBar } from '@/component/list/SelectionBar';
import { CommentBox } from '@/component/request/CommentBox';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';
import { KeyboardAvoidingView } from '@/platform/keyboard';

import { FloatingLabelInput } from '../FloatingLabelInput';

interface DecisionPanelProps {
  /** Above the white bar. */
  children: ReactNode;
  label: string;
  /** Stands in the empty field below the label, where that alone does not tell what to write. */
  placeholder?: string;
  /** Above the comment, such as what has to be known before one decides. */
  notice?: ReactNode;
  /** What the form gives for the comment. */
  comment?: { value: string; onChangeText: (text: string) => void; fault?: Fault };
  /** The answers. Without any there is no bar. */
  bar: ReactNode;
}

/** A page with the comment and the answers below, always in view; they move above the keyboard. */
export const DecisionPanel = ({ children, label, placeholder, notice, comment, bar }: DecisionPanelProps) => (
  <KeyboardAvoidingView automaticOffset behavior="padding" style={styles.page}>
    <View style={styles.page}>{children}</View>
    {bar && (
      <SelectionBar>
        <View style={styles.bar}>
          {notice}
          {comment && placeholder !== undefined && (
            <CommentBox label={label} placeholder={placeholder} {...comment} style={styles.grows} />
          )}
          {comment && placeholder === undefined && (
            <FloatingLabelInput
              id="comment"
              labelText={label}
              showMandatory
              inputText={comment.value}
              onChangeText={(_, text) => comment.onChangeText(text)}
              fault={comment.fault}
              style={styles.comment}
            />
          )}
          {bar}
        </View>
      </SelectionBar>
    )}
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { gap: 12 },
  /** To four lines; then it scrolls. */
  grows: { maxHeight: 28 + 4 * AppConstants.ScaledPixel[20] + AppConstants.ScaledPixel[18] },
  comment: { backgroundColor: look.field, borderColor: look.field },
});
