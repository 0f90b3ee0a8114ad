import type { DetailColumn } from '@/component/request/DetailColumns';
import { formatDate } from '@/core/dates';
import { sameId } from '@/core/sameId';

import { isMissing } from '../isMissing';
import type { EmploymentTypeItem, OrgEmployee, RRSDetailRow } from './types';

/** What a requisition only names by id, or as a cipher; each is empty as long as it is not known. */
export interface Known {
  employees: readonly OrgEmployee[];
  employmentTypes: readonly EmploymentTypeItem[];
  budget: string | number | undefined;
}

export const shownDay = (date: string | null | undefined) => formatDate(date, 'DD-MMM-YYYY', 'written');
const shownTime = (date: string | null | undefined) => formatDate(date, 'hh:mm A', 'device');

const span = (from: string, to: string) => (from || to ? `${from} To ${to}` : '');

/** The particulars of a requisition, in the order in which they are read. */
export function requisitionDetails(row: RRSDetailRow, known: Known): DetailColumn[] {
  const selectors = String(row.ApprovedBy ?? '')
    .split(',')
    .flatMap((id) => known.employees.filter(({ EmployeeID }) => sameId(EmployeeID, id.trim())))
    .map(({ Name }) => Name)
    .join(', ');
  const type = known.employmentTypes.find(({ EmploymentTypeID }) => sameId(EmploymentTypeID, row.EmploymentType));

  return [
    ['RRS ID', row.RRSNumber, 'strong'],
    ['RRS Title', String(row.RRSTitle ?? '').replaceAll('_', ' ')],
    ['Created Date', shownDay(row.RRSCreationDate)],
    ['Client Name', row.ClientName],
    ['BU Name', row.OrganizationUnit],
    ['Hiring Manager', row.HiringManagerName],
    ['Resume Selectors', selectors],
    ['Project Name', row.ProjectName],
    ['Position Title', row.EmployeeDesignation],
    ['Position', row.NoOfPositions],
    ['Billing Type', row.BillingType],
    ['Reason for Hire', row.HiringReasonName],
    ['Date of Hire', shownDay(row.BillingStartDate)],
    ['Allocation Duration', span(shownDay(row.ResourceRequiredFrom), shownDay(row.ResourceRequiredTo))],
    ['Shift Time', span(shownTime(row.WorkTimingFrom), shownTime(row.WorkTimingTo))],
    ['Job Location', row.JobLocationName],
    ['Onsite Travel', row.OnsiteTravel === 'N' ? 'No' : 'Yes'],
    ['Employment Type', type?.EmploymentType],
    ['Budget (MAX)', `${row.CTCCurrency ?? ''} ${isMissing(known.budget) ? '' : known.budget}`.trim(), 'strong'],
    ['Reporting Manager L1', row.L1ReportingName],
    ['Reporting Manager L2', row.L2ReportingName],
    ['Required Qualification', row.RequiredEducationName],
    ['Total Experience (In Years)', `Min : ${row.MinYrsofExp ?? ''}  Max : ${row.MaxYrsOfExp ?? ''}`],
    ['Skill Stack', row.Technology, 'long'],
    ['Skill And Responsibility Details', row.CoreResponsibilities, 'long'],
  ];
}
