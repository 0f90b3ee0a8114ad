import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions } from 'react-native';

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

/** The colleagues of an organisation by their units. */
export function ContactsScreen() {
  const user = useStore((state) => state.userInfo);
  const [closed, setClosed] = useState<string[]>([]);
  // A unit may have thousands, each with a photo to load: so many are drawn as the window holds, and some to scroll to.
  const page = Math.ceil(useWindowDimensions().height / 40);
  const [further, setFurther] = useState(0);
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
          setFurther(0);
          pickOrganization(next);
        }}
      />
      <FlatList
        data={topOf(groups, page + further, closed)}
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
        onEndReached={() => setFurther(Math.min(page + further, contacts.rows.length))}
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
