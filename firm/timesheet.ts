import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

import type { DayTask, PeriodTask, TimesheetProject, TimesheetSummary } from '@/features/timesheet/types';

import { day, newId, perFirm, refuse, stamp, tasklane, workday } from './kit';
import { awayOn, dayOff, holidays } from './leave';
import { takenOn } from './optionalHolidays';
import { people, type Person } from './people';
import { reportees, type Firm } from './state';
import { waiting } from './waiting';

dayjs.extend(utc);

// Projects, and what can be chosen for their tasks

interface Project extends TimesheetProject {
  AllocatedHours: number;
  client: string;
  isBillable: boolean;
  /** The lists of what can be chosen: SDLC, work item types, work product types. */
  choices: [string[], string[], string[]];
}

/** The letters tell what it asks for: SDLC, work product type, start and end times, a description. */
const project = (
  ProjectId: number,
  ProjectConfigId: number,
  ProjectName: string,
  client: string,
  asks: string,
  AllocatedHours: number,
  choices: Project['choices'],
  isBillable = true,
): Project => {
  const flag = (letter: string) => (asks.includes(letter) ? 'Y' : 'N');
  return {
    ProjectId,
    ProjectConfigId,
    ProjectName,
    SDLCReq: flag('S'),
    WorkProductTypeReq: flag('P'),
    TaskStartEndTimereq: flag('T'),
    IsDescriptionMandatory: flag('D'),
    AllocatedHours,
    client,
    isBillable,
    choices,
  };
};

const moves = ['Planning', 'Inventory', 'Removal', 'Setting up'];
const allProjects: Record<string, Project[]> = {
  '2480': [
    project(401, 4011, 'Supplier Onboarding for Nordic and Baltic Carriers', 'Salling, Brandt & Sons', 'TD', 4, [
      [],
      ['Supplier communication', 'Contract review', 'Meeting'],
      [],
    ]),
    project(402, 4021, 'Contract Archive', 'Legal "Old Harbour" Office', 'PT', 8, [
      [],
      ['Filing', 'Research'],
      ['Register', 'Scanned contracts'],
    ]),
    project(403, 4031, 'Harbour Depot Relocation', 'Logistics', 'SPT', 8, [
      moves,
      ['Site visit', 'Coordination'],
      ['Floor plan', 'Packing list'],
    ]),
    project(403, 4032, 'Harbour Depot Relocation, Night Shift', 'Logistics', 'ST', 8, [moves, ['Transport'], []]),
    project(404, 4041, 'Weekly Supplier Review', 'Purchasing', '', 2, [[], ['Meeting', 'Minutes'], []], false),
  ],
  '100': [
    project(51, 511, 'Client Portal', 'Products', 'SPTD', 6, [
      ['Analysis', 'Design', 'Coding', 'Test'],
      ['New work', 'Mending', 'Code review'],
      ['Codebase', 'Documentation'],
    ]),
    project(52, 521, 'Support', 'Products', '', 2, [[], ['Ticket', 'Call'], []], false),
  ],
};
const projectsOf = (firm: Firm) => allProjects[firm.customerNumber] ?? [];
const configOf = (firm: Firm, id: unknown) =>
  projectsOf(firm).find(({ ProjectConfigId }) => String(ProjectConfigId) === String(id));

/** Numbers that stay the same, one for each name in a list. */
const rowsOf = (names: string[], first: number, LookupParentId?: number) =>
  names.map((LookupName, i) => ({ LookupId: first + i, LookupName, ...(LookupParentId && { LookupParentId }) }));
const parents = [100, 1000, 2000];
const lookupsOf = ({ ProjectConfigId, choices }: Project) =>
  choices.flatMap((names, i) => rowsOf(names, 100 * Number(ProjectConfigId) + 20 * i, parents[i]));

const allPlaces: Record<string, string[]> = {
  '2480': ['Marenholt House, Aarhaven', 'Harbour Depot', 'Work from Home', 'At the supplier’s'],
  '100': ['Office', 'Work from Home'],
};
const places = (firm: Firm) => rowsOf(allPlaces[firm.customerNumber] ?? ['Office'], 701);

const clientsOf = (firm: Firm) => rowsOf([...new Set(projectsOf(firm).map(({ client }) => client))], 801);

// Tasks

type Status = '' | 'Open' | 'saved' | 'Pending' | 'Rejected' | 'Submitted' | 'Sent for Approval' | 'Approved';

