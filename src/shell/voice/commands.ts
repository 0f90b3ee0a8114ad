import { allows, hasMenu } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { Routes, type RouteName } from '@/core/routes';
import type { StoreState } from '@/core/store';
import { spokenRequest } from '@/features/leave/spokenRequest';

interface Command {
  /** One of these has to be said; all words of a group, in any order. */
  keywords: string[];
  /** The user needs one of these menus, the firm has to allow one of these options. */
  menus?: string[];
  options?: string[];
  /** The user's tab for these requests, and the form that the rest of the sentence is filled in. */
  tab?: string;
  form?: Parameters<typeof spokenRequest>[0];
  route: RouteName;
}

const leave = { menus: ['Leave &amp; Attendance'], options: ['Leaves'] };

const commands: Command[] = [
  { keywords: ['home'], route: Routes.Home },
  { keywords: ['profile'], route: Routes.Profile },
  { keywords: ['setting'], route: Routes.Settings },
  { keywords: ['notification'], route: Routes.Notifications },
  { keywords: ['password', 'change password'], route: Routes.ChangePassword },
  { keywords: ['team'], options: ['Team'], route: Routes.Team },
  { keywords: ['apply leave'], ...leave, tab: 'Leave', form: 'Leave', route: Routes.ApplyLeave },
  {
    keywords: ['apply ar', 'apply a r', 'apply air', 'apply attendance regularization'],
    ...leave,
    tab: 'Attendance Regularization',
    form: 'AR',
    route: Routes.ApplyAR,
  },
  {
    keywords: ['apply wfh', 'apply w f h', 'apply work from home'],
    ...leave,
    tab: 'Work From Home',
    form: 'WFH',
    route: Routes.ApplyWFH,
  },
  { keywords: ['apply holiday'], ...leave, tab: 'Optional Holiday', form: 'Holiday', route: Routes.ApplyHoliday },
  { keywords: ['leaveplan', 'leave plan'], menus: ['Leaves'], options: ['Team'], route: Routes.LeavesCharts },
  { keywords: ['leave'], ...leave, route: Routes.TabsLeave },
  { keywords: ['attendance'], menus: leave.menus, options: ['Attendance'], route: Routes.Attendance },
  { keywords: ['news'], options: ['News'], route: Routes.News },
  { keywords: ['holiday'], options: ['Holiday'], route: Routes.HolidayCalendar },
  {
    keywords: ['conference'],
    menus: ['Conference Room Booking'],
    options: ['Conference'],
    route: Routes.ConferenceBooking,
  },
  { keywords: ['training', 'lms'], menus: ['LMS', 'Training'], options: ['Training'], route: Routes.Training },
  { keywords: ['travel'], menus: ['Travel Request'], options: ['Travel'], route: Routes.Travel },
  { keywords: ['expenses'], menus: ['Expense Request'], options: ['Expenses'], route: Routes.Expense },
  {
    keywords: ['timesheet', 'tasklane', 'daily task', 'recurring task', 'time sheet', 'task lane'],
    menus: ['Tasklane'],
    options: ['Tasklane'],
    route: Routes.TabsTasklane,
  },
  { keywords: ['seperation', 'separation'], menus: ['Separation'], options: ['Separation'], route: Routes.Separation },
  {
    keywords: ['helpdesk', 'help desk'],
    menus: ['Employee Self Service'],
    options: ['Helpdesk'],
    route: Routes.HRHelpservice,
  },
  { keywords: ['survey'], menus: ['Survey'], options: ['Survey'], route: Routes.Survey },
  {
    keywords: ['recruitment'],
    menus: ['Recruitment'],
    options: ['Recruitment'],
    route: Routes.RecruitmentDashboard,
  },
];

const chatCommand: Command = { keywords: ['chat', 'message'], route: Routes.TabsChat };

/** Sentences that begin so fill in a field of the open form: none of their words is a command. */
const dictation = ['enter', 'select'];

/** What to do on a sentence in small letters; nothing when it holds no command. */
export function understand(sentence: string, state: StoreState) {
  const words = wordsOf(sentence);
  if (dictation.includes(words[0])) return undefined;
  // Who applies for leave because of a bad back wants to go nowhere.
  if (words.includes('back') && !words.includes('apply')) return 'back';

  const known = state.userConfig.ChatScreen?.isEnabled === true ? [...commands, chatCommand] : commands;
  // A reason may hold another command's words: "apply leave from 5 june to 6 june because i have work at home".
  const [request] = sentence.split(/\b(?:as|because|due)\b/);
  const command = bestOf(known, wordsOf(request)) ?? bestOf(known, words);
  if (!command) return undefined;
  if (!mayUse(command, state)) return 'refused';
  const { route, form } = command;
  const params = form ? { inputData: spokenRequest(form, sentence), showHeader: true } : { from: 'voice' };
  return { route, params };
}

/** Phones write some words as the British do. */
const wordsOf = (text: string) =>
  text
    .replace(/[^\w ]/g, '')
    .replace('regularisation', 'regularization')
    .split(' ');

const kept = AppConstants.arrVoiceCommandsKeyWords;
const isKept = (word: string) => [word, `${word}s`, word.slice(0, -1)].some((form) => kept.includes(form));

/** The command of which most words belong together; the first one of several. */
function bestOf(known: Command[], spoken: string[]) {
  const words = spoken.filter(isKept);
  const isSaid = (word: string) => words.includes(word) || words.includes(`${word}s`);
  let best: Command | undefined;
  let most = 0;
  for (const command of known) {
    for (const group of command.keywords.map((keyword) => keyword.split(' '))) {
      if (group.length <= most || !group.every(isSaid)) continue;
      most = group.length;
      best = command;
    }
  }
  return best;
}

const mayUse = ({ options, menus, tab }: Command, state: StoreState) =>
  (!options || options.some((option) => allows(option, state))) &&
  (!menus || menus.some((menu) => hasMenu(menu, state))) &&
  (!tab || state.tabOptions.includes(tab));
