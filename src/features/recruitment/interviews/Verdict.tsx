import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { useFault } from '@/component/basic/useFault';
import { DetailColumns } from '@/component/request/DetailColumns';
import { SideChoice } from '@/controls/SideChoice';
import { look } from '@/core/look';
import type { FormFields } from '@/core/useForm';

import { FloatingLabelInput } from '../FloatingLabelInput';
import { FloatingLabelSingleLineInput } from '../FloatingLabelSingleLineInput';
import { Ratings } from '../Ratings';
import type { Verdict } from './feedback';
import type { RatingScaleDetail } from './types';

interface VerdictFieldsProps {
  fields: Pick<FormFields<Verdict>, 'form' | 'text' | 'value'>;
  scale: RatingScaleDetail[];
  isHR?: boolean;
}

const recommendations = [
  ['Cleared', 'Cleared'],
  ['OnHold', 'OnHold'],
  ['Rejected', 'Rejected'],
] as const;
/** The same is stored under HR's words. */
const recommendationsOfHR = [
  ['Cleared', 'Selected'],
  ['OnHold', 'On Hold'],
  ['Rejected', 'Rejected'],
] as const;

const ratingsLabel = (isHR?: boolean) => (isHR ? 'Overall Ratings :' : 'Overall Ratings:');
const rating = { label: 'Overall Ratings', position: 'DetailsTransId', description: 'LevelDescription' } as const;

/** Its two texts: a line each, of HR several. */
export function VerdictTexts({ fields: { form, text }, isHR }: Pick<VerdictFieldsProps, 'fields' | 'isHR'>) {
  const Input = isHR ? FloatingLabelInput : FloatingLabelSingleLineInput;
  const observations = text('otherObservations');
  const reason = text('recommendationReason');
  return (
    <>
      <Input
        id="otherObservations"
        labelText="Other Observation"
        inputText={form.otherObservations}
        onChangeText={(_, typed) => observations.onChangeText(typed)}
        fault={observations.fault}
      />
      <Input
        id="recommendationReason"
        labelText="Reason for Recommendation/Rejection:"
        inputText={form.recommendationReason}
        onChangeText={(_, typed) => reason.onChangeText(typed)}
        fault={reason.fault}
      />
    </>
  );
}

/** What the panel thinks of the candidate as a whole. */
export function VerdictFields({ fields, scale, isHR }: VerdictFieldsProps) {
  const { value } = fields;
  const overall = value('ratingDetailId');
  const ratings = useRef<View>(null);
  useFault(overall.fault, ratings);
  return (
    <>
      <VerdictTexts {...{ fields, isHR }} />
      <View ref={ratings} style={styles.overall}>
        <Text kind="value" style={overall.fault && styles.missing}>
          {ratingsLabel(isHR)}
        </Text>
        <Ratings {...rating} arrRatingDetails={scale} value={overall.value} onRatingSelected={overall.onChange} />
      </View>
      <SideChoice
        {...value('recommendation')}
        label="Recommendation:"
        labelAbove
        options={isHR ? recommendationsOfHR : recommendations}
      />
    </>
  );
}

interface VerdictFactsProps extends Pick<VerdictFieldsProps, 'scale' | 'isHR'> {
  form: Verdict;
  /** Whether the two texts are among them. */
  hasTexts?: boolean;
  /** Whether it stands beside what the other levels have found. */
  isCompared?: boolean;
}

/** The same to read. */
export const VerdictFacts = ({ form, scale, isHR, hasTexts = true, isCompared }: VerdictFactsProps) => (
  <DetailColumns
    items={[
      hasTexts && ['Other Observation', form.otherObservations, 'long'],
      hasTexts && [`Reason for Recommendation/Rejection${isCompared ? '' : ':'}`, form.recommendationReason, 'long'],
      [ratingsLabel(isHR), <Ratings key="" {...rating} arrRatingDetails={scale} value={form.ratingDetailId} />],
      ['Recommendation:', isHR ? form.recommendation.replace('OnHold', 'On Hold') : form.recommendation, 'strong'],
    ]}
  />
);

const styles = StyleSheet.create({
  overall: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  missing: { color: look.delete },
});
