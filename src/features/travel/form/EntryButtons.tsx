import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { confirm } from '@/core/messages';

interface EntryButtonsProps {
  /** "Schedule" gives "Edit Schedule". */
  what: string;
  /** Asked before it is deleted. */
  question: string;
  onEdit: () => void;
  onDelete: () => void;
}

/** Below the open entry of a list in the form. */
export const EntryButtons = ({ what, question, onEdit, onDelete }: EntryButtonsProps) => (
  <View style={styles.row}>
    <Button small kind="outline" button_title={`Edit ${what}`} onPress={onEdit} buttonStyle={styles.button} />
    <Button
      small
      kind="delete"
      button_title={`Delete ${what}`}
      onPress={async () => {
        if (await confirm('Confirm?', `\n${question}`)) onDelete();
      }}
      buttonStyle={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 12 },
  /** Long words stand below each other. */
  button: { flexGrow: 1, minWidth: 130 },
});
