/*
 * Answers the training endpoints: lists and graphs, joining and leaving, videos, quizzes,
 * assessments and waivers for missed sessions. The shared state sits in the course objects from
 * courses(firm): a course holds places, and a place holds one person's attendance, watched videos,
 * quiz scores, tests and waivers. Posts change these objects, and the lists and details are worked
 * out from them at request time. Handlers that work inside a training go through own, which
 * demands an approved place off the waiting list. An assessment has to be started before it can be
 * submitted, because the start creates the attempt that the submission fills in.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import dayjs, { type Dayjs } from 'dayjs';

import type {
  AllTrainingGraph,
  AssessmentQuestion,
  MyTrainingGraph,
  OrganisationNode,
  QuestionOption,
  QuizCheckpoint,
  QuizQuestion,
  SessionWaiverDetails,
  TrainingCompletionDetails,
  TrainingDetailRecord,
  TrainingRecord,
} from '@/features/training/types';

import { courses, place, placeOf, type Course, type Place, type Question } from './courses';
import { addDocument, download, pdf } from './documents';
import { day, perFirm, refuse, training } from './kit';
import { people, type Person } from './people';
import { reportees, type Firm } from './state';

// What there is to choose from

const lookup = (root: number, items: string, SubParentId = 0) =>
  items.split(', ').map((item) => ({
    LookupId: parseInt(item),
    LookupText: item.replace(/^\d+ /, ''),
    LookupParentId: root,
    SubParentId,
  }));

/**
 * Each item is a number followed by its text: '3511 Machines' becomes LookupId 3511 and LookupText
 * 'Machines', here under root 3600 with SubParentId 3501, which ties it to Health and Safety.
 * Items are split at a comma and a space, so a text must not contain that pair itself.
 */
export const trainingLookup = [
  ...lookup(3500, '3501 Health and Safety, 3502 Purchasing, 3503 Software, 3504 Languages'),
  ...lookup(3600, '3511 Machines, 3512 First Aid', 3501),
  ...lookup(3600, '3521 Contracts, 3522 Customs', 3502),
  ...lookup(4500, '4501 Beginner, 4502 Advanced, 4503 Expert'),
  ...lookup(8000, '8001 Course, 8002 Conference'),
  ...lookup(9000, '9001 Illness, 9002 Urgent Work, 9003 Other'),
];
/**
 * An unknown id gives an empty text instead of an error.
 */
export const textOf = (id: number) => trainingLookup.find(({ LookupId }) => LookupId === id)?.LookupText ?? '';

/**
 * Claims follow from the role, except that TR001 is withheld from one person by id. That person is
 * therefore refused by getAllTrainingList and AssignTraining, which both ask for it.
 */
const claimsOf = ({ role, id }: Person) => [
  'TR021',
  ...(role === 'HR' || role === 'Administrator' ? ['TR018'] : []),
  ...(id === people.kwame.id ? [] : ['TR001']),
  ...(role === 'Manager' || role === 'Administrator' ? ['TR002'] : []),
];
/**
 * Handlers call this as a bare statement and ignore its result, so it guards them only as long as
 * refuse does not return.
 */
export const needs = (me: Person, claim: string) =>
  claimsOf(me).includes(claim) || refuse(403, 'You are not allowed to do this.');

// The answer is a list of result sets told apart by position. The empty ones keep HasReportees at
// index 3.
training.get('Employee/getUserSetupDetails', ({ firm, me }) => [
  claimsOf(me).map((CID) => ({ CID })),
  trainingLookup,
  [],
  [{ HasReportees: reportees(firm, me).length ? 1 : 0 }],
  [],
]);

/** The firm's units, with those below them. */
const units = {
  Tree: {
    Node: [
      {
        $: { Value: '10', Text: 'Management' },
        Node: [
          {
            $: { Value: '20', Text: 'Operations' },
            Node: [{ $: { Value: '21', Text: 'Purchasing' } }, { $: { Value: '22', Text: 'Logistics' } }],
          },
          { $: { Value: '30', Text: 'Human Resources' } },
        ],
      },
      { $: { Value: '40', Text: 'Accounts' } },
    ],
  },
};
training.get('common/getOrganisationHierarchy', () => JSON.stringify(units));

/**
 * Lists a node before its descendants, so the tree above comes out as 10, 20, 21, 22, 30, 40.
 * Leaves have no Node, hence the fallback to an empty list.
 */
