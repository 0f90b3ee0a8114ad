/**
 * The order in which a form is booked: each occurrence for itself, online ones first with their provider, then with the
 * firm. One that fails keeps none of the others from being booked, and the next press sends only what is missing.
 */
import { failure, isAccepted, isFromFirm, messageOf, statusOf } from '@/core/result';
import { createSteps } from '@/core/steps';
import { recordsIn } from '@/core/useList';

import { isOnline, placeOf, type RoomForm } from './bookRoom';
import { custom, singleDates, toSend, type Occurrence } from './occurrences';
import { createMeeting, deleteOnlineMeeting, updateMeeting } from './online';
import { providerOf, providers, type Provider } from './providers';
import { bookingOf, isStoredAs, momentsOf } from './roomBooking';
import { bookConferenceRoom, GetMyBookingList } from './services';
import type { BookingListItem, BookingOccurrence, Meeting, RoomBooking } from './types';

/** What could not be booked, and why. */
export interface Missed {
  occurrence: Occurrence;
  why: string;
}

/** How the user takes part. */
export interface Helpers {
  /** Sees to it that the provider can be asked, and tells for whom meetings are made; null when the user gives up. */
  login: (provider: Provider) => Promise<string | null>;
  /** Whether to go on although the provider knows no such meeting. */
  goesOnWithout: (provider: Provider) => Promise<boolean>;
}

/** An online meeting that is not yet in the bookings as it is now. */
interface Kept extends Meeting {
  provider: Provider;
  /** The day that it was made for; that of the booking to change goes with the first occurrence, whichever day that is. */
  date?: string;
}

/** The user did not want to go on. */
const stopped = new Error('Stopped');

/** Providers are not asked for their lists, so that only the user can look. */
const lostBy = ({ name }: Provider) =>
  `No answer came from ${name}: the meeting may be there all the same. Please look there before you book again.`;

/** What is booked by a call of its own. */
const piecesOf = (form: RoomForm, occurrence: Occurrence) =>
  isOnline(form) ? singleDates(occurrence, form.recurrence) : [occurrence];

export const piecesIn = (form: RoomForm) => form.occurrences.flatMap((one) => piecesOf(form, one));

const nameOf = (form: RoomForm, { fromDate, toDate, fromTime, toTime, weekDays }: Occurrence) =>
  JSON.stringify([fromDate, toDate, fromTime, toTime, weekDays, placeOf(form), form.zone?.TimezoneValue]);

