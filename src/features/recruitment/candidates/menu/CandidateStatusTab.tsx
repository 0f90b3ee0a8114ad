/*
 * Shows a candidate's progress as a column of cards. The answer's recordsets go through
 * milestonesOf, which returns the milestones in the order in which they are drawn, and each card
 * picks its icon and colour by the outcome.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import type { Id } from '@/core/types';
import { useList } from '@/core/useList';

import { milestonesOf, type Milestone } from './milestones';
import { getProcessStatus } from './services';

interface CandidateStatusTabProps {
  shortlistId: Id | null;
  candidateId: Id;
  /**
   * Without details or without the id in them, the request is given null for it.
   */
  details: { CandidateMappingID?: Id } | undefined;
}

/** How far the candidate has come towards the position. */
export function CandidateStatusTab({ shortlistId, candidateId, details }: CandidateStatusTabProps) {
  // The sets are handed over whole and in their order, because milestonesOf tells what a set is
  // about by its place alone. An answer without a payload counts as no sets and ends in an empty
  // list.
  const list = useList(async () => {
    const { payload } = await getProcessStatus(shortlistId, candidateId, details?.CandidateMappingID ?? null);
    return milestonesOf(payload?.recordsets ?? []);
  });
  if (!list.rows.length) return <EmptyList list={list} text="No Status Yet" />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.cards}>
      {list.rows.map((milestone, index) => (
        <MilestoneCard key={index} {...milestone} />
      ))}
    </ScrollView>
  );
}

/**
 * The keys approved, pending and rejected match Outcome; none serves milestones without one. A
 * hiring approval with a yes at level 2, for instance, has no outcome and gets the open circle.
 */
const signs = {
  approved: { icon: 'check-circle-fill', color: '#008000', name: 'Approved' },
  pending: { icon: 'clock-fill', color: AppConstants.buttonColor, name: 'Pending' },
  rejected: { icon: 'x-circle-fill', color: look.delete, name: 'Rejected' },
  none: { icon: 'circle', color: AppConstants.headerColor, name: 'Open' },
} as const;

/**
 * The sign's name goes into aria-label, so that a screen reader can tell what icon and colour show
 * to the eye. A reason made up of blanks is left out, together with its margin.
 */
function MilestoneCard({ title, outcome, when, by, reason }: Milestone) {
  const { icon, color, name } = signs[outcome ?? 'none'];
  return (
    <View style={styles.card}>
      <View role="img" aria-label={name}>
        <Icon name={icon} size={AppConstants.ScaledPixel[22]} color={color} />
      </View>
      <View style={styles.texts}>
        <Text kind="title" style={{ color }}>
          {title}
        </Text>
        <Text style={styles.when}>{when}</Text>
        <Text kind="small" style={styles.by}>
          {by}
        </Text>
        {!!reason.trim() && <Text style={styles.reason}>{reason}</Text>}
      </View>
    </View>
  );
}

/**
 * In a row, flex: 1 gives the texts the width that the icon leaves, and minWidth: 0 lets them
 * shrink and wrap on the web, too.
 */
const styles = StyleSheet.create({
  cards: { padding: 16, paddingTop: 12, gap: 12 },
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  texts: { flex: 1, minWidth: 0 },
  when: {
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.infoSize,
    lineHeight: AppConstants.ScaledPixel[18],
  },
  by: { color: look.secondaryText },
  reason: { marginTop: 6, fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[21] },
});
