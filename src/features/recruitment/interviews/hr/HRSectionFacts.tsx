import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { DetailColumns, type DetailColumn } from '@/component/request/DetailColumns';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { formatAmountInput } from '@/core/money';

import { DetailLink } from '../../DetailLink';
import { isMissing } from '../../isMissing';
import { Ratings } from '../../Ratings';
import { AnsweredQuestions } from '../AnsweredQuestions';
import { TemplateQuestionsForm } from '../TemplateQuestionsForm';
import type { RatingScaleDetail } from '../types';
import { CTCCommentList } from './CTCCommentList';
import type { HRForm } from './hrForm';
import type { HRRecord } from './hrTemplates';
import type { Lists, LoadedHRFeedback } from './loadHRFeedback';
import { totalOf } from './PaySection';
import {
  compatibilityFields,
  educationFields,
  employmentFields,
  inputOf,
  jobFields,
  otherInformationFields,
  payGroups,
  personalFields,
  softSkillFields,
  type HRField,
} from './recordFields';
import type { SectionKey } from './sections';

interface HRSectionFactsProps {
  section: SectionKey;
  form: HRForm;
  lists: Lists;
  scale: RatingScaleDetail[];
  comments: HRRecord[];
  /** With them, all that there was to choose from is shown too. */
  questions?: LoadedHRFeedback['questions'];
  /** Whether it stands beside what the other levels have found. */
  isCompared?: boolean;
}

/** A section of HR's to read. */
export function HRSectionFacts(props: HRSectionFactsProps) {
  const { section, form, lists, scale, comments, questions, isCompared } = props;
  const facts = { lists, scale, isCompared };
  if (section !== 'otherInformation' && !form[section].length) return <Nothing text="No record to display" />;
  switch (section) {
    case 'personalDetails':
      return <Facts {...facts} fields={personalFields} records={form.personalDetails} />;
    case 'educationalDetails':
      return <Facts {...facts} fields={educationFields} records={form[section]} title="Educational Details" />;
    case 'employmentDetails':
      return <Facts {...facts} fields={employmentFields} records={form[section]} title="Employment Details" />;
    case 'hrSoftSkillsDetails':
      return <Facts {...facts} fields={softSkillFields} records={form[section]} />;
    case 'otherDetails':
      return <Facts {...facts} fields={jobFields} records={form[section]} />;
    case 'otherInformation':
      return <Facts {...facts} fields={otherInformationFields} records={form.ctcDetails} />;
    case 'compatibilityMatrix':
      return <Facts {...facts} fields={compatibilityFields} records={form[section]} />;
    case 'ctcDetails':
      return <PayFacts form={form} lists={lists} comments={comments} />;
    case 'additionalInfo':
      return (
        <DetailColumns
          items={form.additionalInfo.flatMap(({ question, answer }): DetailColumn[] => [
            ['Question', question.value, 'long'],
            ['Notes/Action', answer.value, 'long'],
          ])}
        />
      );
    default:
      return questions ? (
        <TemplateQuestionsForm questions={questions[section]} answers={form[section]} />
      ) : (
        <AnsweredQuestions answers={form[section]} label="Ans : " />
      );
  }
}

const Nothing = ({ text: words }: { text: string }) => (
  <Text kind="small" style={styles.none}>
    {words}
  </Text>
);

interface FactsProps extends Pick<HRSectionFactsProps, 'lists' | 'scale' | 'isCompared'> {
  fields: readonly HRField[];
  records: readonly HRRecord[];
  /** Above each record, with its number. */
  title?: string;
}

const Facts = ({ fields, records, title, lists, scale, isCompared }: FactsProps) =>
  records.map((record, index) => (
    <Fragment key={index}>
      {title && (
        <Text kind="name" role="heading" style={styles.title}>
          {`${title}  ${index + 1}`}
        </Text>
      )}
      {inGroups(isCompared ? fields.map(asCompared) : fields).map((group) => (
        <Fragment key={group[0].member}>
          {group[0].heading && (
            <Text kind="name" role="heading" style={styles.title}>
              {group[0].heading}
            </Text>
          )}
          <DetailColumns items={group.map((field) => factOf(field, record, lists, scale))} />
        </Fragment>
      ))}
    </Fragment>
  ));

