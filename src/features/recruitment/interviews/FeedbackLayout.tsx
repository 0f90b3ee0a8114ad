import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SelectionBar } from '@/component/list/SelectionBar';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { sameId } from '@/core/sameId';

import type { Verdict } from './feedback';
import { InterviewFacts } from './InterviewFacts';
import type { LoadedFeedback } from './loadFeedback';

/** What every kind of feedback is shown with. */
export type OpenedFeedback = Pick<LoadedFeedback, 'interview' | 'mappingId' | 'rights' | 'scale' | 'isCompared'>;

interface FeedbackLayoutProps extends Pick<ComponentProps<typeof Sections>, 'sections' | 'open' | 'onChange'> {
  loaded: OpenedFeedback;
  isHR?: boolean;
  /** While it is stored, and once it is handed in, nothing can be changed: that would be lost. */
  isBusy?: boolean;
  /** As it stands in the form, for the comparison with the other levels. */
  form: Verdict;
  /** Below the sections. */
  children: ReactNode;
  /** The buttons. */
  bar: ReactNode;
}

/** The interview, the sections with its ratings, the verdict, and the buttons below. */
export function FeedbackLayout({ loaded, isHR, isBusy, form, children, bar, ...sections }: FeedbackLayoutProps) {
  const { interview, mappingId, scale, isCompared } = loaded;
  const viewFeedback = () =>
    RootNavigation.navigate(Routes.ViewFeedback, {
      interviewId: interview.Interviewid,
      candidateMappingID: mappingId,
      candidateInterviewDetails: {
        ...interview,
        observations: form.otherObservations,
        ReasonForRecommendation: form.recommendationReason,
        RatingDetailId: form.ratingDetailId,
        RatingScale: scale.find(({ DetailsTransId }) => sameId(DetailsTransId, form.ratingDetailId))?.LevelDescription,
      },
    });
  return (
    <>
      <KeyboardScroll style={styles.page}>
        <View style={styles.facts}>
          <InterviewFacts interview={interview} isHR={isHR} onViewFeedback={isCompared ? viewFeedback : undefined} />
        </View>
        <View style={isBusy && styles.busy}>
          <Sections {...sections} isLow style={styles.sections} />
          <View style={styles.verdict}>{children}</View>
        </View>
      </KeyboardScroll>
      <SelectionBar>{bar}</SelectionBar>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  facts: { paddingHorizontal: 16, paddingBottom: 4, backgroundColor: AppConstants.whiteColor },
  sections: { paddingHorizontal: 16, paddingVertical: 12, gap: 10 },
  busy: { pointerEvents: 'none' },
  verdict: { padding: 16, gap: 10, backgroundColor: AppConstants.whiteColor },
});
