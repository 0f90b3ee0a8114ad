import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NotificationHeader } from '@/component/screen/NotificationHeader';
import { TabPages } from '@/component/screen/TabPages';
import type { WalkthroughHandle } from '@/component/screen/Walkthrough';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showAlert } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';
import { useLongWait } from '@/core/useLongWait';
import { waitingWork } from '@/core/waitingWork';
import { GetNotificationCount } from '@/features/approvals/services';

import { isForSelf } from './formRules';
import { allowedKinds } from './hub';
import { getOptionalHolidayYear } from './optionalHoliday/services';

/** How long the tabs wait for the years of optional holidays, in milliseconds. */
const patience = 3000;

/** The forms for leave and the like, each in a tab. */
export function LeavesScreen({ route }: Given<'LEAVES'>) {
  const tabOptions = useStore((state) => state.tabOptions);
  const years = useList(getOptionalHolidayYear, { onFocus: true, isQuiet: true });
  const areAwaited = !useLongWait(patience) && years.isLoading;
  const work = useList(() => GetNotificationCount(), { onFocus: true, isQuiet: true });
  const waiting = waitingWork(work.rows, AppConstants.LeaveNotification);
  const forms = useRef<Record<string, WalkthroughHandle | null>>({});
  const [shown, setShown] = useState('');

  const kinds = allowedKinds(tabOptions, years.rows.length > 0, isForSelf(route.params));
  const kind = kinds.find(({ title }) => title === shown) ?? kinds[0];
  const isFilledIn = Object.keys(route.params?.inputData ?? {}).length > 0;

  const explain = () => {
    if (kind?.needsYears) showAlert('Select Year and click on apply for respective holiday', '', 'OK');
    else if (kind) forms.current[kind.title]?.start();
  };

  return (
    <View style={styles.screen}>
      <NotificationHeader
        header_title="Leaves"
        hideBack={!isFilledIn}
        onPress={RootNavigation.goBack}
        leftIcon="info-circle"
        onPressLeftIcon={explain}
        notificationBadge={waiting.length}
        onPressRight={() => RootNavigation.navigate(Routes.Notifications, { arrFiltered: waiting })}
        rightIcon="history"
        onPressRightIcon={() => RootNavigation.navigate(kind?.status ?? Routes.LeaveStatus)}
      />
      <TabPages
        bar={areAwaited ? <View style={styles.bar} /> : undefined} // else the tabs would move under the finger
        onChange={(index) => setShown(kinds[index].title)}
        pages={kinds.map(({ title, Form }) => ({
          key: title,
          title,
          render: () => (
            <Form
              route={route}
              headerVisible={false}
              ref={(form) => {
                forms.current[title] = form;
              }}
            />
          ),
        }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppConstants.whiteColor },
  /** As high as the tabs. */
  bar: { height: 45, borderBottomWidth: 1, borderColor: look.hairline },
});
