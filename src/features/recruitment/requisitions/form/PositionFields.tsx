import { Field } from '@/component/basic/Field';
import { FieldRow } from '@/component/screen/FieldRow';
import { DateField } from '@/controls/DateField';
import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { SelectOrEnterDropdown } from '@/controls/dropdown/SelectOrEnterDropdown';
import { TimeField } from '@/controls/TimeField';

import type { OrgEmployee } from '../types';
import { fieldsOf, type FieldsGiven } from './fieldsOf';

interface PositionFieldsProps extends FieldsGiven {
  businessUnit: string;
  onPickTitle: (title: string) => void;
}

/** Who is wanted, for whom, and when. */
export function PositionFields({ businessUnit, onPickTitle, ...given }: PositionFieldsProps) {
  const { lists, request } = given;
  const { form, change } = request;
  const { isRequired, shared, choice, employee, typed, picks, text, day, time } = fieldsOf(given);
  return (
    <>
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
          defaultText={given.isEmptied ? 'Select Position Title' : 'Select/Enter Position'}
          showManatory={isRequired('PositionTitle')}
          searchKey="Title"
          searchPlaceHolder="Search Position"
          objectKeys={{ keyName: 'Title', keyId: 'ID' }}
          rowKeyExtractor={({ ID }) => ID}
          rowValueExtractor={({ Title }) => Title}
          onSelectItem={({ Title }) => {
            change({ designationid: Title });
            onPickTitle(Title);
          }}
        />
        <Field {...text('noOfPositions', 'Positions', 'NoOfPosition')} keyboardType="numeric" />
      </FieldRow>
      <FieldRow>
        {choice('billingid', 'BillingType', {
          ...{ options: lists.billing, id: 'BillingId', name: 'BillingType', heading: 'Select Billing' },
          ...{ defaultText: 'Billing Type', emptiedText: 'Select Billing', searchPlaceHolder: 'Search Billing' },
        })}
        {choice('hiringReasonID', 'ReasonForHire', {
          ...{ options: lists.reasons, id: 'HiringReasonId', name: 'HiringReasonName', heading: 'Hiring Reason' },
          ...{ defaultText: 'Reason for Hire', emptiedText: 'Select Hiring Reason' },
          searchPlaceHolder: 'Search Hiring reason',
        })}
      </FieldRow>
      <DateField {...day('billingStartDate', 'Date of Hire', 'DateOfHire')} />
      <FieldRow>
        <DateField {...day('resourceRequiredFrom', 'Allocation Start', 'AllocationDuration')} />
        <DateField {...day('resourceRequiredTo', 'Allocation End', 'AllocationDuration')} />
      </FieldRow>
      <FieldRow>
        <TimeField {...time('startTime', 'Shift Start Time')} />
        <TimeField {...time('endTime', 'Shift End Time')} />
      </FieldRow>
    </>
  );
}
