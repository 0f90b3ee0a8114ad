/*
 * Keeps a list of location points per firm and serves it through the geoTracking endpoints. The
 * list starts with two generated walks, and TrackLocation appends to that same list. The reading
 * endpoints narrow it first to one employee and then by time span or by day. UpdateTrackingDetails
 * sets the flags on the stored points themselves, so later reads show the change. Another person's
 * points are reached through inTeam, which refuses anyone who is not among the caller's reportees.
 */
import dayjs, { type Dayjs } from 'dayjs';

import { calculateDistanceInMeter } from '@/core/distance';
import type { RecordedPoint, TrackingPoint } from '@/features/home/tracking/types';

import { day, newId, node, perFirm, refuse } from './kit';
import { alongQuay, coordinatesOf, corner, type Spot } from './map';
import { people, type Person } from './people';
import { ofFirm, reportees, type Firm } from './state';

type Point = TrackingPoint & { EmployeeId: number };

/** Who visits suppliers and other warehouses, and who wants to know where they are. */
const { maximiliane, kwame, tobias, idris, rosalind } = people;
const tracked = [maximiliane, kwame, tobias, idris, rosalind].map(({ id }) => id);

// Someone who is not tracked gets an empty list here, not an error.
node.get('geoTracking/GetTrackingConfiguration', ({ me }) =>
  tracked.includes(me.id) ? [{ IsActive: true, DistanceFilter: 30, TrackingInterval: 5 }] : [],
);

/** A way on foot; at the place that `stop` tells, the person stays for 12 minutes. */
function trip(person: Person, start: Dayjs, way: Spot[], stop: number, IsSubmitted: boolean): Point[] {
  const made: Point[] = [];
  const add = (place: { latitude: number; longitude: number }, minutes: number, IsMoving = true) => {
    // Distance and time both build on the point before, so points must be added in walking order.
    // Distance is the running total of the trip, not the length of the last step.
    const last = made.at(-1);
    const { latitude, longitude } = place;
    made.push({
      MobileTrackingId: newId(),
      EmployeeId: person.id,
      TripUDID: `${person.number}-${start.format('HHmm')}`,
      Latitude: latitude,
      Longitude: longitude,
      Distance: last ? last.Distance + calculateDistanceInMeter(last.Latitude, last.Longitude, latitude, longitude) : 0,
      IsMoving,
      CreatedOn: dayjs(last?.CreatedOn ?? start)
        .add(minutes, 'minute')
        .toISOString(),
      IsSubmitted,
      IsApproved: false,
    });
  };
  way.forEach((spot, i) => {
    // The first spot gets 0 minutes because i is 0, later ones 4. With a start at 9:05 and stop 3,
    // the points fall at 9:05, 9:09, 9:13, 9:17, 9:29 (the stay), 9:33 and 9:37.
    add(coordinatesOf(spot), i && 4);
    if (i === stop) add(coordinatesOf(spot), 12, false);
  });
  return made;
}

/** Where people have been. Kwame has submitted his morning, but not his afternoon. */
const points = perFirm((firm): Point[] => {
  const morning = [corner(-4, 1), corner(-3, 1), corner(-2, 1), corner(-2, 0), corner(-2, -1), corner(-3, -1)];
  // The stop index counts over the joined list, so the length of alongQuay decides where the pause
  // falls.
  const afternoon = [...alongQuay, corner(0, 0), corner(0, -1), corner(0, -2), corner(1, -2), corner(1, -3)];
  return ofFirm(firm, [
    ...trip(kwame, day().hour(9).minute(5), morning, 3, true),
    ...trip(kwame, day().hour(13).minute(30), afternoon, 5, false),
  ]);
});

/**
 * The filter makes a new array but keeps the same point objects, which is what lets
 * UpdateTrackingDetails change them.
 */
const pointsOf = (firm: Firm, { id }: Person) => points(firm).filter(({ EmployeeId }) => EmployeeId === id);

node.post('geoTracking/TrackLocation', ({ firm, me, body }) => {
  const { TripUDID, Latitude, Longitude, Distance, IsMoving, CreatedOn } = body as RecordedPoint;
  if (!TripUDID || !dayjs(CreatedOn).isValid()) refuse(400, 'This is no place on a trip.');
  // Id, owner and both flags are set below and not taken from the body, so a new point belongs to
  // the caller and starts unsubmitted.
  const made = { TripUDID, Latitude, Longitude, Distance, IsMoving, CreatedOn };
  points(firm).push({
    ...made,
    MobileTrackingId: newId(),
    EmployeeId: me.id,
    IsSubmitted: false,
    IsApproved: false,
  });
  return { Message: 'The location has been saved.' };
});

node.get('geoTracking/GetMyTrackingData', ({ firm, me, query }) =>
  pointsOf(firm, me).filter(
    ({ CreatedOn }) => !dayjs(CreatedOn).isBefore(query.StartTime) && !dayjs(CreatedOn).isAfter(query.EndTime),
  ),
);

const inTeam = (firm: Firm, me: Person, employeeId: unknown) =>
  reportees(firm, me).find(({ id }) => String(id) === String(employeeId)) ??
  refuse(403, 'This person is not in your team.');

node.get('geoTracking/GetSubmittedTrackingData', ({ firm, me, query }) =>
  pointsOf(firm, inTeam(firm, me, query.employeeId)).filter(
    ({ CreatedOn, IsSubmitted }) => IsSubmitted && dayjs(CreatedOn).isSame(query.date, 'day'),
  ),
);

node.get('geoTracking/GetReporteesList', ({ firm, me }) =>
  [me, ...reportees(firm, me)].map(({ id, name }) => ({
    EmployeeID: id,
    EmployeeName: name,
    EmployerId: firm.id,
  })),
);

node.post('geoTracking/UpdateTrackingDetails', ({ firm, me, body }) => {
  const { EmployeeId, TrackingIds, IsSubmitted, IsApproved } = body;
  const ids = String(TrackingIds).split(',').map(Number);
  // With IsApproved set, the points are those of a reportee; otherwise EmployeeId is ignored and
  // the caller's own points are meant. Ids that are not among that person's points are passed over
  // silently.
  const person = IsApproved ? inTeam(firm, me, EmployeeId) : me;
  for (const point of pointsOf(firm, person)) {
    if (ids.includes(point.MobileTrackingId)) Object.assign(point, { IsSubmitted, IsApproved });
  }
  return { Message: 'The tracking data has been saved.' };
});
