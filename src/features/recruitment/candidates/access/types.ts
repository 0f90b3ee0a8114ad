import type { Id } from '@/core/types';

// The records as the server sends them, spellings included.

/** One column of a provider's table. */
export interface AllocationColumn {
  RALabel: string | null;
  RAValues: (string | number | null)[] | null;
  /** Of the first column: where each of its units works. */
  BULocationValues?: (string | null)[] | null;
}

/** Somebody who lends people to projects. */
export interface ResourceAllocationProvider {
  EmployeeId: Id;
  Employerid: Id;
  FullName: string | null;
  Designation: string | null;
  /** 0 while nobody has decided, 1 for approved, 2 for rejected. */
  IsApproved: 0 | 1 | 2;
  RAData: AllocationColumn[] | null;
}

export interface ResourceAllocationDecision {
  EmployeeId: Id;
  EmployerId: Id;
  IsApproved: 1 | 2;
}

/** An organisation whose providers the user manages. */
export interface GlobalAccessEmployer {
  Employerid: Id;
  EmployerName: string | null;
}
