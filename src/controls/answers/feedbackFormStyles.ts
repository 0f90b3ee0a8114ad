import { StyleSheet } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

/** What surveys and the feedback on trainings have in common. */
export const feedbackFormStyles = StyleSheet.create({
  /** Around the questions and the button below them. */
  form: { padding: 16, paddingTop: 12, gap: 12 },
  card: {
    padding: 14,
    gap: 10,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  number: { fontFamily: AppConstants.mediumFont, color: AppConstants.buttonColor },
  quiet: { color: look.secondaryText },
});