const withThoseBelow = (nodes: OrganisationNode[]): OrganisationNode[] =>
  nodes.flatMap((node) => [node, ...withThoseBelow(node.Node ?? [])]);
/**
 * The unit is matched by its exact text, so renaming a node without renaming the unit of its
 * people leaves them with an empty id.
 */
export const unitIdOf = ({ unit }: Person) =>
  withThoseBelow(units.Tree.Node).find(({ $ }) => $.Text === unit)?.$.Value ?? '';

// Lists

const types = { online: 4001, classroom: 4002, quiz: 4003 };
const approvals = { pending: 0, approved: 1, rejected: 2 };

/**
 * Ids arrive as text from a query or possibly as numbers from a body, so both sides are compared
 * as strings.
 */
export const courseOf = (firm: Firm, id: number | string) =>
  courses(firm).find((course) => String(course.id) === String(id)) ?? refuse(404, 'There is no such training.');

/** The training with the place that this person has in it. */
function own(firm: Firm, me: Person, id: number | string) {
  const course = courseOf(firm, id);
  const mine = placeOf(course, me);
  // No place, a pending or rejected one, and one on the waiting list are all refused alike. A
  // missing place fails the state test too, which is why the return below may assert that mine is
  // set.
  if (mine?.state !== 'approved' || mine.isWaiting) refuse(403, 'You have no place in this training.');
  return { course, mine: mine! };
}

/**
 * A length given on the course wins over the sum of its sessions.
 */
const minutesOf = (course: Course) => course.minutes ?? course.sessions.reduce((sum, { minutes }) => sum + minutes, 0);
/**
 * Pending places take up a seat just as approved ones do; waiting and rejected ones do not. With
 * 10 seats, 7 approved, 2 pending and 3 waiting, 1 seat is free. A course without a seat number
 * has none free, and an overbooked one gives 0, not a negative number.
 */
const freeSeats = ({ seats = 0, places }: Course) =>
  Math.max(0, seats - places.filter(({ isWaiting, state }) => !isWaiting && state !== 'rejected').length);
/**
 * The length test matters because every is true for an empty list: without it, a course with no
 * sessions would count as over. What counts is when the sessions start, not when they end.
 */
const isOver = ({ sessions }: Course) => sessions.length > 0 && sessions.every(({ from }) => from.isBefore(day()));
/**
 * An attendance of 0 means present, a number above 0 means missed, and no entry means not marked
 * yet. A classroom course is attended only when its sessions are over and all are marked 0. For
 * other types, having watched the full list of videos is enough.
 */
const isAttended = (course: Course, mine: Place) =>
  course.type === 'classroom'
    ? isOver(course) && course.sessions.every(({ id }) => mine.attendance[id] === 0)
    : course.videos.every((_, i) => mine.watched.includes(i));
/**
 * If the course has a test 5002, it must have been handed in; its score is not looked at, and
 * neither are quiz scores. The lists, the graph, the certificate and the feedback form all depend
 * on this answer.
 */
export const isCompleted = (course: Course, mine: Place | undefined) =>
  !!mine && mine.state === 'approved' && isAttended(course, mine) && (!course.tests[5002] || !!mine.tests[5002]?.end);
/**
 * A session without an entry is treated as 0 here, so an unmarked session is not yet a missed one.
 */
const missed = (course: Course, mine: Place) => course.sessions.filter(({ id }) => (mine.attendance[id] ?? 0) > 0);

/**
 * Joins a course with one person's place in it. The place may be missing, as in the list of all
 * trainings, so the fields drawn from it fall back to null or false. It uses trainersOf and
 * placeFields, constants declared further down, so it must not be called while the module is still
 * loading.
 */
