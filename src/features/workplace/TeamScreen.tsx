import { useState } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Picture } from '@/component/basic/Picture';
import { PresenceDot } from '@/component/basic/PresenceDot';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { SearchBar } from '@/component/list/SearchBar';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { dial, writeMail } from '@/core/text/contact';
import { look } from '@/core/look';
import { useList } from '@/core/useList';
import { hideKeyboard } from '@/platform/keyboard';

import { GetEmployeeDirectory, SearchEmployee } from './services';
import type { DirectoryEntry } from './types';

const mostFound = 20;

async function find(text: string) {
  if (!text) return GetEmployeeDirectory();
  const { payload } = await SearchEmployee(text);
  return Array.isArray(payload) ? payload.slice(0, mostFound) : [];
}

/** Everybody at the firm: who is there, and how to reach them. */
export function TeamScreen() {
  const [searchText, setSearchText] = useState('');
  const [wanted, setWanted] = useState('');
  const [resets, setResets] = useState(0);
  const colleagues = useList(() => find(wanted), { isUnseen: true });

  const search = (text: string) => {
    hideKeyboard();
    setWanted(text);
    colleagues.reload();
  };
  return (
    <Screen header_title="Employee Directory">
      <SearchBar
        value={searchText}
        onChangeText={setSearchText}
        onSearch={() => (searchText.trim() ? search(searchText.trim()) : hideKeyboard())}
        onReset={() => {
          setSearchText('');
          setResets(resets + 1);
          search('');
        }}
      />
      <SearchableAccordionList
        key={resets}
        list={colleagues}
        keyword="Employeeid"
        renderHeader={(row, _, isOpen) => (
          <RequestCard
            employeeId={row.Employeeid}
            name={row.EmpName}
            lines={[`${row.EmployeeDesignation ?? ''} ${row.OrganizationUnit ?? ''}`]}
            cutsLines
            mark={<PresenceDot isIn={String(row.In_Out).toUpperCase() === 'IN'} style={styles.presence} />}
            isOpen={isOpen}
          />
        )}
        renderContent={(row) => <Contact row={row} />}
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

const Contact = ({ row }: { row: DirectoryEntry }) => (
  <View style={styles.contact}>
    <Line picture={require('@/images/team-id.png')} value={row.employmentnumber} />
    <Line picture={require('@/images/team-user.png')} value={row.EmployeeDesignation} />
    <Line
      picture={require('@/images/team-mail.png')}
      value={row.EmailID}
      onPress={() => writeMail(row.EmailID, { subject: 'Quorvane', body: ' ' })}
    />
    <Line picture={require('@/images/team-phone.png')} value={row.ExtensionNumber} />
    <Line
      picture={require('@/images/team-mobile.png')}
      value={row.WorkMobileNo}
      onPress={() => dial(row.WorkMobileNo)}
    />
    <Line picture={require('@/images/team-address.png')} value={row.BaseLocation} />
  </View>
);

interface LineProps {
  picture: ImageSourcePropType;
  value: string | null;
  onPress?: () => void;
}

function Line({ picture, value, onPress }: LineProps) {
  const isLink = !!onPress && !!value;
  const color = isLink ? AppConstants.buttonColor : look.secondaryText;
  return (
    <>
      <DashedLine />
      <Pressable role={isLink ? 'link' : undefined} disabled={!isLink} onPress={onPress} style={styles.line}>
        <Picture source={picture} size={AppConstants.ScaledPixel[22]} color={color} />
        <Text kind={isLink ? 'name' : 'value'} style={[styles.value, isLink && styles.link]}>
          {value}
        </Text>
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  /** The search bar has its own space below it. */
  list: { paddingTop: 0 },
  presence: { marginTop: 4, marginRight: 6 },
  contact: { paddingHorizontal: 12, paddingBottom: 4 },
  line: {
    minHeight: AppConstants.ScaledHeight[44],
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
  },
  value: { flex: 1, minWidth: 0 },
  link: { color: AppConstants.buttonColor, textDecorationLine: 'underline' },
});
