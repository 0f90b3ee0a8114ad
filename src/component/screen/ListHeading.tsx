import { StyleSheet, View } from 'react-native';

import { look } from '@/core/look';

import { Text } from '../basic/Text';
import { AddButton } from './AddButton';

interface ListHeadingProps {
  title: string;
  /** A red star: the list must not stay empty. */
  mandatory?: boolean;
  /** The words of the button that adds to the list. */
  addTitle: string;
  onAdd: () => void;
}

/** Above a list in a form, which grows by the button at the right. */
export const ListHeading = ({ title, mandatory, addTitle, onAdd }: ListHeadingProps) => (
  <View style={styles.row}>
    <Text role="heading" kind="title" style={styles.title}>
      {title}
      {mandatory && <Text style={styles.star}>{'\u00a0*'}</Text>}
    </Text>
    <AddButton title={addTitle} onPress={onAdd} />
  </View>
);

const styles = StyleSheet.create({
  /** On a narrow screen the button moves below a long title. */
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  title: { flexGrow: 1, flexShrink: 1 },
  star: { color: look.delete },
});
