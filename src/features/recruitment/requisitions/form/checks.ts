import { dayOf } from '@/core/dates';
import { trimHTMLTags } from '@/core/messages';
import { hasDecimalComma } from '@/core/money';
import type { Checks } from '@/core/useForm';

import { isMissing } from '../../isMissing';
import { isAmount } from '../../plainAmount';
import { firstFault, hasNamed, lacksDemanded } from '../skillRows';
import type { PageConfig, PageConfigKey } from '../types';
import { isLocked, type Mode, type Requisition } from './requisition';

/** What is chosen from a list has an id above zero. */
const isNone = (value: unknown) => isMissing(value) || Number(value) === 0;
const isNoNumber = (value: unknown) => !(Number(value) > 0);
const isTextless = (html: string) => isMissing(trimHTMLTags(html).replace(/&nbsp;/g, ' '));

/** A time such as "09:30 PM" in minutes. */
const minutesOf = (time: string) => {
  const [, hours, minutes, half] = /^(\d\d?):(\d\d) ([AP])M$/i.exec(time) ?? [];
  return (Number(hours) % 12) * 60 + Number(minutes) + (half?.toUpperCase() === 'P' ? 720 : 0);
};

/** Whether the shift ends before it begins, as the form does not take it; NaN, where a time is missing, is never so. */
export const endsTooEarly = (start: string, end: string) => minutesOf(end) < minutesOf(start);

/** A comma before the cents would be read as one between thousands, and a point between thousands as one before cents. */
const isMisread = (text: string) => /,\d\d?$|\d{4},/.test(text) || (hasDecimalComma() && /^\d{1,3}\.\d{3}$/.test(text));
const isBudget = (text: string) => isMissing(text) || (isAmount(text) && !isMisread(text.trim()));
const budgetCheck = ({ maxCTCInput }: Requisition) =>
  ['maxCTCInput', !isBudget(maxCTCInput), 'Please enter the budget as 62,000.50'] as const;

export const lowMaximum = 'Max expereince should be grater than Min experience';
export const hasLowMaximum = ({ minYrsofExp, maxYrsOfExp }: Requisition) => yearsOf(maxYrsOfExp) < yearsOf(minYrsofExp);

/** What is missing before a requisition can be kept. */
export const saveChecks =
  (businessUnit: string) =>
  (form: Requisition): Checks<Requisition> => [
    ['businessUnitid', isNone(form.businessUnitid), `Please select ${businessUnit}`],
    ['designationid', isNone(form.designationid), 'Please select Position Title'],
    ['noOfPositions', isNoNumber(form.noOfPositions), 'Enter number of positions'],
    ['hiringReasonID', isNone(form.hiringReasonID), 'Please select Hiring reason'],
    ['technology', isMissing(form.technology), 'Please enter Skill Stack'],
    budgetCheck(form),
    ['maxYrsOfExp', hasLowMaximum(form), lowMaximum],
  ];

interface Rules {
  mode: Mode;
  config: PageConfig;
  businessUnit: string;
}

/** What is wrong before it can be handed in, in the order of the form; what is locked cannot be mended and is left alone. */
export const submitChecks =
  ({ mode, config, businessUnit }: Rules) =>
  (form: Requisition): Checks<Requisition> => {
    const lacks = (key: PageConfigKey, isLacking: boolean) => !!config[key]?.required && isLacking;
    const [hire, from, to] = [form.billingStartDate, form.resourceRequiredFrom, form.resourceRequiredTo].map((day) =>
      dayOf(day, 'written'),
    );
    const { startTime, endTime, minYrsofExp, maxYrsOfExp } = form;
    const checks: Checks<Requisition> = [
      ['clientName', lacks('ClientName', isMissing(form.clientName)), 'Enter the client name'],
      ['businessUnitid', lacks('BUName', isNone(form.businessUnitid)), `Please select ${businessUnit}`],
      ['projectName', lacks('ProjectName', isMissing(form.projectName)), 'Enter the project name'],
      ['designationid', lacks('PositionTitle', isNone(form.designationid)), 'Please select Position Title'],
      ['noOfPositions', lacks('NoOfPosition', isNoNumber(form.noOfPositions)), 'Enter number of positions'],
      ['billingid', lacks('BillingType', isNone(form.billingid)), 'Please select Billing Type'],
      ['hiringReasonID', lacks('ReasonForHire', isNone(form.hiringReasonID)), 'Please select Hiring reason'],
      ['billingStartDate', lacks('DateOfHire', !hire), 'Please select Date of Hire'],
      ['resourceRequiredFrom', lacks('AllocationDuration', !from), 'Please select Allocation start date'],
      ['billingStartDate', hire > from, 'Please select Date Of Hire less than or equal to Allocation Start Date.'],
      ['resourceRequiredTo', lacks('AllocationDuration', !to), 'Please select Allocation end date'],
      ['resourceRequiredFrom', from >= to, 'Required from date cannot be greater than or equal to required to date.'],
      ['startTime', lacks('ShiftTime', isMissing(startTime)), 'Please select shift start time '],
      ['endTime', lacks('ShiftTime', isMissing(endTime)), 'Please select shift end time '],
      ['endTime', minutesOf(startTime) === minutesOf(endTime), 'Time should not be same.'],
      ['endTime', endsTooEarly(startTime, endTime), 'To time should not be less than From time.'],
      ['jobLocation', lacks('JobLocation', isNone(form.jobLocation)), 'Please select Job location'],
      ['employmentType', lacks('EmploymentType', isMissing(form.employmentType)), 'Please select Employment Type'],
      budgetCheck(form),
      ['minYrsofExp', lacks('TotalExp', isMissing(minYrsofExp)), 'Please enter Min year of experience'],
      ['maxYrsOfExp', lacks('TotalExp', isMissing(maxYrsOfExp)), 'Please enter Max year of experience'],
      [
        'maxYrsOfExp',
        yearsOf(maxYrsOfExp) <= yearsOf(minYrsofExp),
        'Maximum experience should be greater than minimum experience',
      ],
      ['technology', lacks('SkillStack', isMissing(form.technology)), 'Please enter Skill Stack'],
      [
        'coreResponsibilities',
        lacks('RolesandResponsibility', isMissing(form.coreResponsibilities)),
        'Please enter Role and Responsibilities',
      ],
      [
        'requiredEducation',
        lacks('RequiredQualification', isMissing(form.requiredEducation)),
        'Please select atleast one Qualification',
      ],
      ['jobDescription', lacks('JobDescription', isTextless(form.jobDescription)), 'Please enter job description'],
      ['skills', lacks('AssessmentAreas', !hasNamed(form.skills)), 'Please add atleast one skill details'],
      ['skills', lacksDemanded(form.skills, form.demanded?.skills ?? []), 'Please add all mandatory skills'],
      ['skills', firstFault(form.skills), firstFault(form.skills)?.words ?? ''],
    ];
    return checks.filter(([field]) => !field || !isLocked(mode, field));
  };

/** Not a number where nobody has typed one: no comparison holds for it. */
const yearsOf = (text: unknown) => parseInt(String(text), 10);
