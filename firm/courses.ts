/*
 * Describes trainings and the progress of the people in them, and seeds the list that each firm
 * starts with. One catalogue serves all firms: course fills in defaults and then drops trainers
 * and places of people who do not belong to the firm. Nearly all dates are counted from today, so
 * there are past, running and coming trainings whenever the program starts. Progress is kept in
 * the places of a course, by the ids of its sessions and the keys of its tests.
 */
import type { Dayjs } from 'dayjs';

import type { AnswerEntry } from '@/controls/answers/types';

import { day, perFirm, workday } from './kit';
import { people, type Person } from './people';
import type { Firm } from './state';

/** A question with its answers; those that begin with "*" are right. */
export type Question = [text: string, ...answers: string[]];

export interface Course {
  /**
   * The ids of the sessions are derived from it, so changing it in the seed also changes the keys
   * that attendance has to use.
   */
  id: number;
  name: string;
  type: 'online' | 'classroom' | 'quiz';
  /** Below 3500 in the list of what there is to choose from. */
  category: number;
  /** Below 4500. */
  skill: number;
  /**
   * Ids of people, as are the keys of feedback and the "by" of works and places.
   */
  trainers: number[];
  year: number;
  /**
   * From 1 to 4; taken from the first session, or from today without sessions, unless the seed
   * names one.
   */
  quarter: number;
  /** The last moment to ask for a place. */
  openUntil: Dayjs;
  /** Of an online or quiz training. */
  minutes?: number;
  /**
   * Their ids are the keys of attendance and waivers in a place.
   */
  sessions: { id: number; from: Dayjs; minutes: number }[];
  seats?: number;
  location?: string;
  description: string;
  /** Names of pictures in pictures/trainings. */
  thumbnail?: string;
  isMandatory?: boolean;
  isCancelled?: boolean;
  /** Has to be done again every year. */
  isRepetitive?: boolean;
  isSuggested?: boolean;
  /** The unit for which it is meant; all when missing. */
  unit?: string;
  /** The documents that the video service streams. */
  videos: number[];
  /** Where they stop the video, with the seconds for each question. */
  quizzes: { second: number; seconds: number; questions: Question[] }[];
  /**
   * The keys are the same as in the tests of a place: a course with a test under 5002 finds
   * somebody's attempt under 5002 there.
   */
  tests: Partial<Record<5001 | 5002, { minutes: number; passing: number; questions: Question[] }>>;
  contents: string[];
  assignments: Assignment[];
  /** The feedback on it, by the person who gave it. */
  feedback: Record<number, AnswerEntry[]>;
  /** The last day to explain missed sessions. */
  waiversUntil?: Dayjs;
  places: Place[];
}

export interface Assignment {
  id: number;
  title: string;
  until: Dayjs;
  text: string;
  /** The names of its documents. */
  documents?: string[];
  /**
   * Works of all participants lie together here, told apart by who handed them in.
   */
  work: Work[];
}

/** What somebody has handed in. */
export interface Work {
  id: number;
  by: number;
  text: string;
  /**
   * Either form of id finds its document, because documentOf compares them as text.
   */
  documents: { DocumentId: number | string; FileName: string }[];
  /** The trainer's answer. */
  answer?: string;
}

/** Somebody's place in a training, and how far that person is. */
export interface Place {
  by: number;
  /**
   * A place exists as soon as it is asked for, and also after a rejection, so having one does not
   * yet mean taking part.
   */
  state: 'pending' | 'approved' | 'rejected';
  isWaiting?: boolean;
  /** By session: 0 is present, 1 on leave, 2 excused, 3 absent. */
  attendance: Record<number, number>;
  waivers: Record<number, { reason: number; text: string | null }>;
  /** The videos watched, by their place in the training. */
  watched: number[];
  /** The score of each quiz. */
  quizzes: Record<number, number>;
  /**
   * The end and the score are optional, so an attempt can be kept from its start on, before there
   * is a result.
   */
  tests: Partial<Record<5001 | 5002, { start: string; end?: string; score?: number; chosen: number[] }>>;
}

/**
 * Every call makes new records and lists, so that marking the attendance of one person does not
 * touch another's. What is given in own replaces the defaults whole; it is not merged into them.
 */
export const place = (by: number, own: Partial<Place> = {}): Place => ({
  by,
  state: 'approved',
  attendance: {},
  waivers: {},
  watched: [],
  quizzes: {},
  tests: {},
  ...own,
});

/**
 * A question may have one right answer or several, as the second one here has. The star is part of
 * the stored text.
 */
