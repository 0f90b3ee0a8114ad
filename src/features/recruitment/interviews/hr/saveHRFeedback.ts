import { failure, isFromFirm, statusOf, wordsOf } from '@/core/result';
import { createSendOnce } from '@/core/sendOnce';
import { createSteps } from '@/core/steps';
import type { ServiceResult } from '@/core/types';
import { getUserInfo } from '@/core/user';

import { cells, withValue } from '../../cells';
import { isMissing } from '../../isMissing';
import { RecruitmentTemplates } from '../../RecruitmentTemplates';
import { rowText } from '../../skillGroups';
import type { Verdict } from '../feedback';
import { createHandIn, notStored, orTell } from '../handIn';
import { recordOf, storeAnswers } from '../saveFeedback';
import { saveFeedback } from '../services';
import { bindDomainData, bindSkillData, generateString, joined } from '../skillRows';
import { ciphersOf, inputOf, payGroups } from './recordFields';
import { newComments, recordsOf, type HRForm, type HRRecords } from './hrForm';
import type { HRRecord } from './hrTemplates';
import { loadComments, loadHistory, type LoadedHRFeedback } from './loadHRFeedback';
import { hrSections, type SectionKey } from './sections';
import {
  encryptAmount,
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
      const improvement = areaOfImprovement.value;
      return rowText([skillid.value, 'N', improvement, '', improvement, rating.value || 0, '', String(isNew.value)]);
    });
  return joined([
    generateString(bindSkillData(skillRows, false).T, 'T'),
    ...soft,
    generateString(bindDomainData(domainRows, false), 'D'),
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

/** The records with the ids under which they are stored now, and nothing else of what is stored. */
export function withIds<Form extends HRRecords>(form: Form, stored: HRRecords, lists: readonly string[]): Form {
  const taken = Object.entries(ids).flatMap(([name, id]) => {
    const list = name as keyof typeof ids;
    if (!lists.includes(list) || form[list].length !== stored[list].length) return [];
    return [[list, form[list].map((record, i) => withValue(record, id, stored[list][i][id].value))]];
  });
  return { ...form, ...Object.fromEntries(taken) };
}

interface Post {
  section: SectionKey;
  /** What is stored, by which a second press knows whether it was. */
  what: unknown;
  send: () => Promise<unknown>;
  /** The list whose rows have new ids then. */
  list?: keyof typeof ids;
}

/** Stores an HR interview: all sections as they are, and the record that closes it once everything is there. */
export function createHRSaving(loaded: LoadedHRFeedback) {
  const { interview, mappingId, sections, ids: whose, stored } = loaded;
  const steps = createSteps();
  const handIn = createHandIn(steps);
  const sendComments = createSendOnce();
  let commentsBefore = loaded.comments.length;

  /** With each cipher the amount that it stands for. */
  const ciphers = new Map(
    payGroups.flatMap((group) =>
      ciphersOf(group).map((cipher) => {
        const record = stored[group.record][0];
        return [cipher, { amount: String(record[inputOf(cipher)].value), cipher: record[cipher].value }] as const;
      }),
    ),
  );

  async function sealed(form: HRForm): Promise<HRForm> {
    const changed = { ctcDetails: form.ctcDetails[0], recommendationDetails: form.recommendationDetails[0] };
    for (const group of payGroups) {
      for (const name of ciphersOf(group)) {
        const amount = String(changed[group.record][inputOf(name)].value ?? '');
        if (amount && ciphers.get(name)?.amount !== amount) {
          const { payload } = await encryptAmount(amount);
          if (!payload) throw failure(0);
          ciphers.set(name, { amount, cipher: payload });
        }
        const cipher = amount ? ciphers.get(name)!.cipher : '';
        changed[group.record] = withValue(changed[group.record], name, cipher);
      }
    }
    return { ...form, ctcDetails: [changed.ctcDetails], recommendationDetails: [changed.recommendationDetails] };
  }

  /** Whether all that was written stands among the stored ones, to which something was added since. */
  const areThere = (written: HRRecord[], now: HRRecord[]) =>
    now.length > commentsBefore &&
    written.every(
      ({ comment, commentFor }) =>
        isMissing(comment.value) ||
        now.some((one) => one.comment.value === comment.value && one.commentFor.value === commentFor.value),
    );

  const storeComments = (comments: HRRecord[]) =>
    sendComments(
      () => saveCTCCommentDetails(comments),
      async () => areThere(comments, await loadComments(whose)),
    );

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
    const records = (
      list: keyof typeof ids,
      send: (body: HRRecord[]) => Promise<unknown>,
      body = form[list],
    ): Post => ({
      section: list === 'recommendationDetails' ? 'ctcDetails' : list,
      what: body,
      send: () => send(body),
      list,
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
      { section: 'ctcDetails', what: form.comments, send: () => storeComments(form.comments) },
      {
        section: 'panelFeedback',
        what: [form.panelFeedback, isSubmit],
        send: () => storeAnswers(steps, interview, form.panelFeedback, isSubmit),
      },
      { section: 'personalityTraits', what: traits, send: () => insertPersonalityFeedback(traits) },
      { section: 'miscellaneous', what: miscellaneous, send: () => insertMiscellaneousFeedback(miscellaneous) },
      { section: 'additionalInfo', what: form.additionalInfo, send: () => insertAdditionalInfo(form.additionalInfo) },
    ];
    return posts.filter(({ section }) => sections.includes(section));
  }

  /** Stores what is missing. Tells `onStored` the form with the new ids, whatever else went wrong. */
  return async function store(
    given: HRForm,
    verdict: Verdict,
    isSubmit: boolean,
    onStored: (form: HRForm, comments: HRRecord[]) => void,
  ) {
    const me = getUserInfo()!;
    const hasPay = sections.includes('ctcDetails');
    const form = hasPay
      ? await sealed(given).catch(orTell('The salaries could not be encrypted, so nothing was stored.'))
      : given;
    const record = recordOf(loaded, verdict, ratedText(loaded.rated), me);
    await steps.do('record', record, () => saveFeedback(record)).catch(orTell(notStored));
    await steps.do('HR record', record, () => saveHRFeedback(record)).catch(orTell(notStored));

    const posts = postsOf(form, isSubmit);
    const outcomes = await Promise.allSettled(
      posts.map(({ what, send }, i) => steps.do(`post ${i}`, what, async () => send())),
    );
    const [sets, comments] = await Promise.all([
      loadHistory(whose.candidateId, mappingId),
      hasPay ? loadComments(whose) : [],
    ]).catch(orTell('All was sent, but what is stored now could not be read. Please try again.'));
    // Comments that got no answer may have arrived: then they are no longer to be sent.
    const haveArrived = areThere(form.comments, comments);
    const isDone = (i: number) =>
      outcomes[i].status === 'fulfilled' || (posts[i].what === form.comments && haveArrived);
    const lists = posts.flatMap(({ list }, i) => (list && isDone(i) ? [list] : []));
    const hasComments = posts.some(({ what }, i) => what === form.comments && isDone(i));
    if (hasComments) commentsBefore = comments.length; // else the next press looks whether they have arrived
    const now = withIds(form, recordsOf(sets, [], false, whose), lists);
    const [ctc, recommendation] = [now.ctcDetails[0], now.recommendationDetails[0]];
    onStored({ ...now, ...(hasComments && { comments: newComments({ ctc, recommendation }, whose) }) }, comments);

    const refusals = outcomes.flatMap((outcome, i) =>
      outcome.status === 'rejected' && !isDone(i) ? [outcome.reason] : [],
    );
    if (refusals.length)
      throw notAll(
        posts.filter((_, i) => !isDone(i)),
        refusals,
      );
    if (!isSubmit) return;

    const final = { ...record, ...cells({ interviewStatus: 'Completed' }) };
    const missing = 'All is stored, but not submitted yet. Please try again.';
    await steps.do('final HR record', final, () => saveHRFeedback(final)).catch(orTell(missing));
    await handIn({ interview, mappingId, final, missing, isHR: true });
  };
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