interface Task {
  id: number;
  /** Whose work it is. */
  of: number;
  /** "2026-03-11" */
  date: string;
  hours: number;
  status: Status;
  /** The approver's own version, which counts in place of the employee's tasks once the period is approved. */
  isApprovers: boolean;
  isPublished?: boolean;
  reason?: string;
  /** All else, as it was sent. */
  given: Pick<
    DayTask,
    | 'StartTime'
    | 'EndTime'
    | 'description'
    | 'ProjectConfigId'
    | 'SDLCId'
    | 'SDLCName'
    | 'WorkitemTypeId'
    | 'WorkItemName'
    | 'WorkProductTypeId'
    | 'WorkproductName'
    | 'Location'
    | 'LocationName'
    | 'TaskId'
    | 'IsQueued'
  > & { EMPTimeSheetID?: unknown };
}

/** What the administrator says of a period. */
interface AdminStatus {
  status: string;
  comment: string;
  freeze: unknown;
}

interface Book {
  tasks: Task[];
  /** By the key of the period. */
  admin: Map<string, AdminStatus>;
}

const mondayOf = (date: string | Dayjs) => dayjs(date).subtract((dayjs(date).day() + 6) % 7, 'day');
const written = (date: Dayjs) => date.format('YYYY-MM-DD');

const seedTask = (
  firm: Firm,
  person: Person,
  date: Dayjs,
  config: number,
  [start, end]: readonly [string, string] | readonly [null, null],
  hours: number,
  description: string,
  status: Status = '',
  reason?: string,
): Task => {
  const lookups = lookupsOf(configOf(firm, config)!);
  const first = (parent: number) => lookups.find(({ LookupParentId }) => LookupParentId === parent);
  const place = places(firm)[0];
  return {
    id: newId(),
    of: person.id,
    date: written(date),
    hours,
    status,
    reason,
    isApprovers: false,
    given: {
      StartTime: start,
      EndTime: end,
      description,
      ProjectConfigId: config,
      SDLCId: first(100)?.LookupId ?? null,
      SDLCName: first(100)?.LookupName ?? null,
      WorkitemTypeId: first(1000)!.LookupId,
      WorkItemName: first(1000)!.LookupName,
      WorkProductTypeId: first(2000)?.LookupId ?? null,
      WorkproductName: first(2000)?.LookupName ?? null,
      Location: place.LookupId,
      LocationName: place.LookupName,
      TaskId: 5000,
      IsQueued: 0,
    },
  };
};

export const book = perFirm((firm): Book => {
  const { noor, kwame, ilse, maximiliane, amal, idris } = people;
  /** The weekday, 0 for Monday, so many weeks ago. */
  const ago = (weeks: number, weekday: number) => mondayOf(day()).subtract(7 * weeks - weekday, 'day');
  const none = [null, null] as const;
  const early = ['07:30 AM', '03:30 PM'] as const;
  if (firm.customerNumber === '100') {
    return {
      admin: new Map(),
      tasks: [
        seedTask(firm, idris, ago(1, 1), 511, ['09:00 AM', '03:00 PM'], 6, 'Search by customer', 'Sent for Approval'),
        seedTask(firm, idris, ago(1, 2), 521, none, 1.5, 'Two tickets'),
      ],
    };
  }
  if (firm.customerNumber !== '2480') return { admin: new Map(), tasks: [] };

  const noPapers = 'The carriers from Riga are missing.';
  const sent = 'Sent for Approval';
  const tasks = [
    seedTask(firm, noor, day(-1), 4041, none, 1.5, 'Open orders and late deliveries'),
    seedTask(firm, noor, ago(1, 1), 4011, ['08:00 AM', '04:45 PM'], 8.75, 'Insurance papers', 'Rejected', noPapers),
    seedTask(firm, noor, ago(1, 0), 4031, early, 8, 'Walk through the new loading bays'),
    seedTask(firm, noor, ago(1, 2), 4031, ['07:30 AM', '04:00 PM'], 8.5, 'Shelves for the eastern hall'),
    seedTask(firm, noor, ago(2, 0), 4021, ['09:00 AM', '03:00 PM'], 6, 'Scan the contracts of the closed depots'),
    seedTask(firm, noor, ago(2, 3), 4021, ['09:00 AM', '03:00 PM'], 6, 'Sort the framework contracts'),
    seedTask(firm, noor, ago(3, 1), 4031, early, 8, 'List of what moves first', 'Approved'),
    seedTask(firm, kwame, ago(1, 0), 4031, early, 8, 'Measured the cold store', sent),
    seedTask(firm, kwame, ago(1, 1), 4031, early, 8, 'Counted the pallets', sent),
    seedTask(firm, kwame, ago(1, 3), 4032, ['10:00 PM', '11:30 PM'], 1.5, 'Two lorries at night', sent),
    seedTask(firm, maximiliane, ago(1, 2), 4021, ['09:00 AM', '03:00 PM'], 6, 'Contracts from 1998 to 2004', sent),
    seedTask(firm, ilse, ago(1, 4), 4011, ['08:00 AM', '12:00 PM'], 4, 'Called the new carriers', 'Approved'),
    seedTask(firm, ilse, ago(2, 4), 4021, ['08:00 AM', '02:00 PM'], 6, 'Register of the year 2011', sent),
    seedTask(firm, amal, ago(2, 1), 4031, early, 8, 'Fire doors', sent),
  ];
  const admin = new Map<string, AdminStatus>();
  const [byIlse, byAmal] = tasks.slice(-2);
  admin.set(keyOf(firm, byIlse), { status: 'Freeze', comment: 'Closed for the audit.', freeze: true });
  admin.set(keyOf(firm, byAmal), {
    status: 'Admin Rejected',
    comment: 'Eight hours for the doors? Please ask again.',
    freeze: false,
  });
  return { tasks, admin };
});

