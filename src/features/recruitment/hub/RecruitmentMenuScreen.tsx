/*
 * Draws a fixed column of buttons, each of which navigates to one recruitment screen without
 * params. It reads no user data, so the buttons are the same for everyone.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Screen } from '@/component/screen/Screen';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type RouteName } from '@/core/routes';

/**
 * The order here is the order on the screen. Titles serve as React keys and must stay distinct; a
 * new entry needs nothing else here.
 */
const buttons: [title: string, screen: RouteName][] = [
  ['Offer Approval Request', Routes.OfferApprovalDashboard],
  ['Hiring Request Approval', Routes.HiringRequestApproval],
  ['RRS Dashboard', Routes.RRSDashboard],
  ['Interview Dashboard', Routes.InterviewDashboard],
  ['Candidate Referral', Routes.CandidateReferral],
];

/** The older way to the lists of recruitment, open to all. */
export const RecruitmentMenuScreen = () => (
  <Screen header_title="Recruitment">
    <View style={styles.menu}>
      {buttons.map(([title, screen]) => (
        <Button key={title} button_title={title} onPress={() => RootNavigation.navigate<RouteName>(screen)} />
      ))}
    </View>
  </Screen>
);

const styles = StyleSheet.create({ menu: { flex: 1, justifyContent: 'center', padding: 16, gap: 12 } });
