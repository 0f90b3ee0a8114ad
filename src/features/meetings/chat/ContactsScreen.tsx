import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { RowBoundary } from '@/component/list/RowBoundary';
import { AnchoredDropdown } from '@/controls/AnchoredDropdown';
import { RootNavigation } from '@/core/RootNavigation';
import { sameId } from '@/core/sameId';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';
import { getOrganizations } from '@/features/recruitment/services';

import { ContactGroup } from './ContactGroup';
import { groupsOf } from './contacts';
import { GetUserList } from './services';

/** The colleagues of an organisation by their units. */
export function ContactsScreen() {
  const user = useStore((state) => state.userInfo);
  const [employer, setEmployer] = useState(user?.Employerid ?? 0);
  const [closed, setClosed] = useState<string[]>([]);
  const isGlobal = user?.IsGlobalAccess === 'Y';
  const organisations = useList(isGlobal ? getOrganizations : null, { isQuiet: true });
  const contacts = useList(({ isQuiet }) => GetUserList(employer, !isQuiet), {
    of: employer,
    onFocus: true,
    isQuiet: true,
  });

  const toggle = (unit: string) =>
    setClosed(closed.includes(unit) ? closed.filter((one) => one !== unit) : [...closed, unit]);
  return (
    <>
      {isGlobal && (
        <AnchoredDropdown
          options={organisations.rows}
          onPressEmpty={organisations.failure && organisations.reload}
          selected={organisations.rows.find(({ Employerid }) => sameId(Employerid, employer))}
          defaultText="Select Organization"
          rowKeyExtractor={({ Employerid }) => String(Employerid)}
          rowValueExtractor={({ EmployerName }) => String(EmployerName ?? '')}
          onSelectItem={({ Employerid }) => setEmployer(Employerid)}
          style={styles.organisation}
        />
      )}
      <FlatList
        data={groupsOf(contacts.rows, user?.EmployeeID)}
        keyExtractor={({ unit }) => unit}
        renderItem={({ item: { unit, people } }) => (
          <RowBoundary row={people}>
            <ContactGroup
              data={people}
              isOpen={!closed.includes(unit)}
              onToggle={() => toggle(unit)}
              onPressItem={(data) => RootNavigation.navigate('CHAT_ROOM', { data })}
            />
          </RowBoundary>
        )}
        initialNumToRender={4}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={<EmptyList list={contacts} text="No records to display." />}
        contentContainerStyle={styles.list}
      />
    </>
  );
}

const styles = StyleSheet.create({
  organisation: { marginTop: 12, marginHorizontal: 16 },
  list: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 12 },
});