const asCompared = (field: HRField): HRField => ({ ...field, ...field.compared });

function inGroups(fields: readonly HRField[]) {
  const groups: HRField[][] = [];
  for (const field of fields.filter(({ label }) => label !== undefined)) {
    if (!groups.length || field.heading) groups.push([field]);
    else groups.at(-1)!.push(field);
  }
  return groups;
}

function factOf(
  { member, label = '', control = 'text' }: HRField,
  record: HRRecord,
  lists: Lists,
  scale: RatingScaleDetail[],
): DetailColumn {
  const { value } = record[member];
  switch (control) {
    case 'area':
      return [label, text(value), 'long'];
    case 'number':
    case 'passingYears': // also one that is still to come
      return [label, value === 0 ? '' : text(value)];
    case 'text':
    case 'time':
      return [label, text(value)];
    case 'yesNo':
      return [label, value === 'Y' ? 'Yes' : 'No'];
    case 'date':
    case 'writtenDate':
      return [label, formatDate(value, 'DD-MMM-YYYY', 'device')];
    case 'rating':
      return [
        label,
        <Ratings
          key=""
          label={label}
          arrRatingDetails={scale}
          position="DetailsTransId"
          description="LevelDescription"
          value={value}
        />,
      ];
    default:
      return [
        label,
        lists[control].find(({ id }) => String(id) === String(value))?.name ?? '',
        label ? undefined : 'strong',
      ];
  }
}

const text = (value: unknown) => (isMissing(value) ? '' : String(value));

/** An amount with its commas; a stored 0 reads so. */
const amountText = (value: unknown) => formatAmountInput(String(value ?? '')) || '0';

/** Nothing where nobody has told of a bonus. */
const bonusText = (value: unknown) => (isMissing(value) ? '' : amountText(value));

function PayFacts({ form, lists, comments }: Pick<HRSectionFactsProps, 'form' | 'lists' | 'comments'>) {
  const [code, setCode] = useState<string>();
  // Nothing was stored, or it is not for this reader: a 0 would be a figure.
  if (!form.ctcDetails[0].cTCDetailId.value && !form.recommendationDetails[0].recommendationId.value) {
    return <Nothing text="There are no salaries to show." />;
  }
  return (
    <>
      {payGroups.map((group) => {
        const record = form[group.record][0];
        const [fixed, variable] = [record[inputOf(group.fixed)].value, record[inputOf(group.variable)].value];
        const currency = lists.currencies.find(({ id }) => String(id) === String(record[group.currency].value));
        return (
          <View key={group.code}>
            <Text kind="name" role="heading" style={styles.title}>
              {group.heading}
            </Text>
            <DetailColumns
              items={[
                ['Role/Designation', text(record[group.designation].value)],
                ['Currency', currency?.name ?? ''],
                ['Fixed CTC', amountText(fixed)],
                ['Variable CTC', amountText(variable)],
                ['Total CTC', totalOf(fixed, variable), 'strong'],
                ['Joining Bonus', bonusText(record[group.bonus].value)],
                ['Relocation Bonus', bonusText(record[group.relocation].value)],
                comments.some(({ commentFor }) => commentFor.value === group.code) && [
                  'Comments',
                  <DetailLink key="" title="View Comments" onPress={() => setCode(group.code)} />,
                ],
              ]}
            />
          </View>
        );
      })}
      <CTCCommentList
        modalVisible={!!code}
        savedCommentData={comments.filter(({ commentFor }) => commentFor.value === code)}
        close={() => setCode(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  none: { paddingVertical: 8, color: look.secondaryText },
  title: { marginTop: 12, fontFamily: AppConstants.boldFont, color: AppConstants.buttonColor },
});
