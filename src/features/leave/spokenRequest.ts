import { parseDateFromString } from '@/core/voice/speech';

import { durations } from './formRules';
import type { Duration, InputData } from './types';

/** The kinds of leave that can be named in a sentence. */
const leaveTypes = [
  { said: /\bcompensatory leave/, LeaveName: 'Compensatory Leave', LeaveCode: 'CO' },
  { said: /\bcompensatory off/, LeaveName: 'Compensatory Off', LeaveCode: 'CM' },
  { said: /\bearned leave/, LeaveName: 'Earned Leave', LeaveCode: 'EL' },
  { said: /\b(leave without pay|lwp)/, LeaveName: 'Leave Without Pay', LeaveCode: 'LP' },
  { said: /\bpaid leave/, LeaveName: 'Paid Leave', LeaveCode: 'Paid' },
  { said: /^/, LeaveName: 'Leave Type', LeaveCode: '' },
];

/** What is said for each of the durations. */
const saidDurations = [/\bfull day/, /\bfirst half/, /\bhalf day/];

type Form = 'Leave' | 'AR' | 'WFH' | 'Holiday';

/** What a sentence such as "apply leave for 3 days because of fever" fills the form in with. */
export function spokenRequest(form: Form, sentence: string): InputData {
  const request = { currentPageTitle: form, ...parseDateFromString(sentence) };
  if (form === 'Holiday') return request;
  const leaveReason = spokenReason(sentence);
  if (form === 'Leave') {
    const { LeaveName, LeaveCode } = leaveTypes.find(({ said }) => said.test(sentence))!;
    return { ...request, leaveType: { LeaveName, LeaveCode }, leaveReason };
  }
  return { ...request, leaveDuration: spokenDuration(form, sentence), leaveReason };
}

function spokenDuration(form: 'AR' | 'WFH', sentence: string): Duration {
  const { id, text, value } = durations[saidDurations.findIndex((said) => said.test(sentence))] ?? {
    id: 0,
    text: form === 'AR' ? 'AR Duration' : 'Attendance Duration',
    value: 'AD',
  };
  return form === 'AR' ? { id, value: text } : { id, text, value };
}

/** The reason with the word that it begins with, up to where dates or a duration follow. */
function spokenReason(sentence: string) {
  const reason = [/ as .*/, /\bbecause\b.*/, /\bdue\b.*/].map((begin) => begin.exec(sentence)?.[0]).find(Boolean) ?? '';
  const end = ['from', 'for', 'full', 'first', 'second']
    .map((word) => reason.search(new RegExp(`\\b${word}\\b`)))
    .find((at) => at >= 0);
  return reason.slice(0, end);
}
