/*
 * Shows one person's attendance month and, once a day is chosen there, a popup with the request
 * forms that can be opened for it. The chosen day drives everything: the calendar sets it, the
 * popup is visible while it is not empty, and closing or applying clears it. The requests come
 * from the fixed table above the component, narrowed by the tab options in the store. Picking one
 * leads to its form with that day as both start and end.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '@/component/basic/Pressable';
import { EmptyList } from '@/component/list/EmptyList';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';

import { AttendanceMonthCalendar } from './AttendanceMonthCalendar';

/** What can be applied for on a day, and the name under which the firm allows it. */
const requests = [
  { title: 'Apply Leave', route: Routes.ApplyLeave, allowedBy: 'Leave' },
  { title: 'Apply AR', route: Routes.ApplyAR, allowedBy: 'Attendance Regularization' },
  { title: 'Apply WFH', route: Routes.ApplyWFH, allowedBy: 'Work From Home' },
];

/** The attendance of the user or of somebody in the team. From a day one gets to the forms for it. */
export function EmployeeAttendance({ userId, userName }: { userId: number | string; userName: string }) {
  const tabOptions = useStore((state) => state.tabOptions);
  const [day, setDay] = useState('');
  const close = () => setDay('');
  // No tab options at all means no restriction, so all three requests are offered. With only
  // 'Leave' among them just Apply Leave remains, and with none of the three names the popup shows
  // the empty list instead.
  const offered = requests.filter(({ allowedBy }) => !tabOptions.length || tabOptions.includes(allowedBy));

  const apply = (route: (typeof requests)[number]['route']) => {
    // Reads the day of the current render, so the close() below cannot empty it before it reaches
    // the form.
    const date = formatDate(day, 'DD-MMM-YYYY', 'written');
    close();
    RootNavigation.navigate(route, { inputData: { fromDate: date, toDate: date, userId, userName }, showHeader: true });
  };

  return (
    <>
      <AttendanceMonthCalendar userId={userId} onDateSelected={setDay} />
      <PopupFrame visible={!!day} label="Apply" closesOutside onClose={close} style={styles.popup}>
        {offered.length === 0 && <EmptyList />}
        {offered.map(({ title, route }, index) => (
          <Pressable
            key={route}
            role="button"
            onPress={() => apply(route)}
            style={({ pressed }) => [styles.request, index > 0 && styles.line, pressed && styles.pressed]}
          >
            <Text style={styles.title}>
              <Text style={styles.sign}>▫</Text> {title}
            </Text>
          </Pressable>
        ))}
      </PopupFrame>
    </>
  );
}

const styles = StyleSheet.create({
  popup: { width: '77%', paddingHorizontal: 20, paddingVertical: 4 },
  request: { height: AppConstants.ScaledHeight[57], justifyContent: 'center' },
  line: { borderTopWidth: 1, borderColor: look.hairline },
  pressed: { opacity: 0.5 },
  title: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize },
  sign: { color: AppConstants.buttonColor },
});