function rowOf(firm: Firm, course: Course, person: Person): TrainingRecord {
  const mine = placeOf(course, person);
  const isTrainer = course.trainers.includes(person.id);
  return {
    TrainingId: course.id,
    TrainingName: course.name,
    Trainers: trainersOf(firm, course)
      .map(({ name }) => name)
      .join(', '),
    TrainingTypeCD: types[course.type],
    Quarter: course.quarter,
    Year: course.year,
    IsMandatory: !!course.isMandatory,
    IsThumbnailSelected: !!course.thumbnail,
    DocumentId: course.thumbnail ?? null,
    IsTrainingThumbnail: !!course.thumbnail,
    TrainingFullyCompleted: isCompleted(course, mine),
    TrainingCompleted: isOver(course),
    TrainingInfo: course.sessions.map(({ id }) => ({ SessionId: id })),
    IsCancelled: !!course.isCancelled,
    IsTrainer: isTrainer ? 1 : 0,
    ShowWaiver: !!mine && missed(course, mine).length > 0,
    IsAttendanceMarkedForAll: isOver(course),
    CanISubmitWaiver: course.waiversUntil?.isBefore(day()) ? 0 : 1,
    PreAssesmentRequired: !!course.tests[5001],
    PostAssesmentRequired: !!course.tests[5002],
    PreAssessmentEndDate: mine?.tests[5001]?.end ?? null,
    EnablePostAssessment: !!mine && isAttended(course, mine),
    CanIDoPreAssessment: course.type === 'classroom' && isOver(course) ? 0 : 1,
    CanIDoPostAssessment: 1,
    PreAssesmentTime: course.tests[5001]?.minutes ?? 0,
    PostAssesmentTime: course.tests[5002]?.minutes ?? 0,
    PreAssessmentScore: mine?.tests[5001]?.score ?? null,
    PostAssessmentScore: mine?.tests[5002]?.score ?? null,
    ...placeFields(mine),
  };
}

/**
 * Without a place, approval and waiting are null rather than 0 or false, so that having no place
 * can be told from a pending one, whose approval is 0.
 */
const placeFields = (mine: Place | undefined) => ({
  IsTrainingAssigned: !!mine,
  IsApproved: mine ? approvals[mine.state] : null,
  IsInWaitingList: mine ? !!mine.isWaiting : null,
});

/**
 * Trainers come out in the order of the firm's people, not in that of course.trainers, and an id
 * that belongs to nobody in the firm is left out.
 */
const trainersOf = (firm: Firm, course: Course) => firm.people.filter(({ id }) => course.trainers.includes(id));

/**
 * Both parameters are comma-separated lists and must be present. With Quarter '1,2', a course in
 * quarter 2 passes if its year is listed as well.
 */
export const isIn = (course: Course, query: Record<string, string>) =>
  query.Year.split(',').includes(String(course.year)) && query.Quarter.split(',').includes(String(course.quarter));

/** What the filter of one's own list can ask for. */
const kinds: Record<string, (row: TrainingRecord) => unknown> = {
  '01': (row) => row.IsMandatory,
  '02': (row) => row.TrainingTypeCD === types.classroom,
  '03': (row) => row.TrainingTypeCD !== types.classroom,
  '05': (row) => !row.IsMandatory,
  '06': (row) => row.TrainingFullyCompleted,
};

training.get('trainingList/getEmployeeTrainingList', ({ firm, me, query }) => {
  // The caller is put in front of the reportees, so that one's own list passes the same check as a
  // reportee's.
  const person = [me, ...reportees(firm, me)].find(({ id }) => String(id) === query.EmpId);
  if (!person) return refuse(403, 'Only a manager may see these trainings.');
  // The kinds are joined by "or": '01,02' keeps rows that are mandatory or in a classroom. A code
  // that kinds does not know matches no row, while a missing or empty TRType keeps them all.
  const wanted = query.TRType ? query.TRType.split(',') : [];
  return courses(firm)
    .filter((course) => placeOf(course, person) && isIn(course, query))
    .map((course) => rowOf(firm, course, person))
    .filter((row) => !wanted.length || wanted.some((kind) => kinds[kind]?.(row)));
});

training.get('trainingList/getRepetitiveTrainingList', ({ firm, me }) =>
  courses(firm)
    .filter((course) => course.isRepetitive && placeOf(course, me))
    .map((course) => rowOf(firm, course, me)),
);

/** Both kinds off means all. */
export const ofKind = (course: Course, { ClrTR, IsOlTR }: Record<string, string>) =>
  ClrTR === IsOlTR || (course.type === 'classroom') === (ClrTR === 'true');

training.get('trainingList/getAllTrainingList', ({ firm, me, query }) => {
  needs(me, 'TR001');
  // A course without a unit passes whatever units are asked for, as it is not tied to one of them.
  const wanted = query.BusinessUnit ? query.BusinessUnit.split(',') : [];
  return courses(firm)
    .filter((course) => isIn(course, query) && ofKind(course, query))
    .filter(({ unit }) => !wanted.length || !unit || wanted.includes(unit))
    .map((course) => rowOf(firm, course, me));
});

training.get('trainingList/getSuggestedTrainingList', ({ firm, me, query }) =>
  courses(firm)
    .filter((course) => course.isSuggested && isIn(course, query) && ofKind(course, query))
    .map((course) => rowOf(firm, course, me)),
);