const closed: string[] = ['Submitted', 'Sent for Approval', 'Approved'];
const isClosed = ({ status }: Task) => closed.includes(status);
const isRunning = ({ given }: Task) => !!given.StartTime && !given.EndTime;

const ownTasks = (firm: Firm, person: Person) => book(firm).tasks.filter((one) => one.of === person.id);

// Periods: one person's week on one project

interface Period {
  key: string;
  person: Person;
  project: Project;
  monday: Dayjs;
  own: Task[];
  approvers: Task[];
  status: string;
}

const keyOf = (firm: Firm, { of, date, given }: Task) =>
  [of, configOf(firm, given.ProjectConfigId)!.ProjectId, written(mondayOf(date))].join();

/** A period is as far as the task that is least far. */
const stages = [['Rejected'], ['', 'Open', 'saved', 'Pending'], ['Submitted'], ['Sent for Approval'], ['Approved']];
const statusOf = (tasks: Task[]) =>
  stages.find((names) => tasks.some(({ status }) => names.includes(status)))?.[0] || 'Open';

function periodsOf(firm: Firm, persons: Person[]): Period[] {
  const found = new Map<string, Task[]>();
  for (const task of book(firm).tasks) found.set(keyOf(firm, task), [...(found.get(keyOf(firm, task)) ?? []), task]);
  return [...found].flatMap(([key, tasks]) => {
    const person = persons.find(({ id }) => id === tasks[0].of);
    const own = tasks.filter(({ isApprovers }) => !isApprovers);
    if (!person) return [];
    return {
      key,
      person,
      project: projectsOf(firm).find(
        ({ ProjectId }) => ProjectId === configOf(firm, tasks[0].given.ProjectConfigId)!.ProjectId,
      )!,
      monday: mondayOf(tasks[0].date),
      own,
      approvers: tasks.filter(({ isApprovers }) => isApprovers),
      status: statusOf(own.length ? own : tasks),
    };
  });
}

/** Those whose hours count. */
const counting = ({ own, approvers, status }: Period) => (approvers.length && status === 'Approved' ? approvers : own);

const sum = (tasks: Task[]) => tasks.reduce((hours, one) => hours + Math.round(100 * one.hours), 0) / 100;
const isBillable = (firm: Firm, task: Task) => configOf(firm, task.given.ProjectConfigId)!.isBillable;

/** The hours of the week that are neither worked nor to be worked. */
function hoursOff(firm: Firm, { person, monday, project }: Period) {
  const week = Array.from({ length: 5 }, (_, i) => monday.add(i, 'day'));
  const free = week.filter((date) => hasHoliday(firm, person, date)).length;
  const leave = week.reduce((days, date) => days + leaveLength(firm, person, date), 0);
  return {
    TotalCapacity: project.AllocatedHours * (5 - free - leave),
    HolidaysDuration: 8 * free,
    TimeOffDuration: 8 * leave,
  };
}

const hasHoliday = (firm: Firm, person: Person, date: Dayjs) => dayOff(firm, date) || takenOn(firm, person, date);

