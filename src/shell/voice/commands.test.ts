/*
 * Runs understand on whole sentences against the state of one made-up user. An outcome is 'back',
 * a route, 'refused' for a command that this user may not use, or undefined where no command is
 * found. The user's options, menus and tabs decide between a route and 'refused', so a change to
 * them shifts rows of the table.
 */
import { store, type StoreState } from '@/core/store';

import { understand } from './commands';

// Spoken dates name no year: this clock is what makes "5 june" 05-Jun-2026 below.
beforeAll(() => void jest.useFakeTimers({ now: new Date('2026-03-11T10:00:00') }));

const options = 'Team Leaves News Holiday Attendance Conference Training Travel Expenses Tasklane Helpdesk'.split(' ');
/**
 * The ampersand stays escaped, just as in the menu name that commands.ts asks for.
 */
const menus = ['Leave &amp; Attendance', 'Leaves', 'LMS', 'Expense Request', 'Tasklane', 'Employee Self Service'];
const user = {
  ...store.getState(),
  userConfig: { HomeScreen: { AllowedOptions: options }, ChatScreen: { isEnabled: true } },
  menuOptions: menus.map((MenuName) => ({ MenuName })),
  tabOptions: ['Leave', 'Work From Home', 'Optional Holiday'],
} as StoreState;

/**
 * Reduces a result to its route; 'back', 'refused' and undefined pass through as they are.
 */
const open = (sentence: string, state = user) => {
  const found = understand(sentence, state);
  return typeof found === 'object' ? found.route : found;
};

// The command with most matching words wins: "leave plan" beats "leave" by two to one. Among
// equals the first in the list does, so "apply leave for the holidays" is no optional holiday.
test.each([
  ['go back', 'back'],
  ['back to home.', 'back'],
  ['feedback on the background', undefined],
  ['apply leave because my back hurts', 'APPLY_LEAVE'],
  ['enter reason i am back at home', undefined],
  ['select paid leave', undefined],

  ['open news', 'NEWS'],
  ['open my leaves', 'TABS_LEAVE'],
  ['leave plan', 'LEAVES_CHARTS'],
  ['apply work from home', 'APPLY_WFH'],
  ['apply w f h', 'APPLY_WFH'],
  ['apply a holiday', 'APPLY_HOLIDAY'],
  ['apply leave for the holidays', 'APPLY_LEAVE'],
  ['apply leave from 5 june to 6 june because i have work at home', 'APPLY_LEAVE'],
  ['change my password', 'CHANGE_PASSWORD'],
  ['expense', undefined],
  ['expenses', 'EXPENSE'],
  ['show the time sheet', 'TABS_TASKLANE'],
  ['help-desk', 'HR_HELP_SERVICE'],
  ['training', 'TRAINING'],
  ['chat', 'TABS_CHAT'],
  ['what a day', undefined],

  ['apply attendance regularisation', 'refused'], // no such tab
  ['travel', 'refused'], // no such menu
  ['survey', 'refused'], // not at this firm
])('"%s": %s', (sentence, outcome) => {
  expect(open(sentence)).toBe(outcome);
});

// Chat is then not among the known commands at all, hence undefined and not 'refused'.
test('chat is no command where the firm has none', () => {
  expect(open('chat', { ...user, userConfig: {} })).toBeUndefined();
});

test('a screen learns that it was opened by voice; a request is filled in', () => {
  expect(understand('open team', user)).toEqual({ route: 'TEAM', params: { from: 'voice' } });
  const sentence = 'apply wfh from 5 june to 6 june full day because of a family function';
  expect(understand(sentence, user)).toEqual({
    route: 'APPLY_WFH',
    params: {
      showHeader: true,
      inputData: {
        currentPageTitle: 'WFH',
        fromDate: '05-Jun-2026',
        toDate: '06-Jun-2026',
        leaveDuration: { id: 1, text: 'Full Day', value: 'FL' },
        leaveReason: 'because of a family function',
      },
    },
  });
});