training.get('trainingList/getAllTeamMemberList', ({ firm, me }) =>
  reportees(firm, me).map(({ id, name, number }) => ({ EmployeeId: id, FullName: name, EmploymentNumber: number })),
);

/**
 * Whatever is truthy counts as a fit, so callers may pass a length or an optional flag as it is.
 */
const count = <Row>(rows: Row[], fits: (row: Row) => unknown) => rows.filter(fits).length;

training.get('trainingList/GetMyTrainingsGraphData', ({ firm, me }): MyTrainingGraph[] => {
  const mine = courses(firm)
    .filter((course) => course.year === day().year() && !course.isCancelled)
    .flatMap((course) => {
      const found = placeOf(course, me);
      // Returning a list of one or none lets flatMap filter and map in one step, and leaves mine
      // typed as a place that is surely there.
      return found?.state === 'approved' ? [{ course, mine: found, isDone: isCompleted(course, found) }] : [];
    });
  const rooms = mine.filter(({ course }) => course.type === 'classroom');
  const online = mine.filter(({ course }) => course.type !== 'classroom');
  // Only completed trainings add their minutes, and then in full; sessions attended in an
  // unfinished course add nothing.
  const minutes = (rows: typeof mine) =>
    rows.filter(({ isDone }) => isDone).reduce((sum, { course }) => sum + minutesOf(course), 0);
  const present = ({ course, mine: { attendance } }: (typeof mine)[number]) =>
    count(course.sessions, ({ id }) => attendance[id] === 0);
  // Courses that are over are sorted by their marks. With three sessions marked 0, 0 and 1, two
  // are present and one is missed, so the course counts as partially attended.
  const past = rooms.filter(({ course }) => isOver(course));
  // TrainingHours is 40 * 60 = 2400, in minutes like the two sums beside it.
  return [
    {
      TrainingHours: 40 * 60,
      Classroom: minutes(rooms),
      Online: minutes(online),
      ClassRoomNotStarted: count(rooms, ({ course }) => course.sessions.every(({ from }) => !from.isBefore(day()))),
      ClassRoomInProgress: count(
        rooms,
        ({ course }) => !isOver(course) && course.sessions.some(({ from }) => from.isBefore(day())),
      ),
      ClassRoomNotAttended: count(past, (one) => !present(one)),
      ClassRoomPartiallyAttended: count(past, (one) => present(one) && missed(one.course, one.mine).length),
      ClassRoomCompleted: count(past, (one) => !missed(one.course, one.mine).length),
      OnlineNotStarted: count(online, (one) => !one.mine.watched.length),
      OnlineInProgress: count(online, (one) => one.mine.watched.length && !one.isDone),
      OnlineCompleted: count(online, ({ isDone }) => isDone),
    },
  ];
});

training.get('trainingList/GetAllTrainingsGraphData', ({ firm, me }): AllTrainingGraph => {
  // Cancelled trainings are counted here, whereas the graph of one's own trainings leaves them
  // out.
  const all = courses(firm).filter((course) => course.year === day().year());
  const places = all.flatMap((course) => placeOf(course, me) ?? []);
  // Quarters without a training are dropped: courses in quarters 1, 1 and 3 give two entries, with
  // totals 2 and 1.
  const byQuarter = (rows: Course[]) =>
    [1, 2, 3, 4]
      .map((Quarter) => ({ Quarter, TotalTrainings: count(rows, ({ quarter }) => quarter === Quarter) }))
      .filter(({ TotalTrainings }) => TotalTrainings);
  // The order of the lists is part of the answer: counts of places, classroom by quarter, the
  // other types by quarter, then categories. Someone on the waiting list is kept out of
  // PendingApproval, so that one place is not counted under both.
  return [
    [
      {
        ApprovedTrainings: count(places, ({ state }) => state === 'approved'),
        RejectedTrainings: count(places, ({ state }) => state === 'rejected'),
        IsInWaitingList: count(places, ({ isWaiting }) => isWaiting),
        PendingApproval: count(places, ({ state, isWaiting }) => state === 'pending' && !isWaiting),
      },
    ],
    byQuarter(all.filter(({ type }) => type === 'classroom')),
    byQuarter(all.filter(({ type }) => type !== 'classroom')),
    [...new Set(all.map(({ category }) => category))].map((category) => ({
      TrainingCategory: textOf(category),
      TrainingCategoryCount: count(all, (course) => course.category === category),
    })),
  ];
});