/** How much of a working day the person is on leave. */
const leaveLength = (firm: Firm, person: Person, date: Dayjs) =>
  hasHoliday(firm, person, date) ? 0 : awayOn(firm, person, date);

function summaryOf(firm: Firm, period: Period): TimesheetSummary {
  const { key, person, project, monday, status } = period;
  const tasks = counting(period);
  const approver = firm.people.find(({ id }) => id === person.manager);
  return {
    StartDate: stamp(monday),
    EndDate: stamp(monday.add(6, 'day')),
    Employeeid: person.id,
    EmpName: person.name,
    EmploymentNumber: person.number,
    EmployerId: firm.id,
    projectId: project.ProjectId,
    ProjectName: project.ProjectName,
    OrganizationName: firm.name,
    ClientName: project.client,
    BusinessUnit: project.client,
    TimeSheetApprover: approver?.name ?? '',
    TimeSheetApproverID: approver?.id ?? 0,
    TotalDuration: sum(tasks),
    BillableDuration: sum(tasks.filter((one) => isBillable(firm, one))),
    NonBillableDuration: sum(tasks.filter((one) => !isBillable(firm, one))),
    ...hoursOff(firm, period),
    ReviewFrequency: 'Weekly',
    ApprovalStatus: status,
    AdminTSStatus: book(firm).admin.get(key)?.status ?? null,
  };
}

/** The days come as "2026-03-11", "11-Mar-2026" or with a time in UTC. */
function readDay(value: unknown) {
  const text = String(value);
  const date = /^\d{4}-/.test(text) ? dayjs(text.slice(0, 10)) : dayjs(text.replaceAll('-', ' '));
  return date.isValid() ? written(date) : refuse(400, `${text} is no date.`);
}

const listOf = (text: string | undefined) => (!text || text === 'null' || text === '0' ? [] : text.split(','));

/** Those that the query asks for, the latest first. */
function summaries(firm: Firm, persons: Person[], query: Record<string, string>) {
  const [projects, clients, statuses] = [query.ProjectId, query.BusinessUnit, query.TsStatus].map(listOf);
  const employer = query.employerId ?? query.EmployerId;
  const has = (list: string[], value: unknown) => !list.length || list.includes(String(value));
  const idOf = (client: string) => clientsOf(firm).find(({ LookupName }) => LookupName === client)!.LookupId;
  const [from, to] = [query.PFromDate, query.PTodate].map((date) => (!date || date === 'null' ? '' : readDay(date)));
  return periodsOf(firm, persons)
    .filter(
      ({ project, monday, status }) =>
        has(projects, project.ProjectId) &&
        has(clients, idOf(project.client)) &&
        has(statuses, status) &&
        (!from || written(monday.add(6, 'day')) >= from) &&
        (!to || written(monday) <= to) &&
        (!employer || employer === 'null' || employer === String(firm.id)),
    )
    .sort((a, b) => b.monday.valueOf() - a.monday.valueOf())
    .map((period) => summaryOf(firm, period));
}

const teamOf = (firm: Firm, me: Person) => reportees(firm, me);

/** The period that is meant, if it is one of these persons'; a day in it names the week. */
function findPeriod(firm: Firm, persons: Person[], employee: unknown, projectId: unknown, from: unknown) {
  const person =
    persons.find(({ id }) => String(id) === String(employee)) ?? refuse(403, 'This timesheet is not yours.');
  const monday = written(mondayOf(readDay(from)));
  return periodsOf(firm, [person]).find(
    (one) => String(one.project.ProjectId) === String(projectId) && written(one.monday) === monday,
  );
}

function periodRow(firm: Firm, period: Period, task: Task, place: number): PeriodTask {
  const { ProjectConfigId, WorkitemTypeId, description, EMPTimeSheetID, ...given } = task.given;
  const project = configOf(firm, ProjectConfigId)!;
  const { TotalCapacity, ...off } = hoursOff(firm, period);
  const admin = book(firm).admin.get(period.key);
  return {
    ...given,
    TimesheetId: task.id,
    timesheetDate: `${task.date}T00:00:00.000Z`,
    Description: description,
    ProjectId: project.ProjectId,
    ProjectName: project.ProjectName,
    ProjectConfigId,
    WorkItemTypeId: WorkitemTypeId,
    TaskDuration: task.hours,
    BillableDuration: project.isBillable ? task.hours : 0,
    NonBillableDuration: project.isBillable ? 0 : task.hours,
    // Days off belong to the week; they come with its first task.
    HolidaysDuration: place ? 0 : off.HolidaysDuration,
    TimeOffDuration: place ? 0 : off.TimeOffDuration,
    TotalCapacity,
    TotalCapacityForDay: project.AllocatedHours,
    TSStatus: task.status || 'Open',
    RejectReason: task.reason ?? null,
    IsEditable: period.status === 'Approved' ? 'N' : 'Y',
    OrganizationName: firm.name,
    AdminComments: admin?.comment ?? null,
    AdminTSStatus: admin?.status ?? null,
    TSFrzee: admin?.freeze ?? false,
    EMPTimeSheetID: (EMPTimeSheetID as number | undefined) ?? '',
  };
}

