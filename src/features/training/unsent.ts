import { readDevice, writeDevice } from '@/core/deviceStore';
import { flashFailure, showFlashMessage } from '@/core/messages';
import { failure, isAccepted, isRefused, messageOf, wasNotSent } from '@/core/sending/result';
import { store } from '@/core/store';
import { oneByOne } from '@/platform/oneByOne';

import { PostOnlineTrainingCompletion, PostSubmitExamAnswer, PostSubmitExamNotification } from './services';
import type { AssessmentAnswer } from './types';
import { trainingsChanged } from './useTrainings';

export interface WatchedVideo {
  kind: 'video';
  trainingId: number;
  trainingName: string;
  trainingDocumentId: number;
  /** As `PostOnlineTrainingCompletion` takes it. */
  duration: string;
}

export interface AnsweredTest {
  kind: 'test';
  trainingId: number;
  trainingName: string;
  assignmentId: number;
  type: number;
  answers: AssessmentAnswer[];
}

/** Tells people of a test that the firm has. */
type Notice = Omit<AnsweredTest, 'kind' | 'answers'> & { kind: 'notice' };

type Unsent = WatchedVideo | AnsweredTest | Notice;

const nameOf = (one: Unsent) =>
  [one.kind, one.trainingId, one.kind === 'video' ? one.trainingDocumentId : one.type].join();

const inTurn = oneByOne();
/** It waits under its owner, also after a sign-out. */
const placeOfUser = () => `UnsentTrainings/${store.getState().lastUser}`;
/** What a full device could not keep lasts until the app is closed. */
const unkept = new Map<string, Unsent[]>();
const read = async (place: string) => unkept.get(place) ?? (await readDevice<Unsent[]>(place)) ?? [];

/** Puts `next` in the place of what was kept of `one`, if there is a next. */
async function replace(place: string, one: Unsent, next?: Unsent) {
  const others = (await read(place)).filter((other) => nameOf(other) !== nameOf(one));
  const rows = next ? [...others, next] : others;
  if (await writeDevice(place, rows)) unkept.delete(place);
  else unkept.set(place, rows);
}

/** What was watched or answered, and has not reached the firm yet. */
export const readUnsent = () => read(placeOfUser());

const post = (one: Unsent) => {
  if (one.kind === 'video') return PostOnlineTrainingCompletion(one.trainingDocumentId, one.trainingId, one.duration);
  if (one.kind === 'notice') return PostSubmitExamNotification(one.trainingId);
  return PostSubmitExamAnswer(one.trainingId, one.assignmentId, one.type, one.answers);
};

async function deliver(place: string, one: Unsent) {
  if (place !== placeOfUser()) throw failure(0); // somebody else has signed in
  try {
    const result = await post(one); // a conflict says that the firm has it already
    if (one.kind === 'video' && isAccepted(result) && !result.payload) throw result;
    if (one.kind === 'test' && !isAccepted(result)) flashFailure(result, ''); // or that it takes these answers no more
  } catch (refusal) {
    if (isRefused(refusal)) await replace(place, one);
    throw refusal;
  }
  if (one.kind !== 'test') await replace(place, one);
  else {
    const { answers, ...test } = one;
    const notice: Notice = { ...test, kind: 'notice' };
    await replace(place, one, notice);
    await deliver(place, notice).catch(() => {}); // it goes out later, and the test is handed in
  }
  if (one.kind !== 'notice') trainingsChanged();
}

/**
 * Tells the firm what was watched or answered. Rejects when the firm refuses it, which then is forgotten, and when it
 * cannot be sent now: then it waits on the device.
 */
export function send(one: WatchedVideo | AnsweredTest) {
  const place = placeOfUser();
  return inTurn(async () => {
    await replace(place, one, one);
    await deliver(place, one);
  });
}

/** The same for what waits on the device, unless it has gone out meanwhile. */
export function sendAgain(one: AnsweredTest) {
  const place = placeOfUser();
  return inTurn(async () => {
    if ((await read(place)).some((other) => nameOf(other) === nameOf(one))) await deliver(place, one);
  });
}

/** Sends what waits on the device. Only what the firm refuses is told. */
export function sendUnsent() {
  const place = placeOfUser();
  return inTurn(async () => {
    for (const one of await read(place)) {
      const refusal = await deliver(place, one).then(
        () => undefined,
        (result: unknown) => result,
      );
      if (isRefused(refusal)) showFlashMessage(`${one.trainingName}: ${messageOf(refusal)}`);
      else if (wasNotSent(refusal)) return; // offline
    }
  });
}
