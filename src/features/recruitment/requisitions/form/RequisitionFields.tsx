import { StyleSheet, View } from 'react-native';

import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import { DetailColumns } from '@/component/request/DetailColumns';
import { FieldRow } from '@/component/screen/FieldRow';
import { DateField } from '@/controls/DateField';
import { RichTextEditor } from '@/controls/RichTextEditor';
import { SearchableDropdown } from '@/controls/SearchableDropdown';
import { SearchSelectField } from '@/controls/SearchSelectField';
import { SelectOrEnterDropdown } from '@/controls/SelectOrEnterDropdown';
import { SideChoice } from '@/controls/SideChoice';
import { TimeField } from '@/controls/TimeField';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import type { FormFields } from '@/core/useForm';
import { useToday } from '@/core/useToday';

import { LabeledDropdown } from '../../LabeledDropdown';
import type { Id } from '../../types';
import type { OrgEmployee, PageConfigKey, QualificationItem, RoleItem, RRSDetailRow } from '../types';
import { endsTooEarly, yearsOf } from './checks';
import type { FormLists } from './load';
import { isLocked, type Mode, type Requisition } from './requisition';
import { SupportDocument } from './SupportDocument';

interface RequisitionFieldsProps {
  request: FormFields<Requisition>;
  mode: Mode;
  lists: FormLists;
  /** The stored requisition. */
  row: RRSDetailRow | undefined;
  businessUnit: string;
  /** Where the document lies that the requisition has already. */
  document: string;
  /** Whether a requisition was made for each position already. */
  isBegun: boolean;
  onSelectRole: (role: RoleItem) => void;
  mayPickOrganization: boolean;
  onSelectOrganization: (employerId: Id) => void;
}

/** A list to choose from, with the words of its field. */
interface Choice<Row> {
  options: Row[];
  id: keyof Row;
  name: keyof Row;
  heading: string;
  /** Stands in the empty field. */
  defaultText: string;
  searchPlaceHolder: string;
}