const byDay = (a: Task, b: Task) => a.date.localeCompare(b.date) || a.id - b.id;
const rowsIn = (firm: Firm, period: Period, tasks: Task[]) =>
  [...tasks].sort(byDay).map((task, i) => periodRow(firm, period, task, i));

// What is stored

/** What was sent for a task, the fields of the service's own making left out. */
function givenIn(firm: Firm, row: any): Task['given'] {
  configOf(firm, row.ProjectConfigId) ?? refuse(400, 'Unknown project.');
  return {
    StartTime: row.StartTime || null,
    EndTime: row.EndTime || null,
    description: row.description ?? '',
    ProjectConfigId: row.ProjectConfigId,
    SDLCId: row.SDLCId || null,
    SDLCName: row.SDLCName || null,
    WorkitemTypeId: row.WorkitemTypeId,
    WorkItemName: row.WorkItemName,
    WorkProductTypeId: row.WorkProductTypeId || null,
    WorkproductName: row.WorkproductName || null,
    Location: row.Location,
    LocationName: row.LocationName,
    TaskId: row.TaskId ?? '',
    IsQueued: row.IsQueued ?? 0,
    EMPTimeSheetID: row.EMPTimeSheetID,
  };
}

function hoursIn(row: any) {
  const hours = Number(row.Duration);
  return hours >= 0 && hours <= 24 ? hours : refuse(400, `${row.Duration} is no duration.`);
}

/** Once nothing in a period is open any more, its approver gets to see it. */
function sendOn(firm: Firm, person: Person) {
  for (const { own } of periodsOf(firm, [person])) {
    if (!own.every(isClosed)) continue;
    for (const task of own) if (task.status === 'Submitted') task.status = 'Sent for Approval';
  }
}

/** All of the rows or, when one is refused, none. */
function store(firm: Firm, rows: any[], toChange: (row: any) => () => void) {
  if (!Array.isArray(rows) || !rows.length) refuse(400, 'There is nothing to save.');
  rows.map(toChange).forEach((change) => change());
  return { Message: 'Saved' };
}

const drop = (firm: Firm, task: Task) => void book(firm).tasks.splice(book(firm).tasks.indexOf(task), 1);

tasklane.post('tasklane/InsEmpTimesheet', ({ firm, me, body }) => {
  const { tasks } = book(firm);
  const allowed = ['', 'Open', 'saved', 'Pending', 'Rejected', 'Submitted'];
  const answer = store(firm, body.taskData, (row) => {
    const date = readDay(row.TimeSheetDate);
    const task = row.TimesheetId ? tasks.find(({ id }) => String(id) === String(row.TimesheetId)) : undefined;
    if (row.TimesheetId && !task) refuse(409, 'This task was deleted.');
    if (task && (task.of !== me.id || task.isApprovers)) refuse(403, 'This task is not yours.');
    if (task && isClosed(task)) refuse(409, 'This task is already submitted.');
    if (row.IsActive === 'N') return () => task && drop(firm, task);

    const changed: Task = {
      id: task?.id ?? newId(),
      of: me.id,
      date,
      hours: hoursIn(row),
      status: allowed.includes(row.TSStatus) ? row.TSStatus : refuse(400, `A task can't be saved as ${row.TSStatus}.`),
      reason: row.TSStatus === 'Rejected' ? task?.reason : undefined,
      isApprovers: false,
      given: givenIn(firm, row),
    };
    if (changed.status === 'Submitted' && isRunning(changed)) refuse(409, 'A task is still running.');
    const isDayClosed = ownTasks(firm, me).some((one) => one.date === date && isClosed(one));
    const period = findPeriod(firm, [me], me.id, configOf(firm, row.ProjectConfigId)!.ProjectId, date);
    // What was rejected may be worked on, whatever else was done on that day.
    if (!task && isDayClosed && period?.status !== 'Rejected') refuse(409, 'This day is already submitted.');
    return () => void (task ? Object.assign(task, changed) : tasks.push(changed));
  });
  sendOn(firm, me);
  return answer;
});

