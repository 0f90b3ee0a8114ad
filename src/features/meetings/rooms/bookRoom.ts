import type { Dayjs } from 'dayjs';

import { fromZone, inZone, readDate, weekdays, zoneOfDevice } from '@/core/dates';
import { fromEntities } from '@/core/entities';
import { containsAll } from '@/core/text/format';
import { sameId } from '@/core/sameId';
import type { LookupItem } from '@/core/types';
import type { Checks } from '@/core/useForm';
import { recordsIn } from '@/core/useList';

import { spanOf } from './bookings';
import {
  endsTooEarly,
  faultOf,
  firstDay,
  freshOccurrence,
  hasWeekdays,
  oneTime,
  recurrences,
  startsTooEarly,
  toSend,
  type Occurrence,
} from './occurrences';
import { providerOf } from './providers';
import type { BookingListItem, MasterDataRow, Participant, TimeZoneRow } from './types';

/** What the firm has to choose from. */
export interface Choices {
  zones: TimeZoneRow[];
  floorOptions: MasterDataRow[];
  people: Participant[];
  floors: LookupItem[];
  rooms: LookupItem[];
  options: LookupItem[];
  meetingTypes: LookupItem[];
  providers: LookupItem[];
}

/** Kinds of meetings; the first is what stands while none is chosen. */
export const meetingTypes = { none: 304, room: 305, online: 306, both: 307 };

export interface RoomForm {
  zone: TimeZoneRow | null;
  meetingType: number;
  /** Who holds the online meeting. */
  provider: number | null;
  recurrence: number;
  occurrences: Occurrence[];
  /** Ids, as the two below; 0 while none is chosen. */
  options: number[];
  floor: number;
  room: number;
  subject: string;
  agenda: string;
  required: Participant[];
  optional: Participant[];
}

type Lists = [TimeZoneRow[], MasterDataRow[], Participant[], LookupItem[]];

/** The form knows what is chosen by numbers, as which ids do not always come. */
const withNumbers = <Row extends object>(rows: Row[], ...ids: (keyof Row)[]): Row[] =>
  recordsIn(rows).map((row) => ({ ...row, ...Object.fromEntries(ids.map((id) => [id, Number(row[id])])) }));

export function choicesIn(...[zones, floorOptions, people, lookups]: Lists): Choices {
  const items = withNumbers(lookups, 'LookupId', 'LookupParentId', 'SubParentId');
  const below = (parent: number) => items.filter(({ LookupParentId }) => LookupParentId === parent);
  const addresses = new Set<string>();
  return {
    zones: recordsIn(zones),
    floorOptions: withNumbers(floorOptions, 'FloorID', 'OptionID'),
    // Whoever has no address, or that of somebody else, cannot be invited.
    people: recordsIn(people).filter(
      ({ EmailAddress }) => !!EmailAddress && !addresses.has(EmailAddress) && addresses.add(EmailAddress),
    ),
    floors: below(100),
    rooms: below(200),
    options: below(300),
    meetingTypes: below(304),
    providers: below(308),
  };
}

/** The floors that have all of the options, in the order of the firm's list of them. */
export function floorsWith(options: number[], { floors, floorOptions }: Choices) {
  if (!options.length) return floors;
  const ids = [...new Set(floorOptions.map(({ FloorID }) => FloorID))];
  const optionsOf = (floor: number) =>
    floorOptions.filter(({ FloorID }) => FloorID === floor).map(({ OptionID }) => OptionID);
  return ids
    .filter((id) => containsAll(options, optionsOf(id)))
    .flatMap((id) => floors.filter(({ LookupId }) => LookupId === id));
}

export const roomsOn = (floor: number, { rooms }: Choices) => rooms.filter(({ SubParentId }) => SubParentId === floor);

/** The firm's row for the device's zone. Its list has some zones under their old names. */
export function ownZone({ zones }: Pick<Choices, 'zones'>, name = zoneOfDevice()) {
  const wanted = name.replace('Kolkata', 'Calcutta').toLowerCase();
  return zones.find(({ TimezoneValue }) => String(TimezoneValue).toLowerCase() === wanted) ?? null;
}

export const newForm = (choices: Choices, zone: TimeZoneRow | null, now: Dayjs): RoomForm => ({
  zone,
  meetingType: choices.meetingTypes.length ? meetingTypes.none : meetingTypes.room,
  provider: null,
  recurrence: oneTime,
  occurrences: [freshOccurrence(now)],
  options: [],
  floor: 0,
  room: 0,
  subject: '',
  agenda: '',
  required: [],
  optional: [],
});

/**
 * A booking as it stands in the form. Its times are on the device's clocks, as in the lists, unless they would go beyond
 * midnight there, or hold on several days: the clocks may change in between.
 */
export function formOf(booking: BookingListItem, choices: Choices, today: string): RoomForm {
  const span = spanOf(booking);
  const days = new Set(span.map((moment) => moment.format('YYYY-MM-DD')));
  const [here, there] = [ownZone(choices), ownZone(choices, booking.Timezone ?? '')];
  const zone = here && (days.size === 1 || !there) ? here : there;
  const [from, to, until] = span.map((moment) => inZone(moment, zone?.TimezoneValue));
  const provider = providerOf(booking.MeetingType);
  const hasRoom = !provider || String(booking.MeetingType).includes('conference');
  const options = String(booking.AvailableOptions ?? '').split(',');
  const floor = hasRoom
    ? choices.floors.find(({ LookupId }) => sameId(LookupId, booking.FloorId))?.LookupId
    : undefined;
  const room = floor && roomsOn(floor, choices).find(({ LookupId }) => sameId(LookupId, booking.RoomId))?.LookupId;
  return {
    zone,
    meetingType: !provider ? meetingTypes.room : hasRoom ? meetingTypes.both : meetingTypes.online,
    provider: provider?.id ?? null,
    recurrence: recurrences.find(({ type }) => type === booking.Recurrence)?.id ?? oneTime,
    occurrences: [
      {
        weekDays: [from.format('dddd')],
        fromDate: from.format('YYYY-MM-DD'),
        toDate: until.format('YYYY-MM-DD'),
        fromTime: `${today} ${from.format('HH:mm')}`,
        toTime: `${today} ${to.format('HH:mm')}`,
      },
    ],
    options: choices.options.map(({ LookupId }) => LookupId).filter((id) => options.includes(String(id))),
    floor: floor ?? 0,
    room: room ?? 0,
    subject: booking.Subject,
    agenda: fromEntities(booking.Agenda ?? ''),
    required: guestsIn(booking.RequiredParticipants, choices),
    optional: guestsIn(booking.OptionalParticipants, choices),
  };
}

