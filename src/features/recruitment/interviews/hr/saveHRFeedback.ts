import { failure, ifAnswered, isFromFirm, statusOf, wordsOf } from '@/core/sending/result';
import { createSteps } from '@/core/sending/steps';
import type { ServiceResult } from '@/core/types';
import { getUserInfo } from '@/core/user';

import { cells, withValue } from '../../cells';
import { isMissing } from '../../isMissing';
import { RecruitmentTemplates } from '../../RecruitmentTemplates';
import { rowText } from '../../skillGroups';
import type { Verdict } from '../feedback';
import type { InterviewFeedbackRecord } from '../feedbackTemplates';
import { createHandIn, notStored, orTell } from '../handIn';
import { recordOf, storeAnswers } from '../saveFeedback';
import { saveFeedback } from '../services';
import { bindSkillData, boundRow, generateString, joined } from '../skillRows';
import {
  newComments,
  recordsOf,
  unsentComments,
  withIds,
  type HRForm,
  type HRRecords,
  type StoredList,
} from './hrForm';
import type { HRRecord } from './hrTemplates';
import { loadComments, loadHistory, type LoadedHRFeedback } from './loadHRFeedback';
import { createSealing } from './sealing';
import { hrSections, type SectionKey } from './sections';
import {
  insertAdditionalInfo,
  insertHRInterviewCompatibilityMatrix,
  insertMiscellaneousFeedback,
  insertPersonalityFeedback,
  saveCTCCommentDetails,
  saveCTCDetails,
  saveEducationaDetails,
  saveEmploymentDetails,
  saveHRFeedback,
  saveHRSoftSkillsDetails,
  saveOtherDetails,
  savePersonalDetails,
  saveRecommendationDetails,
} from './services';

/** The ratings of the interview. Those of soft skills are stored as they were when the form was opened. */
export function ratedText({ skillRows, domainRows, softSkills }: LoadedHRFeedback['rated']) {
  const soft = softSkills
    .filter(({ skillid }) => !isMissing(skillid.value) && Number(skillid.value) !== 0)
    .map(({ skillid, areaOfImprovement, rating, isNew }) => {
      const improvement = String(areaOfImprovement.value ?? null); // as in the other groups
      return rowText([skillid.value, 'N', improvement, '', improvement, rating.value || 0, '', String(isNew.value)]);
    });
  return joined([
    generateString(bindSkillData(skillRows, false).T, 'T'),
    ...soft,
    generateString(
      domainRows.map((row) => boundRow(row, row.DomainId, 'D', false)), // whatever kind a firm gives them
      'D',
    ),
  ]);
}

/** "05:45 PM" as the firm stores it: on a day that means nothing. */
export function storedTime(shown: string) {
  const [, hours, minutes, half] = /^(\d\d?):(\d\d) ([AP]M)$/.exec(shown ?? '') ?? [];
  if (!hours) return '';
  const hour = (Number(hours) % 12) + (half === 'PM' ? 12 : 0);
  return `1970-01-01T${String(hour).padStart(2, '0')}:${minutes}:00.000Z`;
}

const withShiftTimes = (record: HRRecord) =>
  withValue(
    withValue(record, 'startTimeIns', storedTime(record.startTime.value)),
    'endTimeIns',
    storedTime(record.endTime.value),
  );

interface Post {
  section: SectionKey & keyof HRForm;
  /** What is stored, by which a second press knows whether it was. */
  what: unknown;
  send: () => Promise<unknown>;
  areComments?: boolean;
}

