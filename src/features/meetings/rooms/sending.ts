/**
 * The order in which a form is booked: each occurrence for itself, online ones first with their provider, then with the
 * firm. One that fails keeps none of the others from being booked, and the next press sends only what is missing.
 */
import { log } from '@/core/log';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { failure, isAccepted, isFromFirm, isRefused, messageOf, statusOf } from '@/core/sending/result';
import { recordsIn } from '@/core/useList';

import { isOnline, type RoomForm } from './bookRoom';
import { custom, singleDates, toSend, type Occurrence } from './occurrences';
import { createMeeting, deleteOnlineMeeting, isOutOfReach, updateMeeting } from './online';
import { providerOf, providers, type Provider } from './providers';
import { bookingOf, isStoredAs, momentsOf } from './roomBooking';
import { bookConferenceRoom, deleteOfflineMeeting, GetMyBookingList } from './services';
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
  /** Whether to make a meeting although the provider may have it: the last time, no answer came. */
  makesAgain: (provider: Provider) => Promise<boolean>;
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

/** Tells all that is sent of an occurrence, so that a booking with other words or other guests is another one. */
const nameOf = ({ occurrences, recurrence, ...rest }: RoomForm, one: Occurrence) => JSON.stringify([one, rest]);
/** When and where that is: there can be no other booking. */
function slotOf(name: string) {
  const [one, { zone, meetingType, room }] = JSON.parse(name) as [Occurrence, RoomForm];
  return JSON.stringify([one, zone, meetingType, room]);
}

/** What an online meeting is to be like, in its provider's words, and when. */
function meetingOf(form: RoomForm, one: Occurrence, provider: Provider) {
  const { subject, agenda, required, optional } = form;
  const zone = form.zone!;
  const { times, ...moments } = momentsOf(one, zone);
  return { times, body: provider.body({ subject, agenda, zone, guests: [...required, ...optional], ...moments }) };
}

