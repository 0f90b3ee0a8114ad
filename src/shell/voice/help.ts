/*
 * Holds the help on voice commands as fixed texts and picks the sections that suit the user. The
 * general one is there for everybody and comes first; those for timesheets and leaves need both
 * the option and the menu of their module. That is asked anew on each call. InformationScreen
 * splits each line after its mark, so a line has to begin with one digit and a dot, or with a
 * bullet.
 */
import { allows, hasMenu } from '@/core/access';

interface HelpSection {
  /**
   * Title and key of the section on the screen, so it has to differ from the others.
   */
  header: string;
  /** Numbered, or with a bullet. */
  lines: string[];
}

const navigation: HelpSection = {
  header: 'Voice Commands to Navigate through the app.',
  lines: [
    '1. You can navigate to any screens using voice commands: ',
    '2. To navigate to a screen give command "open SCREEN_NAME" or "go to SCREEN_NAME" where SCREEN_NAME can be like "News" or "Team" etc.',
    '3. To navigate back to the previous screen give command "go back"',
  ],
};

/**
 * Sentences that begin with "enter" or "select" never open a screen: understand gives nothing for
 * them, whatever words follow.
 */
const timesheets: HelpSection = {
  header: 'Voice Commands for Timesheets Module.',
  lines: [
    '1. For the fields which needs to be selected from a drop down the command will be:',
    '• Select (filed_name), element from the dropdown which need to be selected. e.g. Select project Quorvane',
    '2. For the fields where we need to type the command will be:',
    '• Enter (filed_name), (text that needs to be typed). e.g. Enter description, this is a test.',
    '3. To select the start date and end date the command should include the dates as "from (Date) to (Date)"',
    '4. To check the Remember me checkbox command will be: ',
    '• Remember my selection.',
  ],
};

/**
 * The words "as" and "because" in these examples matter: understand first looks for a command in
 * what stands before them, so that the words of a reason do not lead elsewhere.
 */
const leaves: HelpSection = {
  header: 'Voice Commands for Leaves Module.',
  lines: [
    '1.Types of leave categories supported:',
    '• Leave',
    '• AR',
    '• WFH',
    '2. Types of leaves supported:',
    '• Compensatory Leave',
    '• Compensatory Off',
    '• Earned Leave',
    '• Leave Without Pay',
    '• Paid leave',
    '3. User is redirected to add leaves page when command contains: ',
    '• Apply',
    '• Leave or leaves.',
    '• Any of the leave types',
    '4. Commands supported to apply for a leave for above types:',
    '• Apply leave from (Date) to (Date) as (Reason). If no leave type is given then leave type won’t be selected.',
    '• Apply (leave_type) from (Date) to (Date) as (Reason).',
    '• Apply (leave_type) for (Number) days as (Reason).',
    '• Apply (leave_type) as/because of  (Reason) for (Number) days.',
    '5. Above commands can also be used for AR and WFH.',
    '6. Mandatory terms to open leaves page are apply and leave. The user has to say at least “Apply Leave”. All other terms are optional.',
    '7. If user wants to apply for half day for particular day then he needs to select those days manually.',
  ],
};

/** What the user can say: the modules that this user has. */
export const helpSections = () => [
  navigation,
  ...(allows('Tasklane') && hasMenu('Tasklane') ? [timesheets] : []),
  ...(allows('Leaves') && hasMenu('Leave &amp; Attendance') ? [leaves] : []),
];
