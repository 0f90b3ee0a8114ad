import type { Id } from '@/core/types';

import { nameOf, type Claimant, type SplitWithRow } from './claimForm';

export const emptyRow: SplitWithRow = {
  EmployerId: '',
  EmployeeId: '',
  EmpNameID: '',
  GradeId: 0,
  ProjectId: '',
  splitPercentage: '',
};

export const employeeIn = (employee: Claimant) => ({
  EmployerId: employee.EmployerId as Id,
  EmployeeId: employee.EmployeeId as Id,
  EmpNameID: nameOf(employee),
  GradeId: employee.GradeId,
});

/** Who shares a claim: the user alone as long as nothing was entered. */
export const rowsOf = (rows: SplitWithRow[], self: Claimant): SplitWithRow[] =>
  rows.length ? rows : [{ ...emptyRow, ...employeeIn(self) }];
