import { ScrollView, StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import AppConstants from '@/core/AppConstants';
import type { Loading } from '@/core/useList';
import type { EmployeeLeaveType } from '@/features/leave/types';

interface LeaveBalancePopupProps {
  popupVisible: boolean;
  options: EmployeeLeaveType[];
  cancelClicked: () => void;
  /** How it stands with the balances, for when there are none to show. */
  list?: Loading;
}

/** How many days of each leave are left. */
export const LeaveBalancePopup = ({ popupVisible, options, cancelClicked, list }: LeaveBalancePopupProps) => (
  <PopupFrame visible={popupVisible} title="Leave Balance" onClose={cancelClicked}>
    <ScrollView style={styles.list} contentContainerStyle={styles.content}>
      {!options.length && <EmptyList list={list} />}
      {options.map(({ LeaveName, balancedays }, index) => (
        <View key={index}>
          {index > 0 && <DashedLine />}
          <View style={styles.row}>
            <Text kind="value" style={styles.name}>
              {LeaveName}
            </Text>
            <Text kind="title">{balancedays}</Text>
          </View>
        </View>
      ))}
    </ScrollView>
  </PopupFrame>
);

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  content: { paddingHorizontal: 16, paddingBottom: 12 },
  row: {
    minHeight: AppConstants.ScaledHeight[48],
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  name: { flex: 1 },
});