/** The particulars of a requisition. */
export function RequisitionFields(props: RequisitionFieldsProps) {
  const { request, mode, lists, row, businessUnit, document, isBegun } = props;
  const { form, change } = request;
  const today = useToday();

  const shared = (field: keyof Requisition) => ({
    disabled: isLocked(mode, field) || (isBegun && field === 'noOfPositions'),
    fault: request.value(field).fault,
  });
  const isRequired = (key: PageConfigKey) => !!lists.config[key]?.required;

  const choice = <Row,>(field: keyof Requisition, key: PageConfigKey, { id, name, ...list }: Choice<Row>) => (
    <SearchableDropdown
      {...shared(field)}
      {...list}
      selected={list.options.find((one) => sameId(one[id] as Id, form[field] as Id))}
      showManatory={isRequired(key)}
      searchKey={name}
      rowKeyExtractor={(one) => one[id] as Id}
      rowValueExtractor={(one) => String(one[name] ?? '')}
      onSelectItem={(one) => change({ [field]: String(one[id]) })}
    />
  );
  const employee = (field: keyof Requisition, key: PageConfigKey, heading: string, defaultText = heading) =>
    choice(field, key, {
      ...{ options: lists.employees, id: 'EmployeeID', name: 'Name', heading, defaultText },
      searchPlaceHolder: `Search ${defaultText}`,
    });

  /** What was typed is in no list, but stands in the field. */
  const typed = <Row,>(options: Row[], text: string, name: keyof Row, id: keyof Row) =>
    options.find((one) => one[name] === text) ?? (text ? ({ [name]: text, [id]: -1 } as Row) : null);

  const picks = <Row extends object>(
    field: 'approvedBy' | 'requiredEducation',
    options: Row[],
    id: keyof Row,
    name: keyof Row,
  ) => ({
    ...shared(field),
    several: true as const,
    options,
    uniqueKey: id,
    searchKey: name,
    value: String(form[field] ?? '')
      .split(',')
      .filter((one) => one.trim())
      // Whoever has left the list stays chosen.
      .map((one) => options.find((row) => sameId(row[id] as Id, one.trim())) ?? ({ [id]: one, [name]: one } as Row)),
    onChange: (rows: Row[]) => change({ [field]: rows.map((one) => one[id]).join() }),
  });

  const text = (field: keyof Requisition, label: string, key?: PageConfigKey) => ({
    ...shared(field),
    label,
    mandatory: !!key && isRequired(key),
    value: String(form[field] ?? ''),
    onChangeText: (value: string) => change({ [field]: value }),
  });
  const day = (field: keyof Requisition, label: string, key: PageConfigKey) => ({
    ...shared(field),
    label,
    mandatory: isRequired(key),
    value: form[field] as string,
    min: today,
    onChange: (value: string) => change({ [field]: value }),
  });
  const time = (field: 'startTime' | 'endTime', label: string) => ({
    ...shared(field),
    label,
    mandatory: isRequired('ShiftTime'),
    value: form[field],
    onChange: (value: string) => {
      const picked = formatDate(`${today}T${value}`, 'hh:mm A', 'written');
      if (field === 'endTime' && endsTooEarly(form.startTime, picked)) {
        return showFlashMessage('End time should be grater than Start time');
      }
      change({ [field]: picked });
    },
  });

  const setMinExperience = (years: string) => {
    if (yearsOf(years) > yearsOf(form.maxYrsOfExp)) {
      return showFlashMessage('Min experience should be less than Max experience');
    }
    change({ minYrsofExp: years });
  };
  /** Its first digit alone may well be less than the minimum. */
  const checkMaxExperience = () => {
    if (yearsOf(form.maxYrsOfExp) < yearsOf(form.minYrsofExp)) {
      showFlashMessage('Max expereince should be grater than Min experience');
    }
  };

  return (
    <View style={styles.fields}>
      {props.mayPickOrganization && (
        <LabeledDropdown
          options={lists.organisations}
          selected={lists.organisations.find(({ Employerid }) => sameId(Employerid, form.employerId))}
          defaultText="Select Organization"
          disabled={isLocked(mode, 'employerId') || isBegun}
          rowKeyExtractor={({ Employerid }) => Employerid}
          rowValueExtractor={({ EmployerName }) => EmployerName}
          onSelectItem={({ Employerid }) => props.onSelectOrganization(Employerid)}
        />
      )}
      <Text role="heading" kind="title">
        RRS PARTICULARS
      </Text>
      {row && (mode === 'eu' || mode === 'seu') && (
        <DetailColumns
          items={[
            ['RRS ID', String(row.RRSNumber)],
            ['Created Date', formatDate(row.RRSCreationDate, 'DD-MMM-YYYY', 'written')],
            ['RRS Title', row.RRSTitle.replaceAll('_', '_\u200b'), 'wide'],
          ]}
        />
      )}
      <FieldRow>
        <SelectOrEnterDropdown
          {...shared('clientName')}
          options={lists.clients}
          selected={typed(lists.clients, form.clientName, 'TRRClientName', 'TRRSClientid')}
          heading="Client"
          defaultText="Select/Enter Client"
          showManatory={isRequired('ClientName')}
          searchKey="TRRClientName"
          searchPlaceHolder="Search client"
          objectKeys={{ keyName: 'TRRClientName', keyId: 'TRRSClientid' }}
          rowKeyExtractor={({ TRRSClientid }) => TRRSClientid}
          rowValueExtractor={({ TRRClientName }) => TRRClientName}
          onSelectItem={({ TRRClientName }) => change({ clientName: TRRClientName })}
        />
        {choice('businessUnitid', 'BUName', {
          ...{ options: lists.units, id: 'UnitId', name: 'UnitName', heading: businessUnit },
          ...{ defaultText: 'Business Units', searchPlaceHolder: `Search ${businessUnit}` },
        })}
      </FieldRow>
      {employee('hiringManager', 'HiringManager', 'Hiring Manager')}
      <SearchSelectField<OrgEmployee>
        {...picks('approvedBy', lists.employees, 'EmployeeID', 'Name')}
        label={form.approvedBy ? 'Resume Selectors' : 'Resume Selector(s)'}
        mandatory={isRequired('ResumeSelector')}
        addTitle="Add Resume Selectors"
      />
      <Field {...text('projectName', 'Project Name', 'ProjectName')} />
      <FieldRow shares={[2, 1]}>
        <SelectOrEnterDropdown
          {...shared('designationid')}
          options={lists.roles}
          selected={typed(lists.roles, form.designationid, 'Title', 'ID')}
          heading="Position Title"
          defaultText="Select/Enter Position"
          showManatory={isRequired('PositionTitle')}
          searchKey="Title"
          searchPlaceHolder="Search Position"
          objectKeys={{ keyName: 'Title', keyId: 'ID' }}
          rowKeyExtractor={({ ID }) => ID}
          rowValueExtractor={({ Title }) => Title}
          onSelectItem={props.onSelectRole}
        />
        <Field {...text('noOfPositions', 'Positions', 'NoOfPosition')} keyboardType="numeric" />
      </FieldRow>
      <FieldRow>
        {choice('billingid', 'BillingType', {
          ...{ options: lists.billing, id: 'BillingId', name: 'BillingType', heading: 'Select Billing' },
          ...{ defaultText: 'Billing Type', searchPlaceHolder: 'Search Billing' },
        })}
        {choice('hiringReasonID', 'ReasonForHire', {
          ...{ options: lists.reasons, id: 'HiringReasonId', name: 'HiringReasonName', heading: 'Hiring Reason' },
          ...{ defaultText: 'Reason for Hire', searchPlaceHolder: 'Search Hiring reason' },
        })}
      </FieldRow>
      <DateField {...day('billingStartDate', 'Date of Hire', 'DateOfHire')} />
      <FieldRow>
        <DateField {...day('resourceRequiredFrom', 'Allocation Start', 'AllocationDuration')} isNarrow />
        <DateField {...day('resourceRequiredTo', 'Allocation End', 'AllocationDuration')} isNarrow />
      </FieldRow>
      <FieldRow>
        <TimeField {...time('startTime', 'Shift Start Time')} />
        <TimeField {...time('endTime', 'Shift End Time')} />
      </FieldRow>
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
        ...{ defaultText: 'Employment Type', searchPlaceHolder: 'Search Employment Type' },
      })}
      <FieldRow shares={[1, 2]}>
        {choice('cTCCurrency', 'Budget', {
          ...{ options: lists.currencies, id: 'CurrencyId', name: 'CurrencyName', heading: 'Budget (Max)' },
          ...{ defaultText: 'Budget (Max)', searchPlaceHolder: 'Search Currency Name' },
        })}
        <Field {...text('maxCTCInput', 'Budget')} keyboardType="numeric" maxLength={15} />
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
        <Field {...text('minYrsofExp', 'Minimum Experience')} keyboardType="numeric" onChangeText={setMinExperience} />
        <Field {...text('maxYrsOfExp', 'Maximum Experience')} keyboardType="numeric" onBlur={checkMaxExperience} />
      </FieldRow>
      <Field {...text('technology', 'Skill Stack', 'SkillStack')} multiline maxLength={1000} />
      <Field
        {...text('coreResponsibilities', 'Role and Responsibilities', 'RolesandResponsibility')}
        multiline
        maxLength={1000}
      />
      <RichTextEditor
        {...request.html('jobDescription')}
        enableInput
        label="Job Description"
        placeholder="Job Description"
        mandatory={isRequired('JobDescription')}
      />
      <SupportDocument
        value={form.uploadedFile}
        onChange={(uploadedFile) => change({ uploadedFile })}
        stored={document ? row : undefined}
      />
    </View>
  );
}

const onsiteTravel = [
  ['Y', 'Yes'],
  ['N', 'No'],
] as const;

const styles = StyleSheet.create({
  fields: { padding: 16, gap: 10, backgroundColor: AppConstants.whiteColor },
  caption: { marginTop: 4, marginBottom: -2, color: look.secondaryText },
  star: { color: look.delete },
});
