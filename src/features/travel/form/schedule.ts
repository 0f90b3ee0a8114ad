import { sameId } from '@/core/sameId';
import type { Id, LookupItem } from '@/core/types';
import { firstFault, type Checks } from '@/core/useForm';

import type { Traveller, TravelRequestDetails, TravelSchedule } from '../types';
import { paperFault } from './papers';
import { isOverseas, newKey } from './travelRequest';

/** A journey as it is typed: 0 stands for what is not chosen yet, an empty text for a missing day. */
export const emptySchedule = {
  LeavingFrom: '',
  LeavingTo: '',
  DepartOn: '',
  ArriveOn: '',
  TravelModeId: 0,
  TravelClassId: 0,
  BookingPrefId: '1',
  Reason: '',
  BookReturnTicket: 'N',
  ReturnLeavingFrom: '',
  ReturnLeavingTo: '',
  ReturnDepartOn: '',
  ReturnArriveOn: '',
  ReturnTravelModeId: 0,
  ReturnTravelClassId: 0,
};
export type ScheduleForm = typeof emptySchedule;

export const scheduleToChange = (row: TravelSchedule): ScheduleForm => ({
  LeavingFrom: row.LeavingFrom,
  LeavingTo: row.LeavingTo,
  DepartOn: row.DepartOn,
  ArriveOn: row.ArriveOn ?? '',
  TravelModeId: row.TravelModeId,
  TravelClassId: row.TravelClassId,
  BookingPrefId: String(row.BookingPrefId || 1),
  Reason: row.Reason ?? '',
  BookReturnTicket: row.BookReturnTicket?.toUpperCase() === 'Y' ? 'Y' : 'N',
  ReturnLeavingFrom: row.ReturnLeavingFrom ?? '',
  ReturnLeavingTo: row.ReturnLeavingTo ?? '',
  ReturnDepartOn: row.ReturnDepartOn ?? '',
  ReturnArriveOn: row.ReturnArriveOn ?? '',
  ReturnTravelModeId: row.ReturnTravelModeId ?? 0,
  ReturnTravelClassId: row.ReturnTravelClassId ?? 0,
});

export interface TravelModes {
  modes: LookupItem[];
  classes: LookupItem[];
}

/** The list holds its root, the modes below that, and the classes below the modes. */
export function modesIn(items: LookupItem[]): TravelModes {
  const root = items.find(({ LookupParentId }) => Number(LookupParentId) === 0);
  const isMode = (item: LookupItem) => sameId(item.LookupParentId, root?.LookupId);
  if (!root) return { modes: [], classes: [] };
  return { modes: items.filter(isMode), classes: items.filter((item) => item !== root && !isMode(item)) };
}

export const itemOf = (items: LookupItem[], id: Id | null | undefined) =>
  items.find(({ LookupId }) => sameId(LookupId, id));

export const classesOf = ({ classes }: TravelModes, mode: Id) =>
  classes.filter(({ LookupParentId }) => sameId(LookupParentId, mode));

// What is entered for the way out holds for the way back too, until something else is entered there.

const follows = (back: Id, out: Id) => !back || sameId(back, out);

export const withPlace = (form: ScheduleForm, field: 'LeavingFrom' | 'LeavingTo', place: string) => {
  const back = field === 'LeavingFrom' ? 'ReturnLeavingTo' : 'ReturnLeavingFrom';
  return { [field]: place, ...(follows(form[back], form[field]) && { [back]: place }) };
};

export const withMode = (form: ScheduleForm, TravelModeId: number): Partial<ScheduleForm> => ({
  TravelModeId,
  TravelClassId: 0,
  ...(follows(form.ReturnTravelModeId, form.TravelModeId) &&
    follows(form.ReturnTravelClassId, form.TravelClassId) && {
      ReturnTravelModeId: TravelModeId,
      ReturnTravelClassId: 0,
    }),
});

export const withClass = (form: ScheduleForm, TravelClassId: number): Partial<ScheduleForm> => ({
  TravelClassId,
  ...(sameId(form.TravelModeId, form.ReturnTravelModeId) &&
    follows(form.ReturnTravelClassId, form.TravelClassId) && { ReturnTravelClassId: TravelClassId }),
});

