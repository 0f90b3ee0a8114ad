import { dayOf } from '@/core/dates';
import { removeFormat } from '@/core/money';
import type { Id } from '@/core/types';
import type { Fault } from '@/core/useForm';

import { withValue } from '../../cells';
import { isMissing } from '../../isMissing';
import { RecruitmentTemplates } from '../../RecruitmentTemplates';
import type { FormCell } from '../../types';
import type { TemplateAnswerEntry } from '../questions';
import {
  employmentFields,
  inputOf,
  jobFields,
  otherInformationFields,
  payGroups,
  personalFields,
  softSkillFields,
  type HRField,
} from './recordFields';
import type { HRRecord } from './hrTemplates';
import type { SectionKey } from './sections';

/** The lists of records that HR writes. Most hold one record, some a row for each thing. */
export interface HRRecords {
  personalDetails: HRRecord[];
  educationalDetails: HRRecord[];
  employmentDetails: HRRecord[];
  hrSoftSkillsDetails: HRRecord[];
  ctcDetails: HRRecord[];
  recommendationDetails: HRRecord[];
  /** New ones: on the current salary, the expected, the negotiated and the recommended one. */
  comments: HRRecord[];
  otherDetails: HRRecord[];
  compatibilityMatrix: HRRecord[];
}

export interface HRAnswers {
  personalityTraits: TemplateAnswerEntry[];
  miscellaneous: TemplateAnswerEntry[];
  panelFeedback: TemplateAnswerEntry[];
}

export interface HRForm extends HRRecords, HRAnswers {
  /** Further questions, with what was said. */
  additionalInfo: HRRecord[];
}

/** Whose records they are. */
export interface HRIds {
  createdBy: Id;
  candidateId: Id;
  interviewId: Id;
  /** The user's own organisation, under which comments are kept, and the requisition's. */
  employerId: Id;
  rrsEmployer: Id;
}

type Sets = readonly (readonly Record<string, any>[] | undefined)[];

/** What the firm tells of a candidate's history, as records: its sets have no names, only an order. */
export function recordsOf(sets: Sets, readOnly: boolean, ids: HRIds): HRRecords {
  const { createdBy, candidateId, interviewId } = ids;
  const given = [readOnly, createdBy, candidateId, interviewId] as const;
  const ctc = RecruitmentTemplates.ctcDetails(sets[6], ...given);
  const recommendation = RecruitmentTemplates.recommendationDetails(sets[7], ...given);
  return {
    employmentDetails: RecruitmentTemplates.employmentDetails(sets[1], ...given),
    educationalDetails: RecruitmentTemplates.educationalDetails(sets[2], ...given),
    personalDetails: [RecruitmentTemplates.personalDetail(sets[3], ...given)],
    hrSoftSkillsDetails: RecruitmentTemplates.hrSoftSkillsDetails(sets[4], ...given),
    otherDetails: [RecruitmentTemplates.otherDetails(sets[5], ...given)],
    ctcDetails: [ctc],
    recommendationDetails: [recommendation],
    comments: newComments({ ctc, recommendation }, ids),
    compatibilityMatrix: [RecruitmentTemplates.compatibilityMatrix(sets[8], readOnly, createdBy, candidateId)],
  };
}

/** A blank comment for each of the four salaries, tied to the record that it is about. */
export function newComments(of: { ctc: HRRecord; recommendation: HRRecord }, ids: HRIds): HRRecord[] {
  const [blank] = RecruitmentTemplates.ctcComments([], false, ids.createdBy, ids.candidateId, ids.interviewId);
  return payGroups.map(({ code }, priority) => {
    const numbered: HRRecord = { ...blank, priority: { value: priority } as FormCell };
    const named = withValue(withValue(numbered, 'commentFor', code), 'employerid', ids.employerId);
    return code === 'R'
      ? withValue(named, 'recommendationId', of.recommendation.recommendationId.value)
      : withValue(named, 'cTCDetailsid', of.ctc.cTCDetailId.value);
  });
}

// Rows

export type RowList = 'educationalDetails' | 'employmentDetails' | 'hrSoftSkillsDetails' | 'additionalInfo';

export const blankRow = (list: RowList, { createdBy, candidateId, interviewId, rrsEmployer }: HRIds): HRRecord =>
  list === 'additionalInfo'
    ? RecruitmentTemplates.additionalInfo([], false, createdBy, interviewId, rrsEmployer)[0]
    : RecruitmentTemplates[list]([], false, createdBy, candidateId, interviewId)[0];

/** The list without a row; a blank one takes the place of the last. */
export function withoutRow(rows: readonly HRRecord[], row: HRRecord, list: RowList, ids: HRIds) {
  const left = rows.filter((one) => one !== row);
  return left.length ? left : [blankRow(list, ids)];
}

// What the firm has stored

/** Where each list of records has the firm's id of a row. */
const ids = {
  personalDetails: 'personalDetailId',
  educationalDetails: 'eucationDetailId',
  employmentDetails: 'employerDetailId',
  hrSoftSkillsDetails: 'skillDetailId',
  otherDetails: 'jobFitId',
  ctcDetails: 'cTCDetailId',
  recommendationDetails: 'recommendationId',
  compatibilityMatrix: 'compatibilityID',
} as const;
export type StoredList = keyof typeof ids;

const idOf = (record: HRRecord, id: string) => String(record[id].value || 0);

