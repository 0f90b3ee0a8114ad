import { ScrollView, StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { dial, writeMail } from '@/core/text/contact';
import { look } from '@/core/look';
import { useList } from '@/core/useList';

import { contactsByUnit } from './helpDeskRequest';
import { GetSupportContacts } from './services';
import type { SupportContact } from './types';

/** Who of HR looks after which unit. */
export function SupportContactsTab() {
  const contacts = useList(GetSupportContacts, { isQuiet: true });
  if (!contacts.rows.length) return <EmptyList text="No records to display." list={contacts} />;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      <Sections
        sections={contactsByUnit(contacts.rows).map(([unit, people]) => ({
          key: unit,
          title: unit,
          left: <Icon name="users-three" size={AppConstants.ScaledPixel[24]} color={AppConstants.buttonColor} />,
          render: () => (
            <View style={styles.people}>
              {people.map((contact, index) => (
                <View key={index}>
                  {index > 0 && <DashedLine />}
                  <SupportContactRow
                    menuData={contact}
                    onCallPress={() => dial(contact.ContactNo)}
                    onEmailPress={() => writeMail(contact.EmailID)}
                  />
                </View>
              ))}
            </View>
          ),
        }))}
      />
    </ScrollView>
  );
}

interface SupportContactRowProps {
  menuData: SupportContact;
  onCallPress: () => void;
  onEmailPress: () => void;
}

const SupportContactRow = ({ menuData, onCallPress, onEmailPress }: SupportContactRowProps) => (
  <View style={styles.row}>
    <EmployeePhoto employeeId={menuData.EmployeeID} style={styles.photo} />
    <View style={styles.texts}>
      <Text kind="name">{menuData.EmployeeName}</Text>
      <Text kind="small" style={styles.designation}>
        {menuData.Designation}
      </Text>
    </View>
    <View style={styles.buttons}>
      <IconButton
        icon="envelope-simple"
        label={`Write to ${menuData.EmployeeName}`}
        color={AppConstants.buttonColor}
        disabled={!menuData.EmailID}
        onPress={onEmailPress}
      />
      <IconButton
        icon="phone"
        label={`Call ${menuData.EmployeeName}`}
        color={AppConstants.buttonColor}
        disabled={!menuData.ContactNo}
        onPress={onCallPress}
      />
    </View>
  </View>
);

const photo = AppConstants.ScaledPixel[40];

const styles = StyleSheet.create({
  list: { padding: 16, paddingTop: 12 },
  people: { marginVertical: -4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  photo: { width: photo, height: photo, borderRadius: photo / 2 },
  texts: { flex: 1, minWidth: 0 },
  designation: { color: look.secondaryText },
  /** Their touch targets reach beyond what is seen of them. */
  buttons: { flexDirection: 'row', marginLeft: -10, marginRight: -11 },
});