const days = [
  ['DepartOn', 'Depart On'],
  ['ArriveOn', 'Arrive On'],
  ['ReturnDepartOn', 'Return Depart On'],
  ['ReturnArriveOn', 'Return Arrive On'],
] as const;
type TravelDays = Pick<TravelSchedule, (typeof days)[number][0]>;

/** Whether the travellers' papers are still good on each day of a journey abroad. */
const paperChecks = (journey: TravelDays, isAbroad: boolean, travellers: Traveller[]) =>
  days.map(([field, label]) => {
    const fault = isAbroad && paperFault(journey[field], travellers);
    return [field, fault, `${label} ${fault}`] as const;
  });

/** What has become wrong with a journey since it was entered: by other travellers, or another country. */
export function journeyFault(journey: TravelSchedule, request: TravelRequestDetails) {
  const checks = paperChecks(journey, isOverseas(request), request.ListTravellers);
  const isReturn = scheduleToChange(journey).BookReturnTicket === 'Y';
  return firstFault(isReturn ? checks : checks.slice(0, 2))?.[2];
}

export const scheduleChecks =
  ({ modes, classes }: TravelModes, isAbroad: boolean, travellers: Traveller[]) =>
  (form: ScheduleForm): Checks<ScheduleForm> => {
    const isReturn = form.BookReturnTicket === 'Y';
    const papers = paperChecks(form, isAbroad, travellers);
    const outbound: Checks<ScheduleForm> = [
      ['LeavingFrom', !form.LeavingFrom.trim(), 'Please enter travel source'],
      ['LeavingTo', !form.LeavingTo.trim(), 'Please enter travel destination'],
      ['DepartOn', !form.DepartOn, 'Please select depart on'],
      ...papers.slice(0, 2),
      [
        'ArriveOn',
        form.ArriveOn && form.ArriveOn < form.DepartOn,
        'Arrive On Date should be greater than or equal to Departure date',
      ],
      ['TravelModeId', !itemOf(modes, form.TravelModeId), 'Please select travel mode'],
      ['TravelClassId', !itemOf(classes, form.TravelClassId), 'Please select travel class'],
    ];
    if (!isReturn) return outbound;
    return [
      ...outbound,
      ['ReturnLeavingFrom', !form.ReturnLeavingFrom.trim(), 'Please enter return travel source'],
      ['ReturnLeavingTo', !form.ReturnLeavingTo.trim(), 'Please enter return travel destination'],
      ['ReturnDepartOn', !form.ReturnDepartOn, 'Please select return depart on'],
      ...papers.slice(2),
      [
        'ReturnArriveOn',
        form.ReturnArriveOn && form.ReturnArriveOn < form.ReturnDepartOn,
        'Return Arrive On Date should be greater than or equal to Return Departure date',
      ],
      ['ReturnTravelModeId', !itemOf(modes, form.ReturnTravelModeId), 'Please select return travel mode'],
      ['ReturnTravelClassId', !itemOf(classes, form.ReturnTravelClassId), 'Please select return travel class'],
    ];
  };

/** The journey for the list; what the firm has added to it before stays. */
export function scheduleFrom(form: ScheduleForm, { modes, classes }: TravelModes, before?: TravelSchedule) {
  const [mode, returnMode] = [itemOf(modes, form.TravelModeId), itemOf(modes, form.ReturnTravelModeId)];
  const [kind, returnKind] = [itemOf(classes, form.TravelClassId), itemOf(classes, form.ReturnTravelClassId)];
  return {
    TravelScheduleId: null,
    ...before,
    ...form,
    ScheduleId: before?.ScheduleId ?? newKey(),
    ArriveOn: form.ArriveOn || null,
    TravelMode: mode?.LookupText ?? '',
    TravelClass: kind?.LookupText ?? '',
    UpgradeReason: '',
    ReturnDepartOn: form.ReturnDepartOn || null,
    ReturnArriveOn: form.ReturnArriveOn || null,
    ReturnTravelModeId: returnMode?.LookupId ?? null,
    ReturnTravelMode: returnMode?.LookupText ?? null,
    ReturnTravelClassId: returnKind?.LookupId ?? null,
    ReturnTravelClass: returnKind?.LookupText ?? null,
  } satisfies TravelSchedule;
}
