import { useEffect, useEffectEvent, useState } from 'react';

import { formatDate, now } from '@/core/dates';
import { log } from '@/core/log';
import { confirm, showAlert, showFlashMessage } from '@/core/messages';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';
import { useSending } from '@/core/sending/useSending';
import { firstFault, type FormFields } from '@/core/useForm';
import { isInSession } from '@/core/useKept';
import { recordsIn } from '@/core/useList';

import { bookingChecks, isTaken, placeChecks, questionOf, timeChecks, type RoomForm } from './bookRoom';
import type { Provider } from './providers';
import { goesOnWithout, makesAgain } from './questions';
import { createSending, piecesIn, type Missed } from './sending';
import { checkAvailableRoom } from './services';
import type { BookingListItem } from './types';

/** The two buttons of the form: whether the room is free, and booking it. */
export function useBooking(
  fields: FormFields<RoomForm>,
  /** What stood in the form at first. */
  given: RoomForm,
  old: BookingListItem | null,
  refreshLogin: (provider: Provider) => Promise<string | null>,
  onBooked: () => void,
) {
  const { form, passes } = fields;
  const [sending, begin, startAnew] = useSending(`sending ${old?.ConfBookings_ID ?? ''}`, () =>
    createSending(old, given),
  );
  /** What the firm said, and to which question: it holds for no other. */
  const [answer, setAnswer] = useState<{ to: string; isFree: boolean }>();
  const question = questionsOf(form);
  const isFree = answer?.to === question ? answer.isFree : undefined;

  const areFree = async (asked: RoomForm) => {
    for (const one of asked.occurrences) {
      const { dates, weekdays, floorId, roomId } = questionOf(asked, one);
      const { payload } = await accepted(checkAvailableRoom(dates, weekdays, floorId, roomId));
      if (!recordsIn(payload).every(({ ConfBookings_ID }) => sending.isOwn(ConfBookings_ID))) return false;
    }
    return true;
  };
  const tellTaken = (asked: RoomForm) => {
    setAnswer({ to: questionsOf(asked), isFree: false });
    showFlashMessage(isTaken);
  };
  /** Leaves in the form what is still to be booked. */
  const keepRest = (before: RoomForm) => {
    const rest = sending.rest(before);
    const { occurrences, recurrence } = rest;
    if (rest !== before && occurrences.length) {
      fields.change({ occurrences, recurrence });
      setAnswer({ to: questionsOf(rest), isFree: true });
    }
    return rest;
  };

  const leave = useEffectEvent(() => {
    // When the session ends by itself, the user comes back to the form.
    if (!isInSession()) return;
    sending.leave().catch((refusal) => log('Online meetings may be left', refusal));
  });
  useEffect(() => () => leave(), []);

  const [checkAvailability] = useAction(async () => {
    const inTime = timeChecks(old && given, now());
    if (!passes((asked) => [...placeChecks(asked), ...inTime(asked)])) return;
    await sending.look();
    if (!(await areFree(form))) return tellTaken(form);
    const proceed = () => setAnswer({ to: question, isFree: true });
    showAlert('Information!', '\nTime slot is available for booking.', 'Proceed', undefined, undefined, proceed);
  });

  const [book] = useAction(async () => {
    if (!passes((asked) => bookingChecks(asked, isFree))) return;
    await begin();
    const isAnother = (subject: string) =>
      confirm('Confirm?', `\n"${subject}" was booked after all.`, 'Book another', 'Change it');
    await sending.settle(form, old ? undefined : isAnother);
    const rest = keepRest(form);
    // What has arrived without an answer may have begun meanwhile.
    const inTime = timeChecks(old && given, now());
    if (firstFault(inTime(rest)) && !passes(inTime)) return;
    if (!(await areFree(rest))) return tellTaken(rest);
    const missed = await sending.send(rest, { login: refreshLogin, goesOnWithout, makesAgain });
    if (!missed || missed.length) keepRest(rest);
    if (!missed) return;
    if (missed.length) return piecesIn(form).length > 1 ? tellMissed(missed) : showFlashMessage(missed[0].why);
    fields.reset();
    startAnew();
    showAlert(
      'Success!',
      `\nBooking ${old ? 'updated ' : ''}successful. Please check My Bookings section.`,
      'OK',
      undefined,
      undefined,
      onBooked,
    );
  });

  return { checkAvailability, book, isFree };
}

const questionsOf = (form: RoomForm) => JSON.stringify(form.occurrences.map((one) => questionOf(form, one)));

function tellMissed(missed: Missed[]) {
  const lines = missed.map(({ occurrence: { fromDate, fromTime, toTime }, why }) => {
    const day = formatDate(fromDate, 'DD-MMM-YYYY', 'written');
    return `${day}, ${fromTime.slice(-5)} - ${toTime.slice(-5)}: ${why}`;
  });
  showAlert('Not booked', `\n${lines.join('\n')}`, 'OK'); // the others are booked, and stay so
}
