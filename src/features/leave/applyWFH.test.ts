import { noDays } from '@/controls/dayRange';
import { firstFault } from '@/core/useForm';

import { dictatedWFH, wfhChecks, type WFHForm } from './applyWFH';
import { durations } from './formRules';

const form: WFHForm = { from: '2026-03-12', to: '2026-03-13', duration: durations[0], reason: 'Storm' };

test.each<[string | undefined, Partial<WFHForm>]>([
  [undefined, {}],
  ['Please select from date!', { ...noDays, duration: null }],
  ['Please select a valid date range!', { from: '2026-03-14', to: '2026-03-13', duration: null }],
  ['Please select attendance duration!', { duration: null, reason: '' }],
  ['Please enter reason!', { reason: '  ' }],
])('%s', (fault, part) => {
  expect(firstFault(wfhChecks({ ...form, ...part }))?.[2]).toBe(fault);
});

test.each<[string, Partial<WFHForm>]>([
  ['apply work from home from 3rd june to 5th june', { from: '2026-06-03', to: '2026-06-05' }],
  ['enter work from home reason internet at office is down', { reason: 'internet at office is down' }],
  ['enter reason entire reason internet at office is down', { reason: 'internet at office is down' }],
  ['select duration full day', {}],
])('"%s"', (command, filledIn) => {
  jest.useFakeTimers({ now: new Date('2026-03-12T10:00:00') });
  expect(dictatedWFH(command)).toEqual(filledIn);
});