tasklane.post('tasklane/InsModifyTheRecordByApprover', ({ firm, me, body }) => {
  const person =
    teamOf(firm, me).find(({ id }) => String(id) === String(body.pEmployeeId)) ??
    refuse(403, 'Only the approver can change this timesheet.');
  const { tasks, admin } = book(firm);
  let key = '';
  const answer = store(firm, body.taskData, (row) => {
    const date = readDay(row.TimeSheetDate);
    const task = row.TimesheetId ? tasks.find(({ id }) => String(id) === String(row.TimesheetId)) : undefined;
    if (row.TimesheetId && (!task?.isApprovers || task.of !== person.id)) refuse(409, 'This task was deleted.');
    const changed: Task = {
      id: task?.id ?? newId(),
      of: person.id,
      date,
      hours: hoursIn(row),
      status: 'Sent for Approval',
      isApprovers: true,
      given: givenIn(firm, row),
    };
    key = keyOf(firm, changed);
    if (admin.get(key)?.status === 'Freeze') refuse(409, 'This timesheet is frozen.');
    if (row.IsActive === 'N') return () => task && drop(firm, task);
    return () => void (task ? Object.assign(task, changed) : tasks.push(changed));
  });
  for (const one of tasks) if (keyOf(firm, one) === key && isClosed(one)) one.status = 'Sent for Approval';
  if (body.AdminTSStatus) {
    const status = { freeze: 'Freeze', 'admin rejected': 'Admin Rejected' }[String(body.AdminTSStatus)] ?? '';
    admin.set(key, { status, comment: body.AdminComments, freeze: body.TSFrzee });
  }
  return answer;
});

tasklane.post('tasklane/UpdateTimesheetDescription', ({ firm, me, body }) => {
  const task = ownTasks(firm, me).find(({ id }) => String(id) === String(body.TimeSheetId));
  if (!task) return refuse(403, 'This task is not yours.');
  task.given.description = body.Decription;
  return { Message: 'Saved' };
});

// Days and months

tasklane.get('tasklane/GetEmpProjectDetails', ({ firm, me, query }) => {
  const [from, to] = [readDay(query.PStartDate), readDay(query.PEndDate)];
  const tasks = periodsOf(firm, [me]).flatMap(counting);
  return {
    recordsets: [
      tasks
        .filter(({ date }) => date >= from && date <= to)
        .sort(byDay)
        .map(({ id, date, hours, status, reason, given }): DayTask => {
          const { ProjectId, ProjectName } = configOf(firm, given.ProjectConfigId)!;
          return {
            TimesheetId: id,
            TimeSheetDate: `${date}T00:00:00.000Z`,
            TaskDuration: hours.toFixed(2),
            TSStatus: status,
            RejectReason: reason ?? null,
            TSComments: null,
            IsActive: 'Y',
            projectId: ProjectId,
            ProjectName,
            ...given,
          };
        }),
    ],
  };
});

tasklane.get('tasklane/GetEmpTimeSheetMonthWise', ({ firm, me, query }) => {
  const month = `${query.Year}-${query.Month}`;
  const hours = new Map<string, number>();
  for (const task of periodsOf(firm, [me]).flatMap(counting)) {
    if (task.date.startsWith(month)) hours.set(task.date, (hours.get(task.date) ?? 0) + task.hours);
  }
  const days = Array.from({ length: dayjs(`${month}-01`).daysInMonth() }, (_, i) => dayjs(`${month}-01`).add(i, 'day'));
  return {
    recordsets: [
      [...hours]
        .filter(([, sum]) => sum > 0)
        .map(([date, sum]) => ({ TimeSheetDate: `${date}T00:00:00.000Z`, TaskDuration: sum.toFixed(2) })),
      days.filter((date) => leaveLength(firm, me, date) > 0).map((date) => ({ LeaveDate: stamp(date) })),
      [
        ...holidays(firm).filter(({ HolidayDate }) => HolidayDate.startsWith(month)),
        ...days.filter((date) => takenOn(firm, me, date)).map((date) => ({ HolidayDate: stamp(date) })),
      ].map(({ HolidayDate }) => ({ HolidayDate })),
    ],
  };
});