training.get('Document/downloadthumbnail', ({ query }) => {
  // Only the letters a to z are let through, so the id cannot bring a dot or a slash into the path
  // built from it below.
  if (!/^[a-z]+$/.test(query.documentId)) return refuse(404, 'Document not found.');
  const picture = readFileSync(resolve(__dirname, `pictures/trainings/${query.documentId}.png`), 'base64');
  return `data:image/png;base64,${picture}`;
});

// One training and a place in it

/** Its markup written as entities, as the service sends formatted texts. */
export const escaped = (html: string) => html.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
/**
 * Prints the clock time that the date holds and adds a literal Z, without converting between
 * zones: a session at 09:00 local time goes out as 09:00 with a Z. Seconds are kept, milliseconds
 * are written as 000.
 */
export const utc = (date: Dayjs) => date.format('YYYY-MM-DDTHH:mm:ss.000[Z]');

/**
 * The map is keyed by the course object itself, not by its id, so a lookup works only with the
 * very object that courses(firm) holds. Adding the documents here is what gives them the ids sent
 * to the client.
 */
const contents = perFirm((firm) => {
  const kept = new Map<Course, { DocumentId: number; FileName: string }[]>();
  for (const course of courses(firm)) {
    kept.set(
      course,
      course.contents.map((name) => ({ DocumentId: addDocument(firm, name).id, FileName: name })),
    );
  }
  return kept;
});

training.get('training/viewTrainingDetails', ({ firm, me, query }): TrainingDetailRecord => {
  const course = courseOf(firm, query.TRId);
  const mine = placeOf(course, me);
  // This is the last session in list order. It is undefined for a course without sessions, and
  // FeedbackDetails is then undefined as well.
  const last = course.sessions[course.sessions.length - 1]?.from;
  // A course with id 6012 gets a CustomTrainingId ending in -12. IsStartedAttending turns 1 with
  // the first watched video or the first attendance entry, even if that entry records an absence.
  return {
    TrainingID: course.id,
    CustomTrainingId: `TR-${course.year}-${course.id - 6000}`,
    Title: course.name,
    TraningCategory: textOf(course.category),
    SkillLevel: textOf(course.skill),
    TrainingTypeCD: types[course.type],
    Duration: course.minutes ?? null,
    TrainingSessionList: course.sessions.map(({ id, from, minutes }) => ({
      SessionDate: utc(from),
      StartTime: utc(from),
      EndTime: utc(from.add(minutes, 'minute')),
      DurationInMins: minutes,
      Attendance: mine?.attendance[id] ?? null,
    })),
    Location: course.location ?? null,
    SeatsAvailable: freeSeats(course),
    NominationDetails: {
      NominationStartDate: utc(day(-30)),
      NominationEndDate: course.openUntil.toISOString(),
    },
    FeedbackDetails: last && { FeedbackStartDate: utc(last.startOf('day')), FeedbackEndDate: utc(day(30)) },
    Description: escaped(course.description),
    IsCancelled: !!course.isCancelled,
    IsTrainer: course.trainers.includes(me.id) ? 1 : 0,
    IsMandatory: !!course.isMandatory,
    IsStartedAttending: mine && (mine.watched.length || Object.keys(mine.attendance).length) ? 1 : 0,
    IsTrainingCompleted: isCompleted(course, mine),
    IsFeedbackSubmitted: me.id in course.feedback,
    TrainerList: trainersOf(firm, course).map(({ id, name, designation }) => ({
      TrainerEmpID: id,
      TrainerName: name,
      Designation: designation,
    })),
    TrainingDocs: contents(firm).get(course),
    AssignmentsData: course.assignments.map(({ id, title, until, text }) => ({
      TTrainingAssignmentID: id,
      AssignmentTitle: title,
      SubmitByDate: utc(until),
      Description: text,
    })),
    ...placeFields(mine),
  };
});

