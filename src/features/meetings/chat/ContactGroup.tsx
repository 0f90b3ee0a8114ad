import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Colleague } from './Colleague';
import { shownName } from './conversation';
import type { ChatContact } from './types';

interface ContactGroupProps {
  /** The colleagues of one unit, or the first of them. */
  data: ChatContact[];
  /** How many there are. */
  total: number;
  isOpen: boolean;
  onToggle: () => void;
  onPressItem: (contact: ChatContact) => void;
}

/** A unit with its people. */
export function ContactGroup({ data, total, isOpen, onToggle, onPressItem }: ContactGroupProps) {
  return (
    <Sections
      open={isOpen ? ['unit'] : []}
      onChange={onToggle}
      isLow
      style={styles.group}
      sections={[
        {
          key: 'unit',
          title: String(data[0].BusinessUnitName ?? ''),
          left: <Icon name="users-three" color={AppConstants.buttonColor} />,
          right: <Text style={styles.count}>{total}</Text>,
          render: () =>
            data.map((contact, index) => (
              <Member key={contact.EmployeeId} contact={contact} isFirst={!index} onPress={onPressItem} />
            )),
        },
      ]}
    />
  );
}

interface MemberProps {
  contact: ChatContact;
  isFirst: boolean;
  onPress: (contact: ChatContact) => void;
}

const Member = memo(function Member({ contact, isFirst, onPress }: MemberProps) {
  return (
    <View>
      {!isFirst && <DashedLine />}
      <Pressable
        role="button"
        onPress={() => onPress(contact)}
        style={({ pressed }) => [styles.member, pressed && styles.pressed]}
      >
        <Colleague
          id={contact.EmployeeId}
          name={shownName(contact.EmployeeName)}
          presence={contact.Presence}
          line={contact.EmployeeDesignation}
          size={40}
          nameStyle={styles.name}
        />
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({
  group: { marginBottom: 12 },
  count: {
    minWidth: 24,
    paddingHorizontal: 7,
    borderRadius: 12,
    overflow: 'hidden',
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.infoSize,
    lineHeight: 24,
    textAlign: 'center',
    color: AppConstants.buttonColor,
    backgroundColor: look.paleViolet,
  },
  member: { flexDirection: 'row', paddingVertical: 10 },
  pressed: { opacity: 0.5 },
  name: { fontFamily: AppConstants.mediumFont },
});