tasklane.get('tasklane/GetDateforSubmittedTask', ({ firm, me, query }) => {
  const dates = ownTasks(firm, me)
    .filter(isClosed)
    .map(({ date }) => date);
  return [...new Set(dates)]
    .filter((date) => date >= readDay(query.fromDate) && date <= readDay(query.toDate))
    .map((date) => ({ TimeSheetDate: `${date}T00:00:00.000Z` }));
});

// What there is to choose from

tasklane.get('tasklane/GetProjectDetforTasklaneEntry', ({ firm, me, query }) => {
  const isAllowed = [me, ...teamOf(firm, me)].some(({ id }) => String(id) === query.pEmployeeID);
  if (!isAllowed) refuse(403, 'You can only see the projects of your team.');
  return { recordset: projectsOf(firm).map(({ client, isBillable, choices, ...row }) => row) };
});

tasklane.get('tasklane/GetAllLookupDetailsbyuser', ({ firm, query }) => {
  const project = configOf(firm, query.Projectid);
  return project ? lookupsOf(project) : [];
});

tasklane.get('tasklane/GetAllLocation', ({ firm }) => places(firm));
tasklane.get('tasklane/GetLocationame', ({ firm }) => [{ Location: places(firm)[0].LookupName.toUpperCase() }]);

/** Marenholt wants to be asked about short days. */
tasklane.get('tasklane/GetEmployerSubmitMSGStatus', ({ firm }) => [
  { AllocatedHoursMSGFlag: firm.customerNumber === '2480' },
]);

tasklane.get('tasklane/GetAllTsStatus', () =>
  ['', 'Open', 'Rejected', 'Submitted', 'Sent for Approval', 'Approved'].map((TSStatus) => ({ TSStatus })),
);
tasklane.get('tasklane/GetEmployerList', ({ firm }) => [{ Employerid: firm.id, EmployerName: firm.name }]);

/** One row for each project, by the name of its first configuration. */
const projectRows = (firm: Firm, clientId: string) => {
  const names = listOf(clientId).map(
    (id) => clientsOf(firm).find(({ LookupId }) => String(LookupId) === id)?.LookupName,
  );
  return projectsOf(firm)
    .filter(({ client }) => !names.length || names.includes(client))
    .filter(({ ProjectId }, i, all) => all.findIndex((one) => one.ProjectId === ProjectId) === i)
    .map(({ ProjectId, ProjectName }) => ({ LookupId: ProjectId, LookupName: ProjectName }));
};
for (const path of ['GetAllProjectListbyEmployee', 'GetProjectDetailsforApprover']) {
  tasklane.get(`tasklane/${path}`, ({ firm, query }) => projectRows(firm, query.clientId));
}
for (const path of ['GetAllClientListByEmployee', 'GetClientDetailsforApprover']) {
  tasklane.get(`tasklane/${path}`, ({ firm }) => clientsOf(firm));
}

// Periods

tasklane.get('tasklane/GetTimeSheetSummaryForEmployee', ({ firm, me, query }) => summaries(firm, [me], query));
tasklane.get('tasklane/GetTimeSheetSummary', ({ firm, me, query }) => summaries(firm, teamOf(firm, me), query));

tasklane.get('tasklane/GetTimeSheetStatusDetails', ({ firm, me, query }) => {
  const period = findPeriod(firm, [me], me.id, query.pProjectID, query.PFromDate);
  return period?.status === query.pStatus ? rowsIn(firm, period, counting(period)) : [];
});

tasklane.get('tasklane/GetTSApprovalDet', ({ firm, me, query }) => {
  const period = findPeriod(firm, teamOf(firm, me), query.pEmployeeId, query.pProjectID, query.pFromDate);
  return { recordsets: [period?.status === query.pStatus ? rowsIn(firm, period, period.own) : []] };
});

tasklane.get('tasklane/GetTSModifedApprovalDet', ({ firm, me, query }) => {
  const period = findPeriod(firm, [me, ...teamOf(firm, me)], query.pEmployeeId, query.pProjectID, query.pFromDate);
  return period ? rowsIn(firm, period, period.approvers) : [];
});

