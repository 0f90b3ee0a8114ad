import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { CommentBox } from '@/component/request/CommentBox';
import { FieldRow } from '@/component/screen/FieldRow';
import { DateField } from '@/controls/DateField';
import { SideChoice } from '@/controls/SideChoice';
import { TimeField } from '@/controls/TimeField';
import AppConstants from '@/core/AppConstants';
import { formatDate, type DateValue } from '@/core/dates';

import { FloatingLabelSingleLineInput } from '../../FloatingLabelSingleLineInput';
import { LabeledDropdown } from '../../LabeledDropdown';
import { Ratings } from '../../Ratings';
import type { RatingScaleDetail } from '../types';
import type { HRField } from './recordFields';
import { lacks, markOf, type ShownFault } from './hrForm';
import type { HRRecord } from './hrTemplates';
import type { Lists } from './loadHRFeedback';

interface HRFieldsProps {
  fields: readonly HRField[];
  record: HRRecord;
  lists: Lists;
  scale?: RatingScaleDetail[];
  fault?: ShownFault;
  onChange: (member: string, value: unknown) => void;
}

const yesOrNo = [
  ['Y', 'Yes'],
  ['N', 'No'],
] as const;

/** The fields of one record; short ones share a line. */
export function HRFields({ fields, ...rest }: HRFieldsProps) {
  return (
    <View style={styles.fields}>
      {inLines(fields.filter(({ label }) => label)).map((line) => (
        <Fragment key={line[0].member}>
          {line[0].heading && (
            <Text kind="name" role="heading" style={styles.heading}>
              {line[0].heading}
            </Text>
          )}
          {line.length === 1 ? (
            <Control field={line[0]} {...rest} />
          ) : (
            <FieldRow>
              {line.map((field) => (
                <Control key={field.member} field={field} {...rest} />
              ))}
            </FieldRow>
          )}
        </Fragment>
      ))}
    </View>
  );
}

/** Other programs may have stored a moment. */
const dayOnDevice = (value: DateValue) => formatDate(value, 'YYYY-MM-DD', 'device');

function inLines(fields: readonly HRField[]) {
  const lines: HRField[][] = [];
  for (const field of fields) {
    const last = lines.at(-1);
    if (field.isShort && last?.length === 1 && last[0].isShort && !field.heading) last.push(field);
    else lines.push([field]);
  }
  return lines;
}

function Control({
  field,
  record,
  lists,
  scale = [],
  fault,
  onChange,
}: { field: HRField } & Omit<HRFieldsProps, 'fields'>) {
  const { member, label = '', control = 'text', missing } = field;
  const { value } = record[member];
  const change = (now: unknown) => onChange(member, now);
  const common = {
    label,
    mandatory: !!missing && !field.neededBy,
    fault: lacks(record, field) ? markOf(fault, missing) : undefined,
  };
  switch (control) {
    case 'area':
      return (
        <CommentBox {...common} placeholder="" maxLength={1000} value={String(value ?? '')} onChangeText={change} />
      );
    case 'yesNo':
      return <SideChoice {...common} options={yesOrNo} value={value} onChange={change} />;
    case 'date':
      // Days have no hours: the firm gets the beginning of the day, wherever one is.
      return (
        <DateField {...common} isNarrow value={dayOnDevice(value)} onChange={(day) => change(`${day}T00:00:00.000Z`)} />
      );
    case 'writtenDate':
      return (
        <DateField
          {...common}
          value={dayOnDevice(value)}
          onChange={(day) => change(formatDate(day, 'DD-MMM-YYYY', 'written'))}
        />
      );
    case 'time':
      return (
        <TimeField
          {...common}
          isNarrow
          format="hh:mm A"
          value={value}
          onChange={(time) => change(formatDate(`2000-01-01T${time}`, 'hh:mm A', 'written'))}
        />
      );
    case 'rating':
      return (
        <View style={styles.rating}>
          <Text kind="value">{label}</Text>
          <Ratings
            label={label}
            arrRatingDetails={scale}
            position="DetailsTransId"
            description="LevelDescription"
            value={value}
            onRatingSelected={change}
          />
        </View>
      );
    case 'text':
    case 'number':
      return (
        <FloatingLabelSingleLineInput
          id={member}
          labelText={label}
          showMandatory={!!missing}
          fault={common.fault}
          keyboardType={control === 'number' ? 'number-pad' : undefined}
          // A notice of 0 days is what stands there before anybody has asked.
          inputText={control === 'number' && value === 0 ? '' : value}
          onChangeText={(_, text) => change(text)}
        />
      );
    default:
      return (
        <LabeledDropdown
          heading={label}
          defaultText={control === 'softSkills' ? 'Select Skill' : label}
          showManatory={common.mandatory}
          fault={common.fault}
          options={lists[control]}
          selected={lists[control].find(({ id }) => String(id) === String(value))}
          rowKeyExtractor={({ id }) => id}
          rowValueExtractor={({ name }) => name}
          onSelectItem={({ id }) => change(id)}
        />
      );
  }
}

const styles = StyleSheet.create({
  fields: { paddingVertical: 8, gap: 10 },
  heading: { marginTop: 6, fontFamily: AppConstants.boldFont, color: AppConstants.buttonColor },
  rating: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
});
