/*
 * The cloud service that finds the faces in a picture and compares them. It takes whoever stands in front of a camera
 * for the one who is checking in, since none of those who try this firm out looks like its people.
 *
 * Who is in the next pictures instead can be told with `pictures(state).push([people.idris, people.rosalind])`, or
 * by their ids with POST /practice/pictures: [[21, 7], [], [21]].
 */
import { outside, refuse } from './kit';
import type { State } from './state';

type Picture = { id: number }[];
const anybody = 'anybody';

const kept = new WeakMap<State, Picture[]>();
export function pictures(state: State) {
  if (!kept.has(state)) kept.set(state, []);
  return kept.get(state)!;
}

outside('practice').post('pictures', ({ state, body }) => {
  pictures(state).push(...body.map((ids: number[]) => ids.map((id) => ({ id }))));
});

/** The firm is known by its key; whoever sends more than that gives a secret away. */
function check(headers: Record<string, string>) {
  if (headers['ocp-apim-subscription-key'] !== 'practice-faces')
    refuse(401, 'Access denied: invalid subscription key.');
  if (headers.authorization || headers.cookie) refuse(400, 'This service knows no users.');
}

function facesIn(picture: Buffer, state: State) {
  if (picture.readUInt16BE() !== 0xffd8) return refuse(400, 'This is no JPEG.');
  return (
    pictures(state)
      .shift()
      ?.map(({ id }) => String(id)) ?? [anybody]
  );
}

async function facesAt(url: string) {
  const answer = await fetch(url).catch(() => undefined);
  return answer?.status === 200 ? [/(\d+)\.jpg$/.exec(url)![1]] : refuse(400, 'There is no picture at this address.');
}

outside('azure').post('face/v1.0/detect', async ({ state, headers, body }) => {
  check(headers);
  const faces = Buffer.isBuffer(body) ? facesIn(body, state) : await facesAt(body.url);
  return faces.map((faceId) => ({ faceId }));
});

outside('azure').post('face/v1.0/verify', ({ headers, body: { faceId1, faceId2 } }) => {
  check(headers);
  return { isIdentical: faceId1 === anybody || faceId1 === faceId2 };
});
