import { sameId } from '@/core/sameId';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { Id, UserInfo } from '@/core/types';
import type { Checks } from '@/core/useForm';
import { recordsIn } from '@/core/useList';
import type { EmployeeSearchRecord } from '@/features/travel/types';

import { askedWith, itemToChange } from '../item/expenseItem';
import { isPart, lacksParts, partsOf } from '../parts';
import type { ApprovedTravelRequest, ExpenseRequestView, ExpenseSummaryItem } from '../types';

/** Whom a claim is for. */
export type Claimant = Pick<
  EmployeeSearchRecord,
  'EmployeeId' | 'EmployerId' | 'FullName' | 'EmploymentNumber' | 'Designation' | 'BUName' | 'GradeId'
>;

/** One of those who share a claim, with their part of it. Empty is what is not entered yet. */
export interface SplitWithRow {
  EmployerId: Id;
  EmployeeId: Id;
  /** The name with the number. */
  EmpNameID: string;
  GradeId: number;
  ProjectId: number | '';
  splitPercentage: number | '';
  /** It is with its approver, and stays as it is. */
  isSubmitted?: boolean;
}

export interface ClaimForm {
  /** For oneself, for a member of the team, or shared; empty for a stored claim that is not shared. */
  onBehalf: '' | 'S' | 'T' | 'SW';
  member: EmployeeSearchRecord | null;
  split: SplitWithRow[];
  isAdvanceRequest: boolean;
  purpose: string;
  travelRequest: Pick<ApprovedTravelRequest, 'TravelRequestId' | 'CustomTravelReqId'> | null;
  items: ExpenseSummaryItem[];
}

export const emptyClaim: ClaimForm = {
  onBehalf: 'S',
  member: null,
  split: [],
  isAdvanceRequest: false,
  purpose: '',
  travelRequest: null,
  items: [],
};

export const nameOf = ({ FullName, EmploymentNumber }: Pick<Claimant, 'FullName' | 'EmploymentNumber'>) =>
  `${FullName} (${EmploymentNumber})`;

/** The signed-in user, as far as the session tells. */
export const claimantFrom = (user: UserInfo): Claimant => ({
  EmployeeId: Number(user.EmployeeID),
  EmployerId: Number(user.Employerid),
  FullName: user.Name,
  EmploymentNumber: user.EmploymentNumber ?? '',
  Designation: user.Designation ?? '',
  BUName: '',
  GradeId: 0,
});

/** Whose claim is being changed. */
export const claimantOf = (claim: ExpenseRequestView, GradeId: number): Claimant => ({
  EmployeeId: Number(claim.SubmittedFor),
  EmployerId: Number(claim.EmployerId),
  FullName: claim.EmployeeName,
  EmploymentNumber: claim.EmploymentNumber,
  Designation: claim.EmpDesignation,
  BUName: claim.DeptName,
  GradeId,
});

/**
 * Whether the user divides this claim here: a draft of their own, or one of which parts are missing. All others keep their
 * share as it is stored.
 */
export const isDividedHere = (claim: ExpenseRequestView, records: ExpenseRequestView[]) =>
  getTNEConfig().SplitWith.Visible &&
  isPart(claim) &&
  !claim.RootExpenseId &&
  (claim.RequestStatus === 'Saved As Draft' || lacksParts(claim, records));

/** A stored claim, to be changed. */
export function claimToChange(claim: ExpenseRequestView, records: ExpenseRequestView[]): ClaimForm {
  const isDivided = isDividedHere(claim, records);
  return {
    onBehalf: isDivided ? 'SW' : '',
    member: null,
    split: !isDivided
      ? []
      : partsOf(records).map((part) => ({
          EmployerId: part.EmployerId,
          EmployeeId: part.EmployeeID ?? '',
          EmpNameID: nameOf({ FullName: part.EmployeeName, EmploymentNumber: part.EmploymentNumber }),
          GradeId: 0,
          ProjectId: part.ProjectID ?? '',
          splitPercentage: part.ExpensePercentage ?? '',
          isSubmitted: Number(part.IsSubmitted) === 1,
        })),
    isAdvanceRequest: !!claim.IsAdvanceRequest,
    purpose: String(claim.Purpose ?? ''),
    travelRequest: Number(claim.TravelRequestId)
      ? { TravelRequestId: claim.TravelRequestId, CustomTravelReqId: claim.CustomTravelRequestId ?? '' }
      : null,
    items: recordsIn(claim.ExpenseTypeList).map((item) =>
      itemToChange(item, isDivided ? claim.ExpensePercentage : null),
    ),
  };
}

/** What its owner asks for. */
export const askedIn = (claim: ExpenseRequestView) => [
  claim.Purpose,
  claim.TravelRequestId,
  claim.IsAdvanceRequest,
  recordsIn(claim.ExpenseTypeList).map(askedWith),
];

const splitChecks = (rows: SplitWithRow[], userId: Id): Checks<ClaimForm> => {
  const total = rows.reduce((sum, { splitPercentage }) => sum + Number(splitPercentage), 0);
  const ids = rows.map(({ EmployeeId }) => String(EmployeeId));
  return [
    ...rows.flatMap(({ EmployeeId, EmpNameID, ProjectId, splitPercentage }, index): Checks<ClaimForm> => [
      [null, !EmployeeId, `Please select an employee at position ${index + 1}`],
      [null, !ProjectId, `Please select a project for ${EmpNameID}`],
      [null, splitPercentage === '', `Please enter split percentage for ${EmpNameID}`],
      [null, Number(splitPercentage) <= 0, 'Splitting percentage should be greater than zero'],
      [null, Number(splitPercentage) >= 100, 'Splitting percentage can not be 100%'],
    ]),
    [null, !rows.some(({ EmployeeId }) => sameId(EmployeeId, userId)), 'Please add self details in split with'],
    [null, new Set(ids).size < ids.length, 'You can not split request with same employee on multiple time.'],
    [null, rows.length < 2, 'Please add employee details in split with'],
    [null, total > 100, 'Total split percentage should not be greater than 100%'],
    [null, total !== 100, 'Total split percentage should be 100%'],
  ];
};

export const noItems = 'Please add atleast one expense.';

/** `rows` are those who share the claim; none when it is not shared. */
export const claimChecks =
  (rows: SplitWithRow[] | null, userId: Id) =>
  (form: ClaimForm): Checks<ClaimForm> => [
    ...(rows ? splitChecks(rows, userId) : []),
    [null, !form.items.length, noItems],
  ];
