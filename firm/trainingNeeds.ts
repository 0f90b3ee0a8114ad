/*
 * Runs a round in which people state learning needs for a coming quarter, and keeps a separate
 * list of ad hoc wishes. Both stores belong to the firm, and the needs are further keyed by
 * person. Saving and reading meet through the TNIId of the window: a save must carry it, and a
 * read returns the stored needs whose id equals the one asked for.
 */
import type { SavedNeed, TNIEntry, TNIWindow, TrainingTopic } from '@/features/training/needs/types';

import { day, perFirm, refuse, training } from './kit';
import { textOf, utc } from './training';

const topics: TrainingTopic[] = [
  'Price clauses and freight costs',
  'Spreadsheets for large supplier lists',
  'First aid refresher',
  'Writing to suppliers',
  'Driving a forklift',
  'Customs papers for beginners',
  'Speaking in front of people',
].map((LookupText, i) => ({ LookupId: 9501 + i, LookupText }));

/** By person. */
export const statedNeeds = perFirm((): Record<number, SavedNeed[]> => ({}));

/** People can say for two weeks what they want to learn in the next quarter. */
const window = (): TNIWindow => {
  // Moving three months ahead also carries the year: from November, next is February of the
  // following year, month() is 1 and the quarter is ceil(2 / 3) = 1.
  const next = day().add(3, 'month');
  return { TNIId: 41, Year: next.year(), Quarter: String(Math.ceil((next.month() + 1) / 3)), LastDate: utc(day(14)) };
};

const alone = training.as('secure');
alone.get('TNI/getLatestTNIDetails', () => window());
alone.get('TNI/searchTraining', () => topics);

alone.get('TNI/getEmployeeTNIDetails', ({ firm, me, query }): TNIEntry[] =>
  (statedNeeds(firm)[me.id] ?? [])
    .filter(({ TNIId }) => String(TNIId) === query.TNIId)
    .map((need) => ({
      ...need,
      TopicType: textOf(need.TopicTypeId),
      TopicName: topics.find(({ LookupId }) => LookupId === need.TopicId)?.LookupText ?? '',
    })),
);

/** Replaces all that the person has said before. */
training.post('TNI/insertEmployeeTNI', ({ firm, me, body }) => {
  if (body.TNIId !== window().TNIId) refuse(409, 'The last date of submission has passed.');
  statedNeeds(firm)[me.id] = body.TNIDetails;
  return { Message: 'Saved.' };
});

interface TrainingRequest {
  by: number;
  [field: string]: unknown;
}

/** Trainings that nobody offers yet. */
export const wantedTrainings = perFirm((): TrainingRequest[] => []);
training.post('training/requestAdHocTraining', ({ firm, me, body }) => {
  // The id comes after the spread, so a by in the body cannot replace the caller.
  wantedTrainings(firm).push({ ...body, by: me.id });
  return { Message: 'Saved.' };
});
