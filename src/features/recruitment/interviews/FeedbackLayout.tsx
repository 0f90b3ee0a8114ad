import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { SelectionBar } from '@/component/list/SelectionBar';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import type { IconName } from '@/images/icons';

import type { Feedback } from './feedback';
import { InterviewFacts } from './InterviewFacts';
import type { LoadedFeedback } from './loadFeedback';

interface FeedbackLayoutProps extends Pick<ComponentProps<typeof Sections>, 'sections' | 'open' | 'onChange'> {
  loaded: LoadedFeedback;
  /** As it stands in the form, for the comparison with the other levels. */
  form: Feedback;
  /** Below the sections. */
  children: ReactNode;
  /** The buttons. */
  bar: ReactNode;
}

/** The interview, the sections with its ratings, the verdict, and the buttons below. */
export function FeedbackLayout({ loaded, form, children, bar, ...sections }: FeedbackLayoutProps) {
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
        RatingScale: scale.find(({ DetailsTransId }) => DetailsTransId === form.ratingDetailId)?.LevelDescription,
      },
    });
  return (
    <>
      <KeyboardScroll style={styles.page}>
        <View style={styles.facts}>
          <InterviewFacts interview={interview} onViewFeedback={isCompared ? viewFeedback : undefined} />
        </View>
        <Sections {...sections} isLow style={styles.sections} />
        <View style={styles.verdict}>{children}</View>
      </KeyboardScroll>
      <SelectionBar>{bar}</SelectionBar>
    </>
  );
}

export const sectionIcon = (name: IconName) => (
  <Icon name={name} size={AppConstants.ScaledPixel[22]} color={AppConstants.buttonColor} />
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  facts: { paddingHorizontal: 16, paddingBottom: 4, backgroundColor: AppConstants.whiteColor },
  sections: { paddingHorizontal: 16, paddingVertical: 12, gap: 10 },
  verdict: { padding: 16, gap: 10, backgroundColor: AppConstants.whiteColor },
});