training.post('training/AssignTraining', ({ firm, me, body }) => {
  needs(me, 'TR001');
  const course = courseOf(firm, body.TrainingID);
  const before = placeOf(course, me);
  // A rejected person may apply again; anyone else with a place, pending or waiting included, is
  // turned away.
  if (before && before.state !== 'rejected') refuse(409, 'You already have a place in this training.');
  if (course.isCancelled) refuse(409, 'This training was cancelled.');
  if (course.openUntil.isBefore(dayjs())) {
    refuse(409, 'The list for this training is closed. Please speak to your trainer.');
  }
  const isClassroom = course.type === 'classroom';
  // This has to be worked out before the new place is pushed, since that place would otherwise
  // take a seat itself. With 2 seats and two pending places, a third person is put on the waiting
  // list. Only classroom courses can be full.
  const isWaiting = isClassroom && !freeSeats(course);
  // Drops the rejected place, if there is one, so that the person does not end up with two.
  // Classroom places then start as pending, others are approved at once.
  course.places = course.places.filter((one) => one !== before);
  course.places.push(place(me.id, { state: isClassroom ? 'pending' : 'approved', isWaiting }));
  return [[], [{ IsInWaitingList: isWaiting }]];
});

training.post('training/unAssignTraining', ({ firm, me, body }) => {
  const course = courseOf(firm, body.TrainingID);
  const mine = placeOf(course, me);
  if (!mine) return refuse(409, 'You have no place in this training any more.');
  // Leaving is possible only before anything was watched or marked, and not at all for a mandatory
  // training.
  if (course.isMandatory || mine.watched.length || Object.keys(mine.attendance).length) {
    return refuse(409, 'You cannot leave this training any more.');
  }
  course.places = course.places.filter((one) => one !== mine);
  // Runs after the removal, so the seat given up already counts as free. New places are added at
  // the end of the list, so the first one found waiting has waited longest. With 2 seats taken and
  // one person waiting, a seat holder who leaves makes room, the waiting person moves up and 0 is
  // returned. The approval state of whoever moves up stays as it was.
  const next = freeSeats(course) && course.places.find(({ isWaiting }) => isWaiting);
  if (next) next.isWaiting = false;
  return freeSeats(course);
});

training.get('document/downloadCertificate', ({ firm, me, query }) => {
  const course = courseOf(firm, query.TrainingId);
  // isCompleted also copes with a missing place, so someone who never joined is refused here too.
  if (!isCompleted(course, placeOf(course, me))) return refuse(403, 'You have not completed this training.');
  const name = `${me.name} has completed ${course.name}`;
  return download({ id: 0, name: 'Certificate.pdf', type: 'application/pdf', bytes: pdf(name) });
});

// Videos and their quizzes

const linkOf = (course: Course, i: number) => course.id * 10 + i;

training.get('training/getOnlineTrainingCompletionDetails', ({ firm, me, query }): TrainingCompletionDetails => {
  const { course, mine } = own(firm, me, query.trid);
  return {
    PreAssesmentRequired: !!course.tests[5001],
    PreAssessmentEndDate: mine.tests[5001]?.end ?? null,
    CompletionDetails: course.videos.map((DocumentId, i) => ({
      TrainingDocumentId: linkOf(course, i),
      DocumentId,
      IsCompleted: mine.watched.includes(i),
    })),
  };
});

training.post('training/insertOnlineTrainingCompletion', ({ firm, me, body }) => {
  const { course, mine } = own(firm, me, body.trainingId);
  // Turns the id back into an index by building linkOf for each video: in course 6012, 60121
  // stands for index 1. The factor 10 leaves room for ten videos before the ids run into those of
  // the next course.
  const i = course.videos.findIndex((_, at) => linkOf(course, at) === Number(body.trainingDocumentId));
  if (i < 0) return refuse(404, 'There is no such video.');
  if (mine.watched.includes(i)) return refuse(409, 'This video is already completed.');
  // What is kept is the position of the video, so reordering course.videos would shift what people
  // have completed.
  mine.watched.push(i);
  return { Message: 'Saved.' };
});

/**
 * Numbers the questions by course and part: the second question of quiz 1 in course 6012 is
 * 6012101, and its second option is 60121012. Parts 8 and 9 belong to the assessments, so quizzes
 * must stay below 8. A part has room for 100 questions, and a question for 9 options.
 */
const startOfQuestions = (course: Course, part: number) => course.id * 1000 + part * 100;

/** The options of a question; the right ones are marked from the start. */
const optionsOf = (questionId: number, [, ...answers]: Question, chosen: number[] = []): QuestionOption[] =>
  answers.map((answer, i) => ({
    OptionID: questionId * 10 + i + 1,
    OptionText: answer.replace('*', ''),
    EmpSelectedOption: chosen.includes(questionId * 10 + i + 1) ? 1 : 0,
    IsCorrectOption: answer.startsWith('*') ? 1 : 0,
  }));