/** One for each form; `old` is the booking that it changes. */
export function createSending(old: BookingListItem | null) {
  const steps = createSteps();
  const oldProvider = providerOf(old?.MeetingType);
  let kept: Kept[] =
    oldProvider && old?.MeetingID
      ? [{ provider: oldProvider, id: old.MeetingID, joinUrl: old.JoinUrl ?? '', dialNumber: old.DialNumber }]
      : [];

  /** Whether the booking to change has been replaced. What is booked after that is new. */
  let isReplaced = false;

  const missingIn = (form: RoomForm, pieces: Occurrence[]) => pieces.filter((one) => !steps.has(nameOf(form, one)));

  async function book(form: RoomForm, one: Occurrence, times: BookingOccurrence, isFirst: boolean, meeting?: Kept) {
    const name = nameOf(form, one);
    const booking = bookingOf(form, one, times, isFirst ? old : null, meeting);
    await steps.do(name, booking, async () => {
      const answer = await bookConferenceRoom(booking, !meeting);
      if (isAccepted(answer) && answer.payload?.success) {
        isReplaced ||= isFirst;
        return answer;
      }
      const words = 'Oops, something went wrong. please try again.';
      throw failure(statusOf(answer), { Message: isFromFirm(answer) ? messageOf(answer, words) : words });
    });
  }

  /** Makes the online meeting of an occurrence, or changes the one that is already there. */
  async function meet(form: RoomForm, one: Occurrence, provider: Provider, helpers: Helpers, before?: Kept) {
    const user = await helpers.login(provider);
    if (user === null) throw stopped;
    const zone = form.zone!;
    const { times, ...moments } = momentsOf(one, zone);
    const { subject, agenda, required, optional } = form;
    const body = provider.body({ subject, agenda, zone, guests: [...required, ...optional], ...moments });
    const make = () =>
      createMeeting(body, provider.kind, user).catch((refusal) => {
        throw statusOf(refusal) ? refusal : failure(0, { Message: lostBy(provider) });
      });
    const change = (meeting: Kept) =>
      updateMeeting(body, provider.kind, meeting.id).catch(async (refusal) => {
        await askWithout(refusal, provider, helpers);
        return make();
      });
    const answer = await (before ? change(before) : make());

    const told = provider.read(answer.payload);
    // Whoever has changed a meeting need not say more.
    const isDone = told.id || (before && !isFromFirm(answer));
    if (!isDone) throw failure(0, { Message: 'Oops, Something went wrong please try again.' });
    const meeting: Kept = {
      provider,
      date: before && !before.date ? undefined : one.fromDate,
      id: told.id ?? before!.id,
      joinUrl: told.joinUrl ?? before?.joinUrl ?? '',
      dialNumber: told.dialNumber ?? before?.dialNumber ?? null,
    };
    kept = [...kept.filter((other) => other !== before), meeting];
    return { meeting, times };
  }

  /** Deletes a meeting that nobody needs any more. */
  async function drop(meeting: Kept, helpers: Helpers) {
    if ((await helpers.login(meeting.provider)) === null) throw stopped;
    await deleteOnlineMeeting(meeting.id, meeting.provider.kind).catch((refusal) =>
      askWithout(refusal, meeting.provider, helpers),
    );
    kept = kept.filter((other) => other !== meeting);
  }

  return {
    /** The form without what is stored, so that no later change of its times or its room books that once more. */
    rest(form: RoomForm): RoomForm {
      const occurrences = form.occurrences.flatMap((occurrence) => {
        const pieces = piecesOf(form, occurrence);
        const missing = missingIn(form, pieces);
        return missing.length === pieces.length ? [occurrence] : missing;
      });
      const isWhole = occurrences.every((one) => form.occurrences.includes(one));
      if (isWhole && occurrences.length === form.occurrences.length) return form;
      return { ...form, occurrences, recurrence: isWhole ? form.recurrence : custom };
    },

    /** Finds out whether what got no answer is stored all the same. */
    async settle(form: RoomForm) {
      let own: Promise<BookingListItem[]> | undefined;
      const look = async (booking: RoomBooking) => {
        own ??= GetMyBookingList().then(({ payload }) => recordsIn(payload));
        if (!(await own).some((row) => isStoredAs(row, booking))) return undefined;
        kept = kept.filter(({ id }) => id !== booking.pMeetingID);
        isReplaced ||= !!booking.ConfBookingId;
        return booking;
      };
      for (const one of piecesIn(form)) await steps.settle(nameOf(form, one), look);
    },

    /** Resolves with what could not be booked; with null when the user did not want to go on. */
    async send(form: RoomForm, helpers: Helpers): Promise<Missed[] | null> {
      const provider = isOnline(form) ? providers.find(({ id }) => id === form.provider) : undefined;
      const pieces = piecesIn(form);
      const missing = missingIn(form, pieces);
      const free = kept.filter((meeting) => meeting.provider === provider);
      const meetings = missing.map((one) => {
        const own = free.findIndex(({ date }) => (date ? date === one.fromDate : one === pieces[0]));
        return own < 0 ? undefined : free.splice(own, 1)[0];
      });
      const missed: Missed[] = [];
      try {
        for (const meeting of kept) if (!meetings.includes(meeting)) await drop(meeting, helpers);
        for (const [index, one] of missing.entries()) {
          const isFirst = one === pieces[0] && !isReplaced;
          try {
            if (!provider) await book(form, one, toSend(one), isFirst);
            else {
              const { meeting, times } = await meet(form, one, provider, helpers, meetings[index]);
              await book(form, one, times, isFirst, meeting);
              kept = kept.filter((other) => other !== meeting);
            }
          } catch (refusal) {
            if (refusal === stopped) throw refusal;
            missed.push({ occurrence: one, why: messageOf(refusal) });
          }
        }
      } catch (refusal) {
        if (refusal === stopped) return null;
        throw refusal;
      }
      return missed;
    },
  };
}

/** Rejects with the refusal, unless the provider only knows no such meeting and the user goes on without it. */
async function askWithout(refusal: unknown, provider: Provider, { goesOnWithout }: Helpers) {
  if (statusOf(refusal) !== 404) throw refusal;
  if (!(await goesOnWithout(provider))) throw stopped;
}