/** One for each form; `old` is the booking that it changes, and `given` how that stood in the form at first. */
export function createSending(old: BookingListItem | null, given: RoomForm) {
  const stored = new Set<string>();
  /** What got no answer. */
  const unsure = new Map<string, RoomBooking>();
  /** What of that is in the firm's list all the same. */
  const arrived = new Map<string, BookingListItem[]>();
  /** Bookings that give way to what is sent next: the one to change, and what has arrived but is wanted otherwise by now. */
  let outdated = old ? [old] : [];

  const oldProvider = providerOf(old?.MeetingType);
  const oldMeeting: Kept | null =
    oldProvider && old?.MeetingID
      ? { provider: oldProvider, id: old.MeetingID, joinUrl: old.JoinUrl ?? '', dialNumber: old.DialNumber }
      : null;
  let kept = oldMeeting ? [oldMeeting] : [];
  /** Who may have a meeting that nobody knows of. */
  const silent = new Set<Provider>();
  let sent: Promise<unknown> = Promise.resolve();
  let isSending = false;

  const missingIn = (form: RoomForm, pieces: Occurrence[]) => pieces.filter((one) => !stored.has(nameOf(form, one)));

  async function book(
    form: RoomForm,
    one: Occurrence,
    times: BookingOccurrence,
    before: BookingListItem | undefined,
    meeting?: Kept,
  ) {
    const name = nameOf(form, one);
    const booking = bookingOf(form, one, times, before ?? null, meeting);
    unsure.set(name, booking);
    const answer = await bookConferenceRoom(booking, !meeting).catch((refusal) => {
      if (isRefused(refusal)) unsure.delete(name);
      throw refusal;
    });
    if (!isAccepted(answer) || !answer.payload?.success) {
      if (!isAccepted(answer)) unsure.delete(name);
      const words = 'Oops, something went wrong. please try again.';
      throw failure(statusOf(answer), { Message: isFromFirm(answer) ? messageOf(answer, words) : words });
    }
    unsure.delete(name);
    stored.add(name);
    outdated = outdated.filter((row) => row !== before);
  }

  /** Makes the online meeting of an occurrence, or changes the one that is already there. */
  async function meet(form: RoomForm, one: Occurrence, provider: Provider, helpers: Helpers, before?: Kept) {
    const user = await helpers.login(provider);
    if (user === null) throw stopped;
    const { times, body } = meetingOf(form, one, provider);
    const make = () =>
      createMeeting(body, provider.kind, user).catch((refusal) => {
        const status = statusOf(refusal);
        if (!status || status >= 500) silent.add(provider);
        throw status ? refusal : failure(0, { Message: lostBy(provider) });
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
    if (!isDone) {
      if (!before) silent.add(provider);
      throw failure(0, { Message: 'Oops, Something went wrong please try again.' });
    }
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
    const { id, provider } = meeting;
    try {
      if ((await helpers.login(provider)) === null) throw stopped;
      await deleteOnlineMeeting(id, provider.kind);
    } catch (refusal) {
      await askWithout(refusal, provider, helpers);
    }
    kept = kept.filter((other) => other !== meeting);
  }

  /** Finds out whether what got no answer is stored all the same. */
  async function look(isQuiet = false) {
    if (!unsure.size) return;
    const own = recordsIn((await accepted(GetMyBookingList({ isQuiet }))).payload);
    for (const [name, booking] of unsure) {
      const rows = own.filter((row) => isStoredAs(row, booking));
      unsure.delete(name);
      if (!rows.length) continue;
      arrived.set(name, rows);
      outdated = outdated.filter((row) => row.ConfBookings_ID !== booking.ConfBookingId);
    }
  }

  const isArrived = (isIt: (row: BookingListItem) => boolean) => [...arrived.values()].flat().some(isIt);

  async function sendAll(form: RoomForm, helpers: Helpers): Promise<Missed[]> {
    const provider = isOnline(form) ? providers.find(({ id }) => id === form.provider) : undefined;
    const missing = missingIn(form, piecesIn(form));
    const free = kept.filter((meeting) => meeting.provider === provider);
    const meetings = missing.map((one, index) => {
      const own = free.findIndex(({ date }) => (date ? date === one.fromDate : index === 0));
      return own < 0 ? undefined : free.splice(own, 1)[0];
    });
    if (provider && silent.has(provider) && meetings.includes(undefined)) {
      if (!(await helpers.makesAgain(provider))) throw stopped;
      silent.delete(provider);
    }

    for (const meeting of kept) if (!meetings.includes(meeting)) await drop(meeting, helpers);
    const replaced = outdated.slice(0, missing.length);
    for (const row of outdated.slice(missing.length)) {
      await accepted(deleteOfflineMeeting(row.ConfBookings_ID)).catch((refusal) => {
        if (statusOf(refusal) !== 404) throw refusal;
      });
      outdated = outdated.filter((other) => other !== row);
    }

    const missed: Missed[] = [];
    for (const [index, one] of missing.entries()) {
      try {
        if (!provider) await book(form, one, toSend(one), replaced[index]);
        else {
          const { meeting, times } = await meet(form, one, provider, helpers, meetings[index]);
          await book(form, one, times, replaced[index], meeting);
          kept = kept.filter((other) => other !== meeting);
        }
      } catch (refusal) {
        if (refusal === stopped) throw refusal;
        missed.push({ occurrence: one, why: messageOf(refusal) });
      }
    }
    return missed;
  }

  return {
    hasSent: () =>
      isSending || stored.size + unsure.size + silent.size > 0 || kept.some((meeting) => meeting !== oldMeeting),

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

    look,

    /** Whether a booking that is in the way is the form's own. */
    isOwn: (id: number | string) =>
      [...outdated, ...[...arrived.values()].flat()].some((row) => sameId(row.ConfBookings_ID, id)),

    /**
     * What has arrived without an answer is stored if the form still wants it so. Else it gives way to what the form wants,
     * unless that is another booking.
     */
    async settle(form: RoomForm, isAnother?: (subject: string) => Promise<boolean>) {
      await look();
      const wanted = piecesIn(form).map((one) => nameOf(form, one));
      const slots = wanted.map(slotOf);
      const changed = [...arrived].find(([name]) => !slots.includes(slotOf(name)))?.[1];
      const areKept = changed && (await isAnother?.(changed[0].Subject));
      for (const [name, rows] of arrived) {
        if (wanted.includes(name) || areKept) {
          stored.add(name);
          kept = kept.filter(({ id }) => !rows.some(({ MeetingID }) => sameId(MeetingID, id)));
        } else outdated.push(...rows);
      }
      arrived.clear();
    },

    /** Resolves with what could not be booked; with null when the user did not want to go on. */
    async send(form: RoomForm, helpers: Helpers): Promise<Missed[] | null> {
      isSending = true;
      const missed = sendAll(form, helpers)
        .catch((refusal) => {
          if (refusal === stopped) return null;
          throw refusal;
        })
        .finally(() => (isSending = false));
      sent = missed.catch(() => undefined);
      return missed;
    },

    /** The form is left for good: online meetings that came into no booking go, and the old booking's is as it was. */
    async leave() {
      await sent;
      await look(true);
      for (const { id, provider } of kept.filter((meeting) => meeting !== oldMeeting)) {
        if (isArrived(({ MeetingID }) => sameId(MeetingID, id))) continue;
        const undo = sameId(id, oldMeeting?.id)
          ? updateMeeting(meetingOf(given, piecesIn(given)[0], provider).body, provider.kind, id, true)
          : deleteOnlineMeeting(id, provider.kind, true);
        await undo.catch((refusal) => log(`A meeting is left at ${provider.name}`, refusal));
      }
    },
  };
}

/** Rejects with the refusal, unless the meeting is only out of reach and the user goes on without it. */
async function askWithout(refusal: unknown, provider: Provider, { goesOnWithout }: Helpers) {
  if (!isOutOfReach(refusal, provider)) throw refusal;
  if (!(await goesOnWithout(provider))) throw stopped;
}