/**
 * The stars in the answers decide: more than one starred answer gives 2002, otherwise 2001.
 */
const kindOf = ([, ...answers]: Question) => (answers.filter((one) => one.startsWith('*')).length > 1 ? 2002 : 2001);

/** In percent: a question counts when just its right answers were chosen. */
function scoreOf(first: number, questions: Question[], chosen: number[]) {
  // All options of a question must agree, so one wrong extra choice or one right answer left out
  // loses the whole question. Option ids are compared strictly and have to arrive as numbers.
  const right = count(questions, (question) =>
    optionsOf(first + questions.indexOf(question), question, chosen).every(
      ({ EmpSelectedOption, IsCorrectOption }) => EmpSelectedOption === IsCorrectOption,
    ),
  );
  // Two right out of three give 67. The list must not be empty, as its length is the divisor.
  return Math.round((100 * right) / questions.length);
}

training.get('training/getQuizTrainingCompletionDetails', ({ firm, me, query }): QuizCheckpoint[] => {
  const { course, mine } = own(firm, me, query.trid);
  // Quizzes are numbered from 1, and that number, not the index, is the key in mine.quizzes.
  return course.quizzes.map(({ second, seconds }, i) => ({
    TrainingId: course.id,
    QuizNumber: i + 1,
    Threshold: String(second),
    Duration: seconds,
    IsCompleted: i + 1 in mine.quizzes ? 1 : 0,
  }));
});

/**
 * Quiz 1 is at index 0. A number of 0, one past the end or a text that is no number finds nothing
 * and ends in the 404.
 */
const quizOf = (course: Course, number: number | string) =>
  course.quizzes[Number(number) - 1] ?? refuse(404, 'There is no such quiz.');

training.get('training/getOnlineTrainingQuizList', ({ firm, me, query }): QuizQuestion[] => {
  const { course } = own(firm, me, query.trid);
  const QuizNumber = Number(query.quizNumber);
  return quizOf(course, QuizNumber).questions.map((question, i) => {
    const id = startOfQuestions(course, QuizNumber) + i;
    return {
      QuizId: id,
      QuizNumber,
      QuestionID: id,
      QuestionText: question[0],
      AnswerTypeCD: kindOf(question),
      PassingScore: 50,
      Options: optionsOf(id, question),
    };
  });
});

training.post('training/markQuizStart', ({ firm, me, body }) => {
  // Checks only that the person has a place and that the quiz exists. Nothing is recorded, and
  // submitQuizDetails does not ask for a start, unlike the assessments.
  quizOf(own(firm, me, body.trainingId).course, body.quizNumber);
  return { Message: 'Started.' };
});

training.post('training/submitQuizDetails', ({ firm, me, body }) => {
  const { course, mine } = own(firm, me, body.trainingId);
  const { questions } = quizOf(course, body.quizNumber);
  // Looks for the key, not the value, so a score of 0 also counts as answered.
  if (body.quizNumber in mine.quizzes) return refuse(409, 'You have already answered this quiz.');
  const chosen = body.options.map(({ optionId }: { optionId: number }) => optionId);
  const score = scoreOf(startOfQuestions(course, Number(body.quizNumber)), questions, chosen);
  mine.quizzes[body.quizNumber] = score;
  return { score };
});

// Assessments

type TestType = 5001 | 5002;
/** Names a person's attempt at the tests of a training. */
const assignmentOf = (course: Course, person: Person) => course.id * 10000 + person.id;

const testOf = (course: Course, type: TestType) => course.tests[type] ?? refuse(404, 'There is no such assessment.');

training.get('training/getTrainingAssessmentList', ({ firm, me, query }): AssessmentQuestion[] => {
  const { course, mine } = own(firm, me, query.trid);
  const type = Number(query.assessmnttype) as TestType;
  const { questions, passing } = testOf(course, type);
  const { 5001: pre, 5002: post } = mine.tests;
  return questions.map((question, i) => {
    // The part number must match the one used in SubmitEmployeeAssessment, or the option ids sent
    // back would not fit when the score is worked out.
    const id = startOfQuestions(course, type === 5001 ? 8 : 9) + i;
    return {
      AssignmentID: assignmentOf(course, me),
      TestTypeCD: type,
      AssessmentID: id,
      QuestionText: question[0],
      AnswerTypeCD: kindOf(question),
      Options: optionsOf(id, question, mine.tests[type]?.chosen),
      PreAssessmentScore: pre?.score ?? null,
      PostAssessmentScore: post?.score ?? null,
      PassingScore: passing,
      PreAssessmentStartDate: pre?.start ?? null,
      PreAssessmentEndDate: pre?.end ?? null,
      PostAssessmentStartDate: post?.start ?? null,
      PostAssessmentEndDate: post?.end ?? null,
    };
  });
});

