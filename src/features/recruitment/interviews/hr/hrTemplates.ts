import { formatDate, now } from '@/core/dates';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { cells, withValue } from '../../cells';
import type { FormCell } from '../../types';
import type { TemplateAnswerEntry } from '../questions';
import {
  compatibilityFields,
  ctcFields,
  educationFields,
  employmentFields,
  jobFields,
  personalFields,
  recommendationFields,
  softSkillFields,
  type HRField,
} from './recordFields';

/** A record that HR writes. Few of its members hold nothing but their value. */
export type HRRecord = Record<string, FormCell>;
type Row = Record<string, any>;
type Rows = readonly Row[] | null | undefined;

const fieldOf = ({ member, from = member[0].toUpperCase() + member.slice(1) }: HRField) => from;

function recordOf(fields: readonly HRField[], row: Row | undefined, readOnly: boolean, ids: Row): HRRecord {
  const values = fields.map((field) => {
    const { member, blank = '', control } = field;
    const name = fieldOf(field);
    const value = row && name !== null ? row[name] : blank;
    return [member, control === 'date' ? value || '' : value];
  });
  return cells({ ...Object.fromEntries(values), ...ids }, readOnly);
}

type Build<Made> = (rows: Rows, readOnly: boolean, createdBy: Id, candidateId: Id, interviewId: Id) => Made;

const idsOf = (createdBy: Id, candidateid: Id, hrInterviewId: Id) => ({ createdBy, candidateid, hrInterviewId });

/** From the first row, or blank. */
const one =
  (fields: readonly HRField[], finish = (record: HRRecord, _row: Row): HRRecord => record): Build<HRRecord> =>
  (rows, readOnly, ...ids) => {
    const [row] = recordsIn(rows as Row[]);
    const record = recordOf(fields, row, readOnly, idsOf(...ids));
    return row ? finish(record, row) : record;
  };

/** One for each row, and a blank one when there is none. */
const list =
  (fields: readonly HRField[]): Build<HRRecord[]> =>
  (rows, readOnly, ...ids) => {
    const stored = recordsIn(rows as Row[]);
    return (stored.length ? stored : [undefined]).map((row) => recordOf(fields, row, readOnly, idsOf(...ids)));
  };

const withValues = (record: HRRecord, values: Row) =>
  Object.entries(values).reduce((changed, [member, value]) => withValue(changed, member, value), record);

const clock = (time: string | null) => formatDate(time, 'hh:mm A', 'UTC');

type Answers = readonly TemplateAnswerEntry[] | null;

const answersOf =
  (template: string) =>
  (answers: Answers, readOnly: boolean, createdBy: Id, interviewId: Id, templateId: Id, employerId: Id) =>
    (answers ?? []).map(({ QuestionnaireId, answer, question }) => ({
      ...cells(
        {
          createdBy,
          [template]: templateId,
          questionID: String(QuestionnaireId),
          answer,
          hrInterviewID: interviewId,
          employerId,
        } as Row,
        readOnly,
      ),
      question: { value: question },
    }));

const hrSoftSkills = list(softSkillFields);

/** The records of an HR interview, as members of `RecruitmentTemplates`. */
export const hrTemplates = {
  personalDetail: one(personalFields),
  educationalDetails: list(educationFields),
  employmentDetails: list(employmentFields),
  ctcDetails: one(ctcFields, (record, row) =>
    withValues(record, {
      expectedCTCCurrency: Number(row.ExpectedCTCCurrency) ? row.ExpectedCTCCurrency : row.CurrentCTCCurrency,
      negotiatedCTCCurrency: Number(row.NegotiatedCTCCurrency) ? row.NegotiatedCTCCurrency : row.CurrentCTCCurrency,
      alternateofferDocPath: [row.AlternateofferDocPath].flat().at(-1) || '',
    }),
  ),
  recommendationDetails: one(recommendationFields),
  otherDetails: one(jobFields, (record, row) =>
    withValues(record, { startTime: clock(row.StartTime), endTime: clock(row.EndTime) }),
  ),
  /** To read, only what was chosen is there. */
  hrSoftSkillsDetails: ((rows, readOnly, ...ids) => {
    const isEmpty = !recordsIn(rows as Row[]).some(({ Skillid }) => Number(Skillid) > 0);
    return readOnly && isEmpty ? [] : hrSoftSkills(rows, readOnly, ...ids);
  }) as Build<HRRecord[]>,

  /** This one belongs to the candidate, whatever the interview. */
  compatibilityMatrix: (rows: Rows, readOnly: boolean, createdBy: Id, candidateId: Id): HRRecord => {
    const [row] = recordsIn(rows as Row[]);
    const candidateID = row ? row.CandidateID : candidateId;
    return recordOf(compatibilityFields, row, readOnly, { candidateID, createdBy });
  },

  additionalInfo: (rows: Rows, readOnly: boolean, createdBy: Id, hrInterviewId: Id, employerId: Id): HRRecord[] => {
    const stored = recordsIn(rows as Row[]);
    const shown = stored.length || readOnly ? stored : [{ Question: '', Answer: '' } as Row];
    return shown.map(({ Question: question, Answer: answer }) =>
      cells({ createdBy, question, answer, hrInterviewId, employerId } as Row, readOnly),
    );
  },

  /** Comments on salaries; the author's name and the day are told by the firm. */
  ctcComments: (rows: Rows, readOnly: boolean, createdby: Id, candidateid: Id, hrInterviewid: Id): HRRecord[] => {
    const stored = recordsIn(rows as Row[]);
    return (stored.length ? stored : [{} as Row]).map((row) => ({
      ...cells(
        {
          commentid: row.Commentid ?? 0,
          hrInterviewid,
          candidateid,
          cTCDetailsid: row.CTCDetailsid ?? 0,
          recommendationId: row.RecommendationId ?? 0,
          comment: row.Comment ?? '',
          createdby,
          commentFor: row.CommentFor ?? '',
          employerid: row.Employerid ?? 0,
          designation: row.Designation ?? '',
          cratedUserName: row.CratedUserName ?? '',
        } as Row,
        readOnly,
      ),
      createddate: { value: row.Createddate ?? '' } as FormCell,
      department: { value: row.Department ?? '' } as FormCell,
    }));
  },

  panelPersonalityFeedback: answersOf('personalityTemplateId'),
  panelMiscellaneousFeedback: answersOf('miscellaneousTemplateId'),

  getPassingYears: () => Array.from({ length: now().year() - 1959 }, (_, i) => ({ year: 1960 + i })),
};