/** Stores an HR interview: all sections as they are, and the record that closes it once everything is there. */
export function createHRSaving(loaded: LoadedHRFeedback) {
  const { interview, mappingId, sections, ids: whose, stored } = loaded;
  const steps = createSteps();
  const handIn = createHandIn(steps);
  const sealed = createSealing(stored);
  let commentsBefore = loaded.comments;
  let recordsBefore: HRRecords = stored;
  /** Whether something was sent since the last look at what is stored. */
  let isUnread = false;
  let hasSent = false;
  let opened = loaded;

  /** The form with what the firm knows of it now: ids for new rows, and no comment that has arrived. */
  async function read(form: HRForm, areCommentsSent = false) {
    const [sets, comments] = await Promise.all([
      loadHistory(whose.candidateId, mappingId),
      sections.includes('ctcDetails') ? loadComments(whose) : [],
    ]).catch(orTell('All was sent, but what is stored now could not be read. Please try again.'));
    const unsent = areCommentsSent ? [] : unsentComments(form.comments, commentsBefore, comments);
    commentsBefore = comments;
    isUnread = false;
    const records = recordsOf(sets, false, whose);
    const now = withIds(form, records, recordsBefore);
    recordsBefore = records;
    const blank = newComments({ ctc: now.ctcDetails[0], recommendation: now.recommendationDetails[0] }, whose);
    const left = blank.map((one, i) =>
      unsent.includes(form.comments[i]) ? withValue(one, 'comment', form.comments[i].comment.value) : one,
    );
    return { form: { ...now, comments: left }, comments, hasUnsent: unsent.length > 0 };
  }

  function postsOf(form: HRForm, isSubmit: boolean): Post[] {
    const { PersonalityTemplateId, MiscellaneousTemplateId, Interviewid, RRSEmployer } = interview;
    const answered = [false, whose.createdBy, Interviewid] as const;
    const traits = RecruitmentTemplates.panelPersonalityFeedback(
      form.personalityTraits,
      ...answered,
      PersonalityTemplateId ?? 0,
      RRSEmployer,
    );
    const miscellaneous = RecruitmentTemplates.panelMiscellaneousFeedback(
      form.miscellaneous,
      ...answered,
      MiscellaneousTemplateId ?? 0,
      RRSEmployer,
    );
    const fitment = form.otherDetails.map(withShiftTimes);
    const records = (list: StoredList, send: (body: HRRecord[]) => Promise<unknown>, body = form[list]): Post => ({
      section: list === 'recommendationDetails' ? 'ctcDetails' : list,
      what: body,
      send: () => send(body),
    });
    const posts: Post[] = [
      records('personalDetails', savePersonalDetails),
      records('educationalDetails', saveEducationaDetails),
      records('employmentDetails', saveEmploymentDetails),
      records('ctcDetails', saveCTCDetails),
      records('compatibilityMatrix', ([record]) => insertHRInterviewCompatibilityMatrix(record)),
      records('otherDetails', saveOtherDetails, fitment),
      records('recommendationDetails', saveRecommendationDetails),
      records('hrSoftSkillsDetails', saveHRSoftSkillsDetails),
      {
        section: 'ctcDetails',
        // The same may be said once more later.
        what: [form.comments, commentsBefore.length],
        send: () => saveCTCCommentDetails(form.comments),
        areComments: true,
      },
      {
        section: 'panelFeedback',
        what: [form.panelFeedback, isSubmit],
        send: () => storeAnswers(steps, interview, form.panelFeedback, isSubmit, true),
      },
      { section: 'personalityTraits', what: traits, send: () => insertPersonalityFeedback(traits) },
      { section: 'miscellaneous', what: miscellaneous, send: () => insertMiscellaneousFeedback(miscellaneous) },
      { section: 'additionalInfo', what: form.additionalInfo, send: () => insertAdditionalInfo(form.additionalInfo) },
    ];
    // A template may have no questions.
    return posts.filter(({ section }) => sections.includes(section) && form[section].length > 0);
  }

  async function storeAll(
    given: HRForm,
    record: InterviewFeedbackRecord,
    isSubmit: boolean,
    onStored: (form: HRForm, comments: HRRecord[]) => void,
  ) {
    const look = async (...sent: Parameters<typeof read>) => {
      const now = await read(...sent);
      onStored(now.form, now.comments);
      return now;
    };
    const known = isUnread ? (await look(given)).form : given;
    const form = sections.includes('ctcDetails')
      ? await sealed(known).catch(orTell('The salaries could not be encrypted, so nothing was stored.', true))
      : known;
    await steps.do('record', record, () => saveFeedback(record).then(ifAnswered)).catch(orTell(notStored));
    // Firms get it before the sections, which are stored without it all the same.
    const storing = steps.do('HR record', record, () => saveHRFeedback(record));
    await storing.catch(() => {});

    const posts = postsOf(form, isSubmit);
    isUnread = true;
    hasSent = true;
    const outcomes = await Promise.allSettled(
      posts.map(({ what, send }, i) => steps.do(`post ${i}`, what, async () => send())),
    );
    const isStored = (i: number) => outcomes[i].status === 'fulfilled';
    const areCommentsSent = posts.some(({ areComments }, i) => areComments && isStored(i));
    const now = await look(form, areCommentsSent);

    // Comments that got no answer may have arrived all the same.
    const missing = posts.filter(({ areComments }, i) => !isStored(i) && (!areComments || now.hasUnsent));
    if (missing.length) {
      throw notAll(
        missing,
        outcomes.flatMap((outcome) => (outcome.status === 'rejected' ? [outcome.reason] : [])),
      );
    }
    // What is handed in ends with another one.
    if (!isSubmit) await storing.catch(orTell('Not stored yet: HR Record. Please try again.'));
    return now.form;
  }

  /** What was stored as a whole to be handed in: only that is still to be done then. */
  let whole = '';

  /**
   * Stores what is missing. Tells `onStored` the form as the firm knows it then, whatever else went wrong. The form may have
   * been opened anew since: `now` is what was loaded for it.
   */
  async function store(
    now: LoadedHRFeedback,
    form: HRForm,
    verdict: Verdict,
    isSubmit: boolean,
    onStored: (form: HRForm, comments: HRRecord[]) => void,
  ) {
    if (now !== opened) {
      // It may hold rows that were stored meanwhile, and others that were changed.
      opened = now;
      whole = '';
      isUnread = hasSent;
      steps.forget();
    }
    const record = recordOf(loaded, verdict, ratedText(now.rated), getUserInfo()!);
    const textOf = (written: HRForm) => JSON.stringify([written, verdict]);
    if (!isSubmit || textOf(form) !== whole) {
      const stored = await storeAll(form, record, isSubmit, onStored);
      whole = isSubmit ? textOf(stored) : '';
    }
    if (!isSubmit) return;

    const final = { ...record, ...cells({ interviewStatus: 'Completed' }) };
    const missing = 'All is stored, but not submitted yet. Please try again.';
    await handIn({ interview, mappingId, final, missing, isHR: true });
  }

  return { store, isHandedIn: () => steps.has('final'), hasSent: () => isUnread };
}

/** Names the sections that are not stored; a conflict is told in the firm's own words. */
function notAll(posts: readonly Post[], refusals: readonly ServiceResult[]) {
  const conflict = refusals.find((refusal) => statusOf(refusal) === 409);
  if (conflict) return conflict;
  const titles = [...new Set(posts.map(({ section }) => hrSections[section].title))].join(', ');
  const why = refusals.find(isFromFirm);
  const words = `Not stored yet: ${titles}. Please try again.`;
  return failure(0, { Message: why ? `${words} ${wordsOf(why, '')}` : words });
}
