import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { CommentBox } from '@/component/request/CommentBox';
import { FieldRow } from '@/component/screen/FieldRow';
import { AmountInput } from '@/controls/AmountInput';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { formatAmountInput, total } from '@/core/money';

import { DetailLink } from '../../DetailLink';
import { withValue } from '../../cells';
import { FloatingLabelSingleLineInput } from '../../FloatingLabelSingleLineInput';
import { LabeledDropdown } from '../../LabeledDropdown';
import { AlternateOffer } from './AlternateOffer';
import { CTCCommentList } from './CTCCommentList';
import { inputOf, payGroups } from './recordFields';
import { markOf, type HRForm, type ShownFault } from './hrForm';
import type { HRRecord } from './hrTemplates';
import type { Lists, LoadedHRFeedback } from './loadHRFeedback';

type PayForm = Pick<HRForm, 'ctcDetails' | 'recommendationDetails' | 'comments'>;

interface PaySectionProps {
  loaded: LoadedHRFeedback;
  form: PayForm;
  lists: Lists;
  /** What was said before. */
  comments: HRRecord[];
  fault?: ShownFault;
  onChange: (part: Partial<PayForm>) => void;
}

/** An amount as it stands in its field. A number 0 is what the firm has where nothing was written; a 0 that was typed is text. */
const shown = (value: unknown) => (value === 0 ? '' : formatAmountInput(String(value ?? '')));

export const totalOf = (fixed: unknown, variable: unknown) =>
  formatAmountInput(total([String(fixed ?? ''), String(variable ?? '')])) || '0';

/** A role takes what the currency leaves; on the narrowest phones each stands alone. */
const roleAndCurrency = [4, 1.2];

/** What the candidate earns, expects, has agreed to and should get. */
export function PaySection({ loaded, form, lists, comments, fault, onChange }: PaySectionProps) {
  const [code, setCode] = useState<string>();
  return (
    <View style={styles.groups}>
      {payGroups.map((group, index) => {
        const record = form[group.record][0];
        const set = (member: string) => (value: unknown) =>
          onChange({ [group.record]: [withValue(record, member, value)] });
        const amount = (member: string, label: string, missing?: string) => (
          <AmountInput
            key={member}
            label={label}
            aria-label={`${label}, ${group.heading}`}
            mandatory={!!missing}
            fault={markOf(fault, missing)}
            value={shown(record[member].value)}
            onChangeText={set(member)}
          />
        );
        const comment = form.comments[index];
        return (
          <Fragment key={group.code}>
            {index > 0 && <View style={styles.between} />}
            <Text role="heading" style={styles.heading}>
              {group.heading}
            </Text>
            <FieldRow shares={roleAndCurrency}>
              <FloatingLabelSingleLineInput
                id={group.designation}
                labelText="Role/Designation"
                showMandatory={!!group.missing.designation}
                fault={markOf(fault, group.missing.designation)}
                inputText={record[group.designation].value}
                onChangeText={(_, text) => set(group.designation)(text)}
              />
              <LabeledDropdown
                heading="Currency"
                defaultText="Currency"
                showManatory={!!group.missing.currency}
                fault={markOf(fault, group.missing.currency)}
                options={lists.currencies}
                selected={lists.currencies.find(({ id }) => String(id) === String(record[group.currency].value))}
                rowKeyExtractor={({ id }) => id}
                rowValueExtractor={({ name }) => name}
                onSelectItem={({ id }) => set(group.currency)(id)}
              />
            </FieldRow>
            <FieldRow>
              {amount(inputOf(group.fixed), 'Fixed CTC', group.missing.fixed)}
              {amount(inputOf(group.variable), 'Variable CTC')}
            </FieldRow>
            <View style={styles.total}>
              <Text kind="value" style={styles.quiet}>
                Total CTC
              </Text>
              <Text style={styles.sum}>
                {totalOf(record[inputOf(group.fixed)].value, record[inputOf(group.variable)].value)}
              </Text>
            </View>
            <FieldRow>
              {amount(group.bonus, 'Joining Bonus')}
              {amount(group.relocation, 'Relocation Bonus')}
            </FieldRow>
            <CommentBox
              aria-label={`Add Comments, ${group.heading}`}
              label="Add Comments"
              placeholder=""
              maxLength={1000}
              value={comment.comment.value}
              onChangeText={(text) =>
                onChange({
                  comments: form.comments.map((one) => (one === comment ? withValue(one, 'comment', text) : one)),
                })
              }
            />
            {comments.some(({ commentFor }) => commentFor.value === group.code) && (
              <DetailLink title="View Comments" onPress={() => setCode(group.code)} />
            )}
          </Fragment>
        );
      })}
      <View style={styles.between} />
      <AlternateOffer
        loaded={loaded}
        path={form.ctcDetails[0].alternateofferDocPath.value}
        onChange={(path) => onChange({ ctcDetails: [withValue(form.ctcDetails[0], 'alternateofferDocPath', path)] })}
      />
      <CTCCommentList
        modalVisible={!!code}
        savedCommentData={comments.filter(({ commentFor }) => commentFor.value === code)}
        close={() => setCode(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { paddingVertical: 12, gap: 10 },
  between: { height: 4, marginHorizontal: -16, marginVertical: 4, backgroundColor: AppConstants.backgroundColor },
  heading: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.inputSize, color: AppConstants.buttonColor },
  total: {
    minHeight: AppConstants.ScaledHeight[44],
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 7,
    backgroundColor: look.field,
  },
  quiet: { color: look.secondaryText },
  sum: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.buttonSize },
});