/** Some of them may be no employees. */
const guestsIn = (addresses: string | null, { people }: Choices): Participant[] =>
  [...new Set(String(addresses ?? '').split(';'))].filter(Boolean).map(
    (EmailAddress) =>
      people.find((one) => one.EmailAddress === EmailAddress) ?? {
        EmployeeId: 0,
        EmailAddress,
        FullName: EmailAddress.split('@')[0],
      },
  );

export const needsRoom = ({ meetingType }: RoomForm) => meetingType !== meetingTypes.online;
export const isOnline = ({ meetingType }: RoomForm) => meetingType !== meetingTypes.room;

/** An online meeting takes no room, whatever was chosen before. */
export const placeOf = (form: RoomForm) => ({
  floorId: needsRoom(form) ? String(form.floor) : '0',
  roomId: needsRoom(form) ? String(form.room) : '0',
});

/** What has to be right before the firm is asked whether the room is free. */
export const placeChecks = (form: RoomForm): Checks<RoomForm> => {
  const fault = faultOf(form.occurrences, form.recurrence);
  return [
    ['zone', !form.zone, 'Please select timezone'],
    ['meetingType', form.meetingType === meetingTypes.none, 'Please select meeting type'],
    ['provider', isOnline(form) && !form.provider, 'Please select virtual room'],
    ['occurrences', fault, fault],
    ['floor', needsRoom(form) && !form.floor, 'Please select floor.'],
    ['room', needsRoom(form) && !form.room, 'Please select room.'],
  ];
};

/**
 * What is over. A start may pass while the form is filled in. The one of a booking to change may stay in any case: its
 * series is running. But an online meeting that is over would be held once more, now.
 */
export const timeChecks =
  (old: RoomForm | null, now: Dayjs) =>
  (form: RoomForm): Checks<RoomForm> => {
    const isOver = (time: number) => time <= now.valueOf();
    const before = old ? firstTimes(old).map(([start]) => start) : [];
    const ends = form.occurrences.map(({ toDate, toTime }) => momentIn(form, toDate, toTime));
    return [
      ['occurrences', firstTimes(form).some(([start, end]) => isOver(end) && !before.includes(start)), startsTooEarly],
      ['occurrences', isOnline(form) && ends.some(isOver), endsTooEarly],
    ];
  };

const momentIn = ({ zone }: RoomForm, day: string, time: string) =>
  fromZone(`${day}T${time.slice(-5)}`, zone?.TimezoneValue).valueOf();

/** When the first meeting of each occurrence begins and ends. */
const firstTimes = (form: RoomForm) =>
  form.occurrences.map((one) => {
    const day = firstDay(one, form.recurrence);
    return [one.fromTime, one.toTime].map((time) => momentIn(form, day, time));
  });

export const isTaken = 'Time slot is not available for selected floor/room/time.';

/** `isFree` is what the firm said to what stands in the form; nothing when it was not asked that. */
export const bookingChecks = (form: RoomForm, isFree: boolean | undefined): Checks<RoomForm> => [
  ...placeChecks(form),
  ['subject', !form.subject.trim(), 'Please enter subject.'],
  ['required', !form.required.length, 'Please select atleast one required participant.'],
  [null, isFree === undefined, 'Please check availability for selected floor/room/time.'],
  [null, !isFree, isTaken],
];

/** The question whether the room is free then. It names no zone: the firm reads it on its own clocks, as the device's. */
export function questionOf(form: RoomForm, occurrence: Occurrence) {
  const asked = onDevice(occurrence, form);
  const days = hasWeekdays(form.recurrence) ? asked.weekDays : [];
  return {
    dates: [toSend(asked)],
    weekdays: days.map((LookupText) => ({ LookupId: weekdays.indexOf(LookupText) + 1, LookupText, isSelect: true })),
    ...placeOf(form),
  };
}

function onDevice(one: Occurrence, { zone, recurrence }: RoomForm): Occurrence {
  const moment = (time: string, day = one.fromDate) => fromZone(`${day}T${time.slice(-5)}`, zone?.TimezoneValue);
  const [start, end] = [moment(one.fromTime), moment(one.toTime)];
  // Days of the week are those on which a meeting begins.
  const last = moment(hasWeekdays(recurrence) ? one.fromTime : one.toTime, one.toDate);
  const day = readDate(one.fromDate, 'written');
  const moved = readDate(start.format('YYYY-MM-DD'), 'written').diff(day, 'day');
  return {
    weekDays: one.weekDays.map((name) => weekdays[(weekdays.indexOf(name) + moved + 7) % 7]),
    fromDate: start.format('YYYY-MM-DD'),
    toDate: last.format('YYYY-MM-DD'),
    fromTime: one.fromTime.slice(0, -5) + start.format('HH:mm'),
    toTime: one.toTime.slice(0, -5) + end.format('HH:mm'),
  };
}
