/* How the firms that the app knows by itself have their screens. The practice firms start from the same. */
import { tneConfiguration } from '@/core/tne/usualTNEConfig';
import type { TNEConfig, UserConfig } from '@/core/types';

/** What the home screen offers, by name; everything else as firms usually have it. */
export const userConfiguration = (AllowedOptions: string[], isChatEnabled: boolean): UserConfig => ({
  HomeScreen: {
    AllowedOptions,
    HeaderVisible: true,
    PunchInAllowed: true,
    PunchOutAllowed: true,
    ManualPunchInEnabled: true,
  },
  ProfileScreen: {
    AllowedOptions: [
      'Employee Summary',
      'Personal Details',
      'Employment Details',
      'Contact Details',
      'Passport & Visa Details',
      'Bank Details',
    ],
    EmploymentDetails: {
      TotalExperience: true,
      CompanyExperience: true,
      AttendanceCalendar: true,
      NoticePeriod: true,
      UAN: true,
      PF: true,
    },
  },
  RecruitmentScreen: {
    AllowedOptions: ['RRS Dashboard', 'Interview Dashboard', 'Candidate Referral', 'Candidate Dashboard'],
  },
  ChatScreen: { isEnabled: isChatEnabled },
  VoieButton: { isEnabled: true },
});

/**
 * The keys are the NickName values by which builtInRecords looks a firm up. A name without an
 * entry gets the one of VLM, so that key must remain. ORVANTEK differs from VLM by the missing
 * Conference, Travel, Survey and Tasklane and by the chat being off; its other screens are the
 * same.
 */
export const DefaultUserConfiguration: Readonly<Record<string, UserConfig>> = {
  VLM: userConfiguration(
    [
      'Team',
      'Leaves',
      'News',
      'Holiday',
      'Attendance',
      'Conference',
      'Training',
      'Travel',
      'Expenses',
      'Separation',
      'Helpdesk',
      'Survey',
      'Tasklane',
      'Recruitment',
    ],
    true,
  ),
  ORVANTEK: userConfiguration(
    [
      'Team',
      'Leaves',
      'News',
      'Holiday',
      'Attendance',
      'Training',
      'Expenses',
      'Separation',
      'Helpdesk',
      'Recruitment',
    ],
    false,
  ),
};

/**
 * Both names lead to the same object, not to copies, so a change made through one would show in
 * the other. A firm that needs its own settings needs its own object here; launch.test.ts expects
 * the two to be identical.
 */
export const DefaultTNEConfiguration: Readonly<Record<string, TNEConfig>> = {
  VLM: tneConfiguration,
  ORVANTEK: tneConfiguration,
};
