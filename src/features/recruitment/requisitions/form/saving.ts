import type { PickedFile } from '@/controls/documents/attachments';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { failure, isAccepted, notSent } from '@/core/sending/result';
import { createSendOnce } from '@/core/sending/sendOnce';
import { createSteps } from '@/core/sending/steps';
import type { Id } from '@/core/types';

import { withValue } from '../../cells';
import type { RRSRequest } from '../../RecruitmentTemplates';
import { findNote } from '../findNote';
import { GetEncrypt, GetRRSDetailsById, PostDocument, PostSaveRRS, PostSubmitRRS, PostUpdateRRS } from '../services';
import { documentPath } from '../supportDocument';
import { findRequisitions, type Made } from './findRequisitions';
import type { Mode, Requisition } from './requisition';

interface Answer<Row> {
  payload?: { recordsets?: Row[][] };
}

/** The first row of each result set. */
const firstRows = <Row>(answer: Answer<Row> | undefined) =>
  (answer?.payload?.recordsets ?? []).flatMap((rows) => rows?.[0] ?? []);

/** After an attempt that had arrived without an answer; the number of positions was changed since. */
const asSentFirst = 'This had arrived already, with the number of positions that you sent first.';

/**
 * Stores what a form holds: a requisition for each position, each with its document. Another press does only what is
 * missing, and changes what was stored already if the form was edited since. One for each form.
 */
export function createSaving() {
  const steps = createSteps();
  const submitted = new Set<string>();
  let hasBegun = false;
  let positions: Id; // as they were sent

  async function withDocument(record: RRSRequest, id: Id, file: PickedFile | null) {
    const own = withValue(record, 'rRSId', id);
    if (!file) return own;
    const { name, size, uri, data = '' } = file;
    await steps.do(`document of ${id}`, [name, size, uri], () => PostDocument(id, name, data));
    return withValue(own, 'rRSApprovedDocPath', documentPath(id, name));
  }

  /** Hands a stored requisition in, or keeps it as a draft; approvers are asked once. */
  async function submit(record: RRSRequest, form: Requisition) {
    const key = String(record.rRSId.value);
    const step = `requisition ${key}`;
    await steps.settle(step);
    const isIn = submitted.has(key);
    const status = isIn ? 'Submitted' : record.rRSStatus.value;
    const send = () => (isIn ? PostUpdateRRS(withValue(record, 'rRSStatus', 'Update')) : PostSubmitRRS(record));
    // What a title demands is not sent, and may come only between two presses.
    const content = { ...form, uploadedFile: form.uploadedFile?.uri, demanded: undefined };
    /** What got no answer may have arrived, as the form was then. */
    const look = async ([sent]: [string, object]) => {
      if (sent !== 'Submitted' || !(await isWithApprovers(key))) return undefined;
      submitted.add(key);
      return {};
    };
    const what = [status, content];
    const answer = await steps.do<Answer<{ RRSNumber: Id }>>(step, what, send, isIn ? undefined : look);
    if (status === 'Submitted') submitted.add(key);
    return answer;
  }

  async function create(record: RRSRequest, form: Requisition) {
    const insert = async (made?: Made) => {
      if (made) return made; // they are changed as they are submitted
      positions = record.noOfPositions.value;
      const answer = await PostSaveRRS(record);
      if (isAccepted(answer) && !firstRows(answer).length) throw failure(200);
      return answer;
    };
    const lookup = findRequisitions(record.employerId.value);
    const made = firstRows(await steps.do<Made>('requisitions', record, insert, lookup));
    hasBegun = true;
    for (const { RRSID } of made) {
      await submit(withValue(await withDocument(record, RRSID, form.uploadedFile), 'noOfPositions', 1), form);
    }
    const told = made.map(({ RRSNumber }) => `RRS Created with number ${RRSNumber}`);
    return sameId(positions, record.noOfPositions.value) ? told : [...told, asSentFirst];
  }

  /** Notes go out alone, or with a change: what may have arrived in one way is not sent again in the other. */
  const noteOnce = createSendOnce();
  async function update(record: RRSRequest) {
    const note = record.notes.value;
    const send = () => PostUpdateRRS(record);
    if (!note) return accepted(send());
    const answer = await noteOnce(note, send, findNote(record.rRSId.value));
    return answer ?? Promise.reject(notSent('Nothing was sent.'));
  }

  return {
    hasSent: () => steps.hasSent() || noteOnce.hasSent(),

    /** The cipher of an amount; nothing may be stored without it. */
    async encrypted(amount: string) {
      const { payload } = await accepted(GetEncrypt(amount));
      if (typeof payload !== 'string' || !payload)
        throw failure(200, { Message: 'The budget could not be encrypted.' });
      return payload;
    },

    /** Looks ahead which requisitions there are. */
    note: (employerId: Id) => steps.note('requisitions', findRequisitions(employerId)),

    noteOnce,

    /** What is left of a note to be sent: nothing, if it has arrived without an answer. */
    unsentNote: async ({ notes }: Requisition) => ((await noteOnce.hasArrived(notes)) ? '' : notes),

    /** Resolves with what there is to tell once everything is stored. */
    async store(record: RRSRequest, form: Requisition, mode: Mode): Promise<string[]> {
      if (mode === '' || mode === 'c') return create(record, form);
      const whole = await withDocument(record, form.rRSId, form.uploadedFile);
      const isSubmission = record.rRSStatus.value === 'Submitted';
      const answer = isSubmission ? await submit(whole, form) : await update(whole);
      const numbers = firstRows(answer).map(({ RRSNumber }) => RRSNumber);
      const number = numbers.join() || form.rRSNumber;
      return [isSubmission ? `RRS Submitted with number ${number}` : `RRS Updated successfully ${number}`];
    },

    /** Whether the requisitions are there already, and the next press goes on with them. */
    hasBegun: () => hasBegun,
  };
}

async function isWithApprovers(id: Id) {
  const { payload } = await GetRRSDetailsById(id);
  return ['Submitted', 'Inprocess', 'Approved'].includes(payload?.[0]?.RRSStatus);
}
