import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';

import { enrolmentStatus } from './card';
import { Status, TrainingCardFrame } from './TrainingCardFrame';
import type { TrainingRecord } from './types';

interface TeamTrainingCardProps {
  menuData: TrainingRecord;
  onPressViewDetail: () => void;
}

/** A training of one of the manager's people, with how that person has done. */
export const TeamTrainingCard = ({ menuData, onPressViewDetail }: TeamTrainingCardProps) => (
  <TrainingCardFrame
    menuData={menuData}
    isMyTraining
    onPressViewDetail={onPressViewDetail}
    footer={<Status status={enrolmentStatus(menuData)} />}
  >
    <View style={styles.lines}>
      <Text style={styles.line}>Training Completed: {menuData.TrainingFullyCompleted ? 'Yes' : 'No'}</Text>
      <Text style={styles.line}>Pre-Assessment Score: {menuData.PreAssessmentScore || 0}%</Text>
      <Text style={styles.line}>Post-Assessment Score: {menuData.PostAssessmentScore || 0}%</Text>
    </View>
  </TrainingCardFrame>
);

const styles = StyleSheet.create({
  lines: { gap: 4 },
  line: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[22],
    textAlign: 'center',
    color: AppConstants.buttonColor,
  },
});