const lifting: Question[] = [
  [
    'What do you do before you lift a heavy box?',
    '*Look at the way you will carry it',
    'Hold your breath',
    'Bend your back',
  ],
  [
    'Which of these help you to lift safely?',
    '*Bent knees',
    '*The box close to your body',
    'A quick turn',
    'Loose shoes',
  ],
  ['From what weight on do two people lift together?', '10 kg', '*25 kg', '60 kg'],
];

/**
 * Used by the quiz of one course and the tests of two others, and by all firms, as the same array:
 * changing it in place would change it everywhere.
 */
const contracts: Question[] = [
  ['Who bears the risk after the goods were handed to the carrier?', '*The buyer', 'The carrier', 'Nobody'],
  ['What belongs in every framework contract?', '*Prices', '*Notice periods', 'The names of the drivers'],
];

/** A day of trainings counts for this year, however near New Year is. */
function quarterOf(date: Dayjs) {
  const year = day().year();
  // Another year is pulled to the near edge of this one: a session next January counts as quarter
  // 4, one last December as quarter 1. Within the year, May is month 4 for dayjs and gives ceil(5
  // / 3) = 2.
  return date.year() < year ? 1 : date.year() > year ? 4 : Math.ceil((date.month() + 1) / 3);
}

function seed(firm: Firm): Course[] {
  const isHere = (id: number) => firm.people.some((person) => person.id === id);
  // The order of the spread matters: own overrides the defaults, as the course of last year does
  // with year and quarter, but trainers and places come after it so that they are filtered in any
  // case. If the default trainer is not in the firm, the course has none.
  const course = (id: number, type: Course['type'], name: string, own: Partial<Course>): Course => {
    // A course without sessions must leave the field out, since an empty list would throw here.
    const first = own.sessions?.[0].from ?? day();
    return {
      id,
      type,
      name,
      category: 3501,
      skill: 4501,
      year: day().year(),
      quarter: quarterOf(first),
      openUntil: day(30),
      sessions: [],
      description: `<p>${name}: what you need to know for your <b>daily work</b>.</p>`,
      videos: [],
      quizzes: [],
      tests: {},
      contents: [],
      assignments: [],
      feedback: {},
      ...own,
      trainers: (own.trainers ?? [people.priya.id]).filter(isHere),
      places: (own.places ?? []).filter(({ by }) => isHere(by)),
    };
  };
  // Morning and afternoon take turns: sessions(6103, 8, 9) gives 61031 at 9:30 for 120 minutes and
  // 61032 at 13:30 for 90. An eleventh session would get 61041, which is the first of course 6104.
  const sessions = (id: number, ...days: number[]) =>
    days.map((after, i) => ({
      id: id * 10 + i + 1,
      from: workday(after)
        .hour(i % 2 ? 13 : 9)
        .minute(30),
      minutes: i % 2 ? 90 : 120,
    }));
  const { noor, ilse, amal, maximiliane, kwame, tobias, mateusz } = people;

  // The entries differ in state on purpose of showing each case: 6104 has as many places as seats,
  // 6105 is over, with missed sessions that can still be explained, 6107 is cancelled, and 6111
  // has assignments that are open, handed in and past their day. Attendance keys such as 61051 are
  // written by hand and must match what sessions gives; the score of 50 in 6105 lies exactly on
  // its passing mark.
  return [
    course(6101, 'online', 'Safe Lifting in the Warehouse', {
      minutes: 45,
      trainers: [amal.id],
      thumbnail: 'lifting',
      videos: [8101, 8102],
      tests: { 5002: { minutes: 10, passing: 60, questions: lifting } },
      places: [place(noor.id), place(ilse.id), place(amal.id, { watched: [0, 1] })],
      contents: ['Lifting Rules.pdf'],
    }),
    course(6102, 'quiz', 'Reading a Supplier Contract', {
      minutes: 30,
      category: 3502,
      trainers: [ilse.id],
      videos: [8103],
      quizzes: [{ second: 4, seconds: 8, questions: contracts }],
      places: [place(noor.id), place(maximiliane.id)],
    }),
    course(6103, 'classroom', 'Negotiating With Suppliers', {
      category: 3502,
      skill: 4502,
      sessions: sessions(6103, 8, 9),
      seats: 12,
      location: 'Aarhaven, Room 2',
      isSuggested: true,
      tests: { 5001: { minutes: 15, passing: 50, questions: contracts } },
      places: [place(ilse.id), place(maximiliane.id, { state: 'pending' })],
      contents: ['Agenda.pdf', 'Cases to Prepare.pdf'],
      assignments: [
        {
          id: 7101,
          title: 'Your last negotiation',
          until: day(7),
          text: '<p>Describe it on <b>one page</b>.</p>',
          work: [],
        },
      ],
    }),
    course(6104, 'classroom', 'First Aid at Work', {
      sessions: sessions(6104, 5),
      seats: 3,
      location: 'Aarhaven, Canteen',
      isSuggested: true,
      places: [place(noor.id), place(maximiliane.id), place(amal.id)],
    }),
    course(6105, 'classroom', 'Freight Contracts and Customs Papers for Beginners', {
      category: 3502,
      sessions: sessions(6105, -9, -8, -7),
      seats: 10,
      location: 'Porto, Main Building',
      trainers: [ilse.id, kwame.id],
      openUntil: day(-12),
      waiversUntil: day(14),
      tests: { 5002: { minutes: 20, passing: 50, questions: contracts } },
      places: [
        place(maximiliane.id, { attendance: { 61051: 3, 61052: 0, 61053: 1 } }),
        place(noor.id, {
          attendance: { 61051: 0, 61052: 0, 61053: 0 },
          tests: {
            5002: { start: '2026-01-12T09:00:00.000Z', end: '2026-01-12T09:11:00.000Z', score: 50, chosen: [1] },
          },
        }),
      ],
      assignments: [
        {
          id: 7102,
          title: 'A customs paper of your own',
          until: day(5),
          text: '<p>Fill in the form for one delivery.</p>',
          work: [],
        },
      ],
    }),
    course(6106, 'online', 'Information Security for Everybody', {
      category: 3503,
      quarter: 1,
      minutes: 20,
      isMandatory: true,
      isRepetitive: true,
      thumbnail: 'security',
      videos: [8104],
      places: firm.people.map(({ id }) => place(id)),
    }),
    course(6107, 'online', 'Packaging Without Plastics', {
      quarter: 2,
      minutes: 60,
      isCancelled: true,
      videos: [8102],
      places: [place(noor.id), place(amal.id)],
    }),
    course(6108, 'online', 'Writing Clear E-Mails', {
      category: 3504,
      minutes: 30,
      year: day().year() - 1,
      quarter: 3,
      videos: [8101],
      places: [place(noor.id, { watched: [0] }), place(mateusz.id, { watched: [0] })],
    }),
    course(
      6109,
      'classroom',
      'Introduction to the New Warehouse Management System for Purchasing, Logistics and Quality Engineering',
      {
        category: 3503,
        skill: 4503,
        sessions: sessions(6109, 12, 13, 14),
        seats: 20,
        isSuggested: true,
        trainers: [tobias.id, amal.id],
        location: 'Aarhaven, Hall 4 Beside the Goods-In Department',
        places: [place(noor.id, { state: 'rejected' })],
      },
    ),
    // Its list is closed since this morning.
    course(6110, 'classroom', 'Speaking in Front of People', {
      category: 3504,
      sessions: sessions(6110, 2),
      seats: 8,
      openUntil: day().add(1, 'second'),
      unit: '22',
    }),
    course(6111, 'classroom', 'Price Clauses in Framework Contracts', {
      category: 3502,
      sessions: sessions(6111, 1, 15),
      seats: 14,
      location: 'Aarhaven, Room 4',
      places: [place(noor.id), place(ilse.id, { state: 'pending' })],
      assignments: [
        {
          id: 7111,
          title: 'Write a better clause',
          until: day(12),
          text: '<p>Take the clause of page 4 and protect us from <b>rising freight costs</b>.</p>',
          documents: ['Clause_Page_4.pdf'],
          work: [],
        },
        {
          id: 7112,
          title: 'Three clauses from our own contracts',
          until: day(3),
          text: '<p>Which of them would you change?</p>',
          work: [
            {
              id: 7601,
              by: noor.id,
              text: '<p>All three, but <b>first of all</b> the one with Kestrel: it has no end.</p>',
              documents: [],
            },
          ],
        },
        {
          id: 7113,
          title: 'Look up the freight index',
          until: day(-2),
          text: '<p>What did it cost a year ago?</p>',
          work: [],
        },
      ],
    }),
  ];
}

/**
 * The courses and places are separate objects for each firm, since seed builds them anew; only the
 * question lists are shared.
 */
export const courses = perFirm(seed);

/**
 * Undefined when the person has never asked. Pending and rejected places are found as well, so
 * look at the state before treating somebody as a participant.
 */
export const placeOf = (course: Course, person: Person) => course.places.find(({ by }) => by === person.id);
