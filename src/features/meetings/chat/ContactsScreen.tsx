import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { RowBoundary } from '@/component/list/RowBoundary';
import { OrganizationPicker } from '@/controls/OrganizationPicker';
import { useOrganization } from '@/controls/useOrganization';
import { RootNavigation } from '@/core/RootNavigation';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';
import { getOrganizations } from '@/features/recruitment/services';

import { ContactGroup } from './ContactGroup';
import { groupsOf, topOf } from './contacts';
import { GetUserList } from './services';

/** How many people are drawn at once; a unit may have thousands. */
const page = 100;

/** The colleagues of an organisation by their units. */
export function ContactsScreen() {
  const user = useStore((state) => state.userInfo);
  const [closed, setClosed] = useState<string[]>([]);
  const [shown, setShown] = useState(page);
  const { organizations, organization, pickOrganization } = useOrganization(
    user?.IsGlobalAccess === 'Y' ? getOrganizations : null,
  );
  // The own one's people need not wait until the others are known.
  const employer = organization?.Employerid ?? user?.Employerid ?? 0;
  const contacts = useList(({ isQuiet }) => GetUserList(employer, !isQuiet), {
    of: employer,
    onFocus: true,
    isQuiet: true,
  });

  const groups = groupsOf(contacts.rows, user?.EmployeeID);
  const toggle = (unit: string) =>
    setClosed(closed.includes(unit) ? closed.filter((one) => one !== unit) : [...closed, unit]);
  return (
    <>
      <OrganizationPicker
        organizations={organizations}
        selected={organization}
        onSelectItem={(next) => {
          setShown(page);
          pickOrganization(next);
        }}
      />
      <FlatList
        data={topOf(groups, shown, closed)}
        keyExtractor={({ unit }) => unit}
        renderItem={({ item: { unit, people, total } }) => (
          <RowBoundary row={people}>
            <ContactGroup
              data={people}
              total={total}
              isOpen={!closed.includes(unit)}
              onToggle={() => toggle(unit)}
              onPressItem={(data) => RootNavigation.navigate('CHAT_ROOM', { data })}
            />
          </RowBoundary>
        )}
        initialNumToRender={4}
        onEndReached={() => setShown(Math.min(shown, contacts.rows.length) + page)}
        onEndReachedThreshold={1}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={<EmptyList list={contacts} text="No records to display." />}
        contentContainerStyle={styles.list}
      />
    </>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 12 },
});