/**
 * Finds the course by building the caller's own number for each one: person 7 in course 6012 has
 * 60120007. Somebody else's number fits no course of the caller and is refused. This holds as long
 * as person ids stay below 10000.
 */
const byAssignment = (firm: Firm, me: Person, id: number) =>
  courses(firm).find((course) => assignmentOf(course, me) === Number(id)) ??
  refuse(403, 'This is not your assessment.');

training.post('training/markAssessmentStart', ({ firm, me, body }) => {
  const { course, mine } = own(firm, me, byAssignment(firm, me, body.assignmentId).id);
  const type = body.assessmentTypeCd as TestType;
  testOf(course, type);
  if (mine.tests[type]?.end) return refuse(409, 'You have already handed in this assessment.');
  // Starting again before handing in replaces the attempt, with a new start time and no choices.
  mine.tests[type] = { start: new Date().toISOString(), chosen: [] };
  return { Message: 'Started.' };
});

training.post('training/SubmitEmployeeAssessment', ({ firm, me, body }) => {
  const { course, mine } = own(firm, me, byAssignment(firm, me, body.assignmentId).id);
  const type = body.assessmentTypeCd as TestType;
  const { questions } = testOf(course, type);
  const attempt = mine.tests[type];
  if (!attempt) return refuse(400, 'You have not started this assessment.');
  if (attempt.end) return refuse(409, 'You have already handed in this assessment.');
  attempt.chosen = body.options.map(({ optionId }: { optionId: number }) => optionId);
  // The end time closes the attempt: further starts and submissions are refused from here on, and
  // isCompleted looks for it on test 5002.
  attempt.end = new Date().toISOString();
  attempt.score = scoreOf(startOfQuestions(course, type === 5001 ? 8 : 9), questions, attempt.chosen);
  return { Message: 'Assessment submitted successfully.' };
});

training.post('Notification/sendNotification', ({ me, body }) => {
  if (String(body.UpdatedBy) !== String(me.id)) return refuse(403, 'You can only act in your own name.');
  return { Message: 'Notification sent.' };
});

// Missed sessions

training.get('training/getSessionsWaiverDetails', ({ firm, me, query }): SessionWaiverDetails => {
  const { course, mine } = own(firm, me, query.trid);
  // An unmarked session goes out with attendance 0, where viewTrainingDetails sends null. Without
  // a last date, waivers stay open. IsWaiverSubmitted is also true when no session was missed, as
  // every holds for an empty list.
  return {
    SessionInfo: course.sessions.map(({ id, from, minutes }) => ({
      SessionId: id,
      SessionDate: utc(from.startOf('day')),
      StartTime: utc(from),
      EndTime: utc(from.add(minutes, 'minute')),
      Attendance: mine.attendance[id] ?? 0,
      WaiverCategoryCD: mine.waivers[id]?.reason ?? null,
      Comments: mine.waivers[id]?.text ?? null,
    })),
    CanISubmitWaiver: !course.waiversUntil?.isBefore(day()),
    IsWaiverSubmitted: missed(course, mine).every(({ id }) => mine.waivers[id]),
  };
});

training.post('training/AddWaiverComment', ({ firm, me, body }) => {
  const { course, mine } = own(firm, me, body.TrainingId);
  // The session id is compared strictly, so it has to arrive in the same type as the course keeps
  // it.
  if (!missed(course, mine).some(({ id }) => id === body.SessionId)) refuse(400, 'You have not missed this session.');
  if (course.waiversUntil?.isBefore(day())) refuse(409, 'The last date of submission has passed.');
  if (mine.waivers[body.SessionId]) refuse(409, 'You have already explained this session.');
  // 9003 is 'Other' in trainingLookup; it says nothing by itself, so it needs a comment, while the
  // remaining reasons may go without one.
  if (Number(body.WaiverCategoryCD) === 9003 && !body.Comment) refuse(400, 'Please tell your reason.');
  mine.waivers[body.SessionId] = { reason: Number(body.WaiverCategoryCD), text: body.Comment ?? null };
  return { Message: 'Waiver submitted successfully.' };
});