/** The rows with the ids under which they are stored now: what has none takes those that have come since, in order. */
function rowsWithIds(rows: HRRecord[], stored: HRRecord[], before: HRRecord[], id: string) {
  const [own, theirs, known] = [rows, stored, before].map((records) => records.map((record) => idOf(record, id)));
  const free = stored.filter((_, i) => !own.includes(theirs[i]) && !known.includes(theirs[i]));
  return rows.map((row, i) => {
    const found = theirs.includes(own[i]) ? undefined : free.shift();
    if (!found) return row;
    const named = withValue(row, id, found[id].value);
    // A skill also tells whether the firm has it already.
    return row.isNew ? withValue(named, 'isNew', found.isNew.value) : named;
  });
}

/** The records with their new ids, and nothing else of what is stored; `before` is what was stored before them. */
export const withIds = <Form extends HRRecords>(form: Form, stored: HRRecords, before: HRRecords): Form => ({
  ...form,
  ...Object.fromEntries(
    Object.entries(ids).map(([name, id]) => {
      const list = name as StoredList;
      return [list, rowsWithIds(form[list], stored[list], before[list], id)];
    }),
  ),
});

/** What was written and does not stand among the stored comments yet: the same words may stand there from before. */
export function unsentComments(written: HRRecord[], before: HRRecord[], now: HRRecord[]) {
  const count = (all: HRRecord[], { comment, commentFor }: HRRecord) =>
    all.filter(
      (one) =>
        String(one.comment.value).trim() === String(comment.value).trim() && one.commentFor.value === commentFor.value,
    ).length;
  return written.filter((one) => !isMissing(one.comment.value) && count(now, one) <= count(before, one));
}

// What is wrong

export interface HRFault {
  section: SectionKey;
  words: string;
}

/** The one that is shown, with the mark for its field. */
export interface ShownFault extends HRFault {
  mark: Fault;
}

/** The mark of a field without which this would be said. */
export const markOf = (fault: ShownFault | undefined, missing: string | undefined) =>
  missing && missing === fault?.words ? fault.mark : undefined;

const isNone = (cell: FormCell | undefined, zeroIsNone = false) =>
  isMissing(cell?.value) || (zeroIsNone && Number(cell?.value) === 0);

export const lacks = (record: HRRecord, { member, missing, zeroIsNone, neededBy }: HRField) =>
  !!missing &&
  isNone(record[member], zeroIsNone) &&
  (!neededBy || neededBy.some((other) => !isNone(record[other], true)));

export const firstMissing = (record: HRRecord, fields: readonly HRField[]) =>
  fields.find((field) => lacks(record, field))?.missing;

/** The first and the last day in the wrong order; equal days are an employment's fault too. */
const isTurned = (from: string, to: string, mayBeEqual: boolean) => {
  const [first, last] = [dayOf(from, 'device'), dayOf(to, 'device')];
  return mayBeEqual ? last < first : last <= first;
};

/** All rows are looked at while only reasons are missing; anything else ends the look. */
function employmentFaults(rows: readonly HRRecord[]) {
  const reason = employmentFields.find(({ member }) => member === 'leaveReason')!;
  const others = employmentFields.filter((field) => field !== reason);
  const faults: string[] = [];
  for (const row of rows) {
    const fault =
      firstMissing(row, others) ??
      (isTurned(row.fromdate.value, row.todate.value, false)
        ? 'From date cannot be greater than or equal to date in employment details.'
        : undefined);
    if (fault) return [...faults, fault];
    if (lacks(row, reason)) faults.push(reason.missing!);
  }
  return faults;
}

/** What a salary lacks. The plain amounts are looked at, not their ciphers. */
export function payFault(form: HRRecords, record: 'ctcDetails' | 'recommendationDetails') {
  const [row] = form[record];
  const isNone = (member: string) => isMissing(row[member]?.value) || Number(row[member].value) === 0;
  for (const { missing, ...group } of payGroups.filter((one) => one.record === record)) {
    if (missing.designation && isMissing(row[group.designation].value)) return missing.designation;
    if (missing.currency && isNone(group.currency)) return missing.currency;
    if (missing.fixed && !removeFormat(row[inputOf(group.fixed)].value)) return missing.fixed;
  }
}

const checks: Partial<Record<SectionKey, (form: HRRecords) => (string | undefined)[]>> = {
  personalDetails: ({ personalDetails: [record] }) => [firstMissing(record, personalFields)],
  employmentDetails: ({ employmentDetails }) => employmentFaults(employmentDetails),
  ctcDetails: (form) => [
    payFault(form, 'recommendationDetails'),
    payFault(form, 'ctcDetails') ?? firstMissing(form.ctcDetails[0], otherInformationFields),
  ],
  hrSoftSkillsDetails: ({ hrSoftSkillsDetails }) => [
    hrSoftSkillsDetails.map((row) => firstMissing(row, softSkillFields)).find(Boolean),
  ],
  otherDetails: ({ otherDetails: [record] }) => [
    firstMissing(record, jobFields) ??
      (isTurned(record.vacationFrom.value, record.vacationTo.value, true)
        ? '"From date cannot be greater than to date."'
        : undefined),
  ],
};

/** Some fields of the salaries' record stand in a section of their own. */
const placeOf = (section: SectionKey, words: string): SectionKey =>
  otherInformationFields.some(({ missing }) => missing === words) ? 'otherInformation' : section;

/** All that keeps an interview from being handed in, in the order of its sections. */
export const hrFaults = (form: HRRecords, sections: readonly SectionKey[]): HRFault[] =>
  sections.flatMap((section) =>
    (checks[section]?.(form) ?? []).flatMap((words) => (words ? [{ section: placeOf(section, words), words }] : [])),
  );
