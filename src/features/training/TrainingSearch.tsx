import { StyleSheet } from 'react-native';

import { SearchBar } from '@/component/list/SearchBar';
import { showFlashMessage } from '@/core/messages';

interface TrainingSearchProps {
  text: string;
  onChangeText: (text: string) => void;
}

/** Above a list that follows what is typed. */
export const TrainingSearch = ({ text, onChangeText }: TrainingSearchProps) => (
  <SearchBar
    value={text}
    onChangeText={onChangeText}
    onSearch={() => !text && showFlashMessage('Please enter search text')}
    buttons={null}
    style={styles.bar}
  />
);

const styles = StyleSheet.create({ bar: { marginHorizontal: 0, marginTop: 0 } });