tasklane.post('tasklane/UpdateAllTimesheetForSubmit', ({ firm, me, body }) => {
  const periods: Period[] = body.approvalDetails.map(
    (one: any) =>
      findPeriod(firm, [me], one.EmployeeId, one.ProjectID, one.FromDate) ?? refuse(404, 'Timesheet not found.'),
  );
  for (const { own } of periods) {
    if (own.every(isClosed)) refuse(409, 'This timesheet is already submitted.');
    if (own.some((task) => !isClosed(task) && isRunning(task))) refuse(409, 'A task is still running.');
  }
  for (const task of periods.flatMap(({ own }) => own)) if (!isClosed(task)) task.status = 'Submitted';
  sendOn(firm, me);
  return { Message: 'Submitted' };
});

tasklane.post('tasklane/ApproveTasklaneRequest', ({ firm, me, body }) => {
  const decisions = body.approvalDetails.map((one: any) => ({
    ...one,
    period:
      findPeriod(firm, teamOf(firm, me), one.EmployeeId, one.ProjectID, one.FromDate) ??
      refuse(404, 'Timesheet not found.'),
  }));
  for (const { period, AppStatus, comments } of decisions) {
    if (period.status !== 'Sent for Approval') refuse(409, `This timesheet is already ${period.status.toLowerCase()}.`);
    if (AppStatus === 'Rejected' && !comments?.trim()) refuse(400, 'A rejection needs a comment.');
  }
  for (const { period, AppStatus, comments } of decisions) {
    for (const task of [...period.own, ...period.approvers]) {
      task.status = AppStatus;
      task.reason = AppStatus === 'Rejected' ? comments : undefined;
    }
    // The employee goes on with the own tasks.
    if (AppStatus === 'Rejected') period.approvers.forEach((task: Task) => drop(firm, task));
  }
  return { Message: 'Done' };
});

// ClickTime, where some are known

const isInClickTime = ({ userName }: Person) => /^(tobias|noor|ilse)\b/.test(userName);

tasklane.get('ClickTime/EmployeeStatus', ({ firm, query }) => {
  const person = firm.people.find(({ id }) => String(id) === query.EmployeeID);
  return { Status: !!person && isInClickTime(person) };
});

/** Takes what is approved and was not there before. */
function publish(tasks: (Task | undefined)[]) {
  const failed = tasks.filter((task) => task?.status !== 'Approved');
  const duplicate = tasks.filter((task) => task?.status === 'Approved' && task.isPublished);
  const taken = tasks.filter((task) => task?.status === 'Approved' && !task.isPublished) as Task[];
  for (const task of taken) task.isPublished = true;
  const ids = (some: (Task | undefined)[]) => some.map((task) => ({ TimeSheetId: task?.id ?? null }));
  const message = duplicate.length
    ? `${duplicate.length} entries are there already.`
    : failed.length
      ? `${failed.length} entries could not be published.`
      : `${taken.length} entries published.`;
  return { FailedData: ids(failed), DuplicateData: ids(duplicate), ProcessedData: ids(taken), message };
}

tasklane.post('ClickTime/ManualTimeEntries', ({ firm, me, body }) => {
  const team = teamOf(firm, me).map(({ id }) => id);
  const { ProcessedData, ...answer } = publish(
    body.data.map(({ TimeSheetId }: any) =>
      book(firm).tasks.find(({ id, of }) => String(id) === String(TimeSheetId) && team.includes(of)),
    ),
  );
  return answer;
});

tasklane.post('ClickTime/ManualTimeEntriesDateRange', ({ firm, me, body }) => {
  const periods: (Period | undefined)[] = body.data.map((one: any) =>
    findPeriod(firm, teamOf(firm, me), one.EmployeeId, one.ProjectId, one.StartDate),
  );
  const { ProcessedData, message } = publish(periods.flatMap((period) => (period ? counting(period) : [])));
  return { ProcessedData, message };
});

// The bell

const countOf = (firm: Firm, persons: Person[], wanted: string) =>
  periodsOf(firm, persons).filter(({ status }) => status === wanted).length;

waiting('Timesheets', 'Approve TimeSheet', (firm, me) => countOf(firm, teamOf(firm, me), 'Sent for Approval'));
waiting('Timesheets', 'Rejected Timesheet', (firm, me) => countOf(firm, [me], 'Rejected'));
/** The last working day, if nobody has written down what was done on it. */
waiting('Timesheets', 'Update Timesheet', (firm, me) => {
  const last = workday(-1);
  const isFilled = ownTasks(firm, me).some(({ date }) => date === written(last));
  const isAway = hasHoliday(firm, me, last) || leaveLength(firm, me, last) === 1;
  return Number(projectsOf(firm).length > 0 && !isAway && !isFilled);
});
