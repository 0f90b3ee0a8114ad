import type { PickedFile } from '@/controls/documents/attachments';
import { accepted } from '@/core/sending/accepted';
import { failure, isAccepted } from '@/core/sending/result';
import { createSendOnce } from '@/core/sending/sendOnce';
import { createSteps } from '@/core/sending/steps';
import { recordsIn } from '@/core/useList';

import { withValue } from '../../cells';
import type { RRSRequest } from '../../RecruitmentTemplates';
import type { Id } from '../../types';
import {
  GetEncrypt,
  GetRRSDetailsById,
  GetRRSNotes,
  PostDocument,
  PostSaveRRS,
  PostSubmitRRS,
  PostUpdateRRS,
} from '../services';
import { documentPath } from '../supportDocument';
import { findRequisitions } from './findRequisitions';
import type { Mode, Requisition } from './requisition';

const lost = 'The requisition may be stored all the same. Please look in the list before you send it again.';

interface Answer<Row> {
  payload?: { recordsets?: Row[][] };
}

/** The first row of each result set. */
const firstRows = <Row>(answer: Answer<Row> | undefined) =>
  (answer?.payload?.recordsets ?? []).flatMap((rows) => rows?.[0] ?? []);

/**
 * Stores what a form holds: a requisition for each position, each with its document. Another press does only what is
 * missing, and changes what was stored already if the form was edited since. One for each form.
 */
export function createSaving() {
  const steps = createSteps();
  const submitted = new Set<string>();
  let hasBegun = false;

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
    if (!submitted.has(key)) {
      // What got no answer may have arrived, as the form was then.
      await steps.settle(step, async ([sent]) => {
        if (sent !== 'Submitted' || !(await isWithApprovers(key))) return;
        submitted.add(key);
        return {};
      });
    }
    const isIn = submitted.has(key);
    const status = isIn ? 'Submitted' : record.rRSStatus.value;
    const send = () => (isIn ? PostUpdateRRS(withValue(record, 'rRSStatus', 'Update')) : PostSubmitRRS(record));
    const content = { ...form, uploadedFile: form.uploadedFile?.uri };
    const answer = await steps.do<Answer<{ RRSNumber: Id }>>(step, [status, content], send);
    if (status === 'Submitted') submitted.add(key);
    return answer;
  }

  /** What was asked for last. */
  let inserted: RRSRequest | undefined;
  async function create(record: RRSRequest, form: Requisition, source: Id) {
    await steps.settle('requisitions', async () => {
      const rows = await findRequisitions(inserted!, source);
      const recordsets = rows.map(({ RRSId, RRSNumber }) => [{ RRSID: RRSId, RRSNumber }]);
      return rows.length ? { payload: { recordsets } } : undefined;
    });
    const insert = async () => {
      inserted = record;
      const answer = await PostSaveRRS(record);
      if (isAccepted(answer) && !firstRows(answer).length) throw failure(200, { Message: lost });
      return answer;
    };
    const made = firstRows(await steps.do<Awaited<ReturnType<typeof insert>>>('requisitions', null, insert, lost));
    hasBegun = true;
    for (const { RRSID } of made) {
      await submit(withValue(await withDocument(record, RRSID, form.uploadedFile), 'noOfPositions', 1), form);
    }
    return made.map(({ RRSNumber }) => `RRS Created with number ${RRSNumber}`);
  }

  const updateOnce = createSendOnce();
  let sentNote = '';
  let storedNote = '';
  /** A change takes an unsent note along; one that may have arrived without an answer is not noted twice. */
  async function update(record: RRSRequest) {
    const id = record.rRSId.value;
    if (await updateOnce.hasArrived(async () => !!sentNote && hasNote(id, sentNote))) storedNote = sentNote;
    sentNote = record.notes.value;
    return updateOnce(() => PostUpdateRRS(sentNote === storedNote ? withValue(record, 'notes', '') : record));
  }

  return {
    /** The cipher of an amount; nothing may be stored without it. */
    async encrypted(amount: string) {
      const { payload } = await accepted(GetEncrypt(amount));
      if (typeof payload !== 'string' || !payload)
        throw failure(200, { Message: 'The budget could not be encrypted.' });
      return payload;
    },

    /** Resolves with what there is to tell once everything is stored. `source` is what a copy was made of. */
    async store(record: RRSRequest, form: Requisition, mode: Mode, source: Id = 0): Promise<string[]> {
      if (mode === '' || mode === 'c') return create(record, form, source);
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

async function hasNote(id: Id, note: string) {
  const { payload } = await GetRRSNotes(id);
  return recordsIn(payload).some(({ Notes }) => Notes === note);
}
