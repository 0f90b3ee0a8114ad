import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { SearchBar } from '@/component/list/SearchBar';
import { Screen } from '@/component/screen/Screen';
import { RootNavigation } from '@/core/RootNavigation';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';
import { hideKeyboard } from '@/platform/keyboard';

import { Colleague } from './Colleague';
import { withoutMe } from './contacts';
import { shownName } from './conversation';
import { SearchEmployee } from './services';

/** Finds a colleague to write to. */
export function SearchChatScreen() {
  const [text, setText] = useState('');
  const [wanted, setWanted] = useState('');
  const me = useStore((state) => state.userInfo?.EmployeeID);
  const found = useList(() => SearchEmployee(wanted), { of: wanted, isQuiet: true, isUnseen: true });

  const search = (next: string) => {
    hideKeyboard();
    setText(next);
    if (next === wanted) found.reload();
    else setWanted(next);
  };
  return (
    <Screen header_title="Search">
      <SearchBar
        value={text}
        onChangeText={setText}
        placeholder="Search Candidate"
        onSearch={() => search(text)}
        onReset={() => search('')}
      />
      <SearchableAccordionList
        list={found}
        sections={withoutMe(found.rows, me)}
        keyword="EmployeeId"
        emptyText="No records to display"
        renderHeader={(row) => (
          <View style={styles.colleague}>
            <Colleague
              id={row.EmployeeId}
              name={shownName(row.EmployeeName)}
              presence={row.Presence}
              unit={row.BusinessUnitName}
              line={row.EmployeeDesignation}
            />
          </View>
        )}
        onPressRow={(data) => RootNavigation.navigate('CHAT_ROOM', { data })}
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  /** The search bar has its own space below it. */
  list: { paddingTop: 0 },
  colleague: { flexDirection: 'row', padding: 12 },
});
