const press = 'press the microphone button at the bottom and say';

/** What the walkthrough says about each field of the forms that can be filled in by voice. */
export const CopilotInstructions = {
  voiceInfo: 'Click on this button to know the available voice commands.',

  // Daily and recurring tasks
  selectProject: `To select the project with voice command, ${press} 'select Project <PROJECT>' e.g. select Project quorvane.`,
  selectSdlc: `To select the SDLC with voice command, ${press} 'select sdlc <TYPE>' e.g. select sdlc design.`,
  selectWorkItemType: `To select the work item type with voice command, ${press} 'select work item type <TYPE>' e.g. select work item type code review.`,
  selectWorkProductType: `To select the work product type with voice command, ${press} 'Select work product type <TYPE>' e.g. select work product type codebase.`,
  selectLocation: `To select a location with voice command, ${press} 'select location <LOCATION>' e.g. select location work from home.`,
  enterDuration: `To enter the duration with voice command, ${press} 'enter duration <NUMBER> hours' enter duration 3 hours.`,
  enterStartTime: `To enter start time with voice command, ${press} 'enter start time <TIME AM/PM>' e.g. enter start time 2:30 pm.`,
  enterEndTime: `To enter end time with voice command, ${press} 'enter end time <TIME AM/PM>' e.g. enter end time 2:30 pm.`,
  enterDescription: `To enter description with voice command, ${press} 'enter description <DESCRIPTION> e.g. enter description worked on quorvane app.`,
  remember: `To make the app remember your selection with voice command, ${press} 'remember my selection'.`,
  enterStartEndDate: `To enter start date and end date with voice command, ${press} 'start the task from <DATE> to <DATE>' e.g. start the task from 1st may to 31st may.`,
  recurrence: `To select the days by voice command, ${press} 'repeat the task on <DAY>' e.g. repeat task on monday wednesday friday.`,

  // Leave
  selectLeaveType: `To select leave type by voice command, ${press} 'select <TYPE> leave ' e.g. select paid leave.`,
  leaveDate: `To select leave dates by voice command, ${press} 'apply leave from <DATE> to <DATE>' e.g. apply leave from first june to third june or apply leave for 10 days.`,
  leaveReason: `To enter leave reason by voice command, ${press} 'enter leave reason <REASON>' e.g. enter reason i am not well.`,
  phoneNumber: `To enter phone number by voice command, ${press} 'enter phone number <PHONE NUMBER>' e.g. 'enter phone number 5550123456.`,
  address: `To enter address by voice command, ${press} 'enter address <ADDRESS>' e.g. 'enter address lotus house station road pune.`,

  // Attendance regularization
  selectARCat: `To select regularization category by voice command, ${press} 'select category <CATEGORY> ' e.g. select category day based.`,
  arDate: `To select AR dates by voice command, ${press} ' apply ar from <DATE> to <DATE>' e.g. apply ar from first june to third june or  apply ar for 13 days.`,
  arBasedDuration: `To enter duration by voice command, ${press} 'enter duration <DURATION>' e.g. enter duration full day.`,
  arTimeBasedAttendance: `To enter attendance date by voice command, ${press} 'enter attendance date <DATE>' e.g. enter attendance date 31st August.`,
  arReason: `To enter AR reason by voice command, ${press} 'enter ar reason <REASON>' e.g. enter reason out for visa interview.`,

  // Work from home
  enterWFHDates: `To enter WFH dates by voice command, ${press} 'apply work from home from <DATE> to <DATE>' e.g. apply work from home from first june to third june. or apply work from home from 13 days`,
  wfhDuration: `To select duration by voice command, ${press} 'select duration <DURATION>' e.g. select duration full day.`,
  wfhReason: `To enter WFH reason by voice command, ${press} 'enter work from home reason <REASON>' e.g. enter reason corona pandemic.`,

  // Comp-off
  selectCompOffDate: 'Select date to apply on which you want to apply Comp-OFF',
  selectCompOffReason: 'Enter CompOff Reason',
};

/** The words of a spoken sentence that can name a screen; the others are dropped. */
export const arrVoiceCommandsKeyWords = [
  ...['team', 'leave plan', 'leaveplan', 'apply', 'leave', 'plan', 'news', 'holiday', 'conference', 'training', 'lms'],
  ...['travel', 'expenses', 'seperation', 'separation', 'helpdesk', 'help desk', 'help', 'desk', 'survey', 'leaves'],
  ...['attendance', 'regularization', 'ar', 'air', 'a', 'r', 'wfh', 'w', 'f', 'h', 'work', 'from', 'home'],
  ...['timesheet', 'tasklane', 'time', 'lane', 'sheet', 'password', 'change', 'home', 'notification', 'daily'],
  ...['recurring', 'task', 'profile', 'home', 'chat', 'message', 'setting', 'recruitment'],
];
