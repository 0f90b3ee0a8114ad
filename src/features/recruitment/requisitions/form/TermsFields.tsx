import { StyleSheet } from 'react-native';

import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import { FieldRow } from '@/component/screen/FieldRow';
import { RichTextEditor } from '@/controls/richText/RichTextEditor';
import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { SideChoice } from '@/controls/SideChoice';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';

import type { QualificationItem } from '../types';
import { hasLowMaximum, lowMaximum } from './checks';
import { fieldsOf, type FieldsGiven } from './fieldsOf';

/** What is offered to whoever comes, and what they have to know. */
export function TermsFields(given: FieldsGiven) {
  const { lists, request } = given;
  const { form, change } = request;
  const { isRequired, shared, choice, employee, picks, text } = fieldsOf(given);

  /** Only then: its first digit alone may well be less than the minimum, and who raises both begins with that. */
  const checkMaxExperience = () => {
    if (hasLowMaximum(form)) showFlashMessage(lowMaximum);
  };

  return (
    <>
      {choice('jobLocation', 'JobLocation', {
        ...{ options: lists.places, id: 'JobLocationId', name: 'JobLocationName', heading: 'Job Location' },
        ...{ defaultText: 'Job Location', searchPlaceHolder: 'Search Job Location' },
      })}
      <SideChoice
        {...shared('onsiteTravel')}
        label="OnSite Travel"
        mandatory={isRequired('OnSiteTravel')}
        options={onsiteTravel}
        value={form.onsiteTravel}
        onChange={(answer) => change({ onsiteTravel: answer })}
      />
      {choice('employmentType', 'EmploymentType', {
        ...{ options: lists.types, id: 'EmploymentTypeID', name: 'EmploymentType', heading: 'Employment Types' },
        ...{ defaultText: 'Employment Type', emptiedText: 'Selected Employment Type' },
        searchPlaceHolder: 'Search Employment Type',
      })}
      <FieldRow shares={[1, 2]}>
        {choice('cTCCurrency', 'Budget', {
          ...{ options: lists.currencies, id: 'CurrencyId', name: 'CurrencyName', heading: 'Budget (Max)' },
          ...{ defaultText: 'Budget (Max)', emptiedText: 'Budget (Max)', searchPlaceHolder: 'Search Currency Name' },
        })}
        <Field {...text('maxCTCInput', 'Budget')} keyboardType="numeric" />
      </FieldRow>
      {employee('l1Reporting', 'ReportingManagerL1', 'Reporting Manager L1', 'L1 Manager')}
      {employee('l2Reporting', 'ReportingManagerL2', 'Reporting Manager L2', 'L2 Manager')}
      <SearchSelectField<QualificationItem>
        {...picks('requiredEducation', lists.qualifications, 'ID', 'QualificationName')}
        label="Required Qualification"
        mandatory={!form.requiredEducation || isRequired('RequiredQualification')}
        addTitle="Add Required Educations"
      />
      <Text kind="small" style={styles.caption}>
        Total Experience (In Years)
        {isRequired('TotalExp') && <Text style={styles.star}> *</Text>}
      </Text>
      <FieldRow>
        <Field {...text('minYrsofExp', 'Minimum Experience')} keyboardType="numeric" />
        <Field {...text('maxYrsOfExp', 'Maximum Experience')} keyboardType="numeric" onBlur={checkMaxExperience} />
      </FieldRow>
      <Field {...text('technology', 'Skill Stack', 'SkillStack')} multiline />
      <Field {...text('coreResponsibilities', 'Role and Responsibilities', 'RolesandResponsibility')} multiline />
      <RichTextEditor
        {...request.html('jobDescription')}
        enableInput
        label="Job Description"
        placeholder="Job Description"
        mandatory={isRequired('JobDescription')}
      />
    </>
  );
}

const onsiteTravel = [
  ['Y', 'Yes'],
  ['N', 'No'],
] as const;

const styles = StyleSheet.create({
  caption: { marginTop: 4, marginBottom: -2, color: look.secondaryText },
  star: { color: look.delete },
});
