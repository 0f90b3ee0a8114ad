/*
 * Gathers the app's fixed values into one flat object that other modules read from. Each group is
 * first built as a constant of its own, and the groups are then spread together at the end, so a
 * key of one group sits beside the keys of the others. Colours, fonts and the scaled table have to
 * come before the sizes and badges that read them, because all of this runs once, from top to
 * bottom, when the module loads. The service bases are placeholders that have to pass through
 * `processURL` before a request can go out.
 */
import type { TextStyle, ViewStyle } from 'react-native';

import { look } from './look';
import { scale, scalledPixel } from './scaling';
import { settings } from './settings';
import type { Organization } from './types';
import { arrVoiceCommandsKeyWords, CopilotInstructions } from './voice/voiceHints';

export { thumbnailXML } from './thumbnail';

/**
 * Read by index, as in `ScaledPixel[20]`. One table serves both the badges below and, through
 * `sizes`, the rest of the app. It has to stand above them, since they read it while the module
 * loads.
 */
const ScaledPixel = scalledPixel('font');

/**
 * Keys such as `Leave` or `Absent` end up directly on `AppConstants`, so a new colour needs a name
 * that no other group uses. `whiteColor` also draws the ring and the digits of the badges, so
 * changing it changes them too.
 */
const colours = {
  whiteColor: '#fff',
  blackColor: '#000',
  buttonColor: '#4e00ff',
  btnBackgroundColor: '#4e00ff',
  tabBorderColor: '#4e00ff',
  btnInactiveColor: '#aaaaaa',
  /** A submit button that is out of use. */
  disableColor: '#996dfc',
  /** A chosen "Yes" and a chosen recommendation. */
  selectionButton: '#5acf47',
  selectedItemLightBlueColor: '#DDE9FE',
  /** Reject buttons. */
  pinkColor: '#f74d6b',
  redColor: '#ff0000',
  blueColor: '#0074b9',
  headerColor: '#3a3a4b',
  grayColor: '#848498',
  darkGrayColor: '#3c3c3c',
  lightGrayColor: '#a2a2a2',
  borderColor: '#e1e1e1',
  backgroundColor: '#f1f1f1',
  leaveChartBackColor: '#f7f9fb',
  loaderBackground: '#3c00c4',

  // Days of the attendance calendar
  Leave: '#edf107',
  HalfDay: '#07e0e0',
  OptionalHoliday: '#8828ec',
  Holiday: '#0057e7',
  WeekOff: '#ededed',
  Absent: '#b92300',
  /** Present. */
  defaultColor: '#efefef',

  // Days of the timesheet calendar
  tkWeekEnd: '#f5f5f5',
  tkLeave: '#f00',
  tkHoliday: '#ffb204',

  // States of a request
  TNEStatusColor: { Completed: '#4CAF50', Rejected: '#F44336', Other: '#fde724' },
  SurveyStatusColor: { InProgress: '#74CA9D', Closed: '#FC6C93', Other: '#fde724' },
  approvedTrainingsColor: '#5cb75c',
  rejectedTrainingsColor: '#ff5b5b',
  isInWaitingListColor: '#ffc90e',
  pendingApprovalColor: '#3a84e2',
  trainingIconColor: '#0057e7',

  // Chat
  RightBubble: '#4e6591',
  LeftBubble: '#ffffff',
  ChatBackground: '#ebeef3',
};

/**
 * Each weight is a font family of its own, so text is made bold by choosing `boldFont` as its
 * `fontFamily`, as `textBadge` does, and not by a `fontWeight`.
 */
const fonts = {
  regularFont: 'MyriadPro-Regular',
  mediumFont: 'MyriadPro-Semibold',
  boldFont: 'MyriadPro-Bold',
};

/**
 * `scale` is called once for each entry at load, so these sizes are not worked out again when the
 * window changes later. The last three entries are whole tables that need an index, not sizes that
 * a style can take as they are.
 */
const sizes = {
  infolabelSize: scale(10),
  labelSize: scale(12),
  infoSize: scale(14),
  inputSize: scale(16),
  titleSize: scale(18),
  buttonSize: scale(20),
  headerSize: scale(22),
  signText: scale(30),
  BubbleRadius: 0,
  ScaledHeight: scalledPixel('h'),
  ScaledWidth: scalledPixel('w'),
  ScaledPixel,
};

/**
 * Shared by both badges, which spread it first so that their own keys are added to it. The
 * position is absolute, so a badge takes no room beside the icon, and the negative offsets let it
 * hang over the edge. The white ring is a shadow without blur because a border would take its 2
 * pixels from inside the box. A count starts at 20 by 20 with a radius of 10, a circle, and grows
 * into a pill when its digits need more width.
 */
const corner: ViewStyle = {
  position: 'absolute',
  alignItems: 'center',
  backgroundColor: look.badge,
  boxShadow: `0 0 0 2px ${colours.whiteColor}`,
};

/** The red count, or the plain dot, over the upper right corner of an icon. */
const badges = {
  viewBadge: {
    ...corner,
    top: -ScaledPixel[8],
    right: -ScaledPixel[8],
    minWidth: ScaledPixel[20],
    minHeight: ScaledPixel[20],
    borderRadius: ScaledPixel[10],
    paddingHorizontal: ScaledPixel[4],
  } satisfies ViewStyle as ViewStyle,
  viewBadgeDot: {
    ...corner,
    top: -ScaledPixel[4],
    right: -ScaledPixel[4],
    width: ScaledPixel[14],
    height: ScaledPixel[14],
    borderRadius: ScaledPixel[7],
  } satisfies ViewStyle as ViewStyle,
  textBadge: {
    fontSize: ScaledPixel[13],
    lineHeight: ScaledPixel[20],
    color: colours.whiteColor,
    textAlign: 'center',
    fontFamily: fonts.boldFont,
  } satisfies TextStyle as TextStyle,
};

/** Where a service address begins; `processURL` puts the firm's own address in its place. */
export const bases = {
  RootURL: 'application_url_root',
  BaseURL: 'application_url_base',
  NodeURL: 'application_url_node',
  TrainingURL: 'application_url_training',
  ConferenceURL: 'application_url_conference',
  TravelAndExpenseURL: 'application_url_tne',
  TasklaneURL: 'application_url_tasklane',
  SurveyUrl: 'application_url_survey',
  SocketURL: 'application_url_socket',
  RasURL: 'application_url_ras',
};

/**
 * The paths are joined on without a slash, so the settings used as bases have to end in one:
 * without it the host would run straight into "face". `appStoreId` has to come without the leading
 * "id", which the template adds. The Play Store address takes its fallback when the environment
 * variable is empty as well as when it is missing. Everything is put together at load, so
 * `settings` has to be filled by then.
 */
const outsideServices = {
  AzureFaceDetect: `${settings.azureFaceURL}face/v1.0/detect?returnFaceId=true`,
  AzureFaceVerify: `${settings.azureFaceURL}face/v1.0/verify`,
  /** The position and the firm's key follow. */
  GeoLocationURL: `${settings.geocodingURL}maps/api/geocode/json?address=`,
  AppStoreURL: `https://apps.apple.com/app/id${settings.appStoreId}`,
  PlayStoreURL: `market://details?id=${process.env.EXPO_PUBLIC_APP_ID || 'com.quorvane'}`,
  GoToMeetingBaseUrl: `${settings.goToMeetingURL}G2M/rest/`,
  GoToMeetingOAuthUrl: `${settings.goToMeetingOAuthURL}oauth/v2/token`,
  /** With "Tenant_id" where the firm's tenant goes. */
  MSTeamsOAuthUrl: `${settings.msTeamsOAuthURL}oauth2/v2.0/token`,
  MSTeamsBaseUrl: `${settings.msGraphURL}v1.0/me/`,
  MSTeamScopeUrl: `${settings.msGraphURL}.default`,
  ZoomUsBaseUrl: `${settings.zoomURL}v2/`,
  Office365Config: {
    /** Replaced by the firm's own, like "tenant_id" in the issuer. */
    clientId: 'client_id',
    issuer: settings.office365Issuer,
    redirectUrl: 'com.quorvane://LoginComponent/',
    scopes: ['openid', 'email'],
    additionalParameters: { prompt: 'select_account' },
  },
};

/**
 * The lists hold names of fields, not their values, grouped by the answer that the fields belong
 * to. The first one overlaps with `bases` but can't be derived from it: `NickName` and
 * `ApplicationStack` are no addresses, and `SurveyURL` is spelt `SurveyUrl` there.
 */
const encryption = {
  PasswordSecretKey: settings.passwordSecretKey,
  NodeEncryptionKey: settings.nodeEncryptionKey,
  EncKeysValidateCustomer: [
    'NickName',
    'ApplicationStack',
    'RootURL',
    'BaseURL',
    'NodeURL',
    'TrainingURL',
    'ConferenceURL',
    'TravelAndExpenseURL',
    'TasklaneURL',
    'SurveyURL',
    'SocketURL',
    'RasURL',
  ],
  EncKeysEmployerConfig: ['TNEConfiguration', 'UserConfiguration'],
  EncKeysCustomerConfig: [
    'GoogleAPIKey',
    'AzureSubscriptionKey',
    'AzureApplicationClientId',
    'AzureApplicationTenantId',
    'AzureApplicationClientSecret',
    'GoToMeetingBasicToken',
    'ZoomMeetingAccessToken',
  ],
};

/**
 * Inside the brackets `\b` means a backspace, not a word boundary. `regexNumber` takes "12" but
 * neither "1.5", "-1" nor an empty text. The other two carry the `g` flag and are shared objects,
 * so `test` and `exec` would go on from where the last call stopped; `replace` starts afresh.
 * Replacing `regexMessage` with nothing turns "Leave (3)" into "Leave", but a match ends at the
 * first closing parenthesis, so "a (b (c))" leaves "a)".
 */
const patterns = {
  /** Digits and the backspace that some keyboards send. */
  regexNumber: /^[0-9\b]+$/,
  regexHTML: /<[^>]+>/gi,
  /** A blank and what follows it in parentheses. */
  regexMessage: / \([^)]*\)/g,
};

/** A record whose values equal their keys. */
const named = <N extends string>(...names: N[]) => Object.fromEntries(names.map((n) => [n, n])) as { [K in N]: K };

/**
 * Groups whose values differ from their keys are written out, such as `HumanResource`, which is
 * "HR"; the others go through `named`. A changed storage key no longer finds what devices have
 * saved under the old one. `PostRequestType` does more than fill a header: `AppServices` picks the
 * encoding of the body by it, and `TextBody` is sent form encoded just like `URLEncoded`.
 */
const names = {
  EVENT_EMITTER_KEYS: named(
    'VoiceCommandBroadcaster',
    'MessageRecievedBroadcaster',
    'FetchChatCountBroadcaster',
    'NotificationActionBroadcaster',
  ),
  STORAGE_KEYS: named(
    'CustomerSettings',
    'TouchIdEnabled',
    'DontShowVersion',
    'DeviceAuthType',
    'LastLoggedIn',
    'RememberRecuring',
    'RememberDaily',
    'TimerTaskList',
    'DailyTaskTimer',
    'GoToMeetingToken',
    'MSTeamToken',
    'ZoomUsToken',
    'GoToMeetingDetails',
    'MSTeamDetails',
    'GeoAttendance',
    'EmployeeConfig',
  ),
  dbTable: named('workLocations', 'attendanceHistory', 'geoLocationAddress'),
  orientation: named('PORTRAIT', 'LANDSCAPE'),
  RoleType: {
    Employee: 'Employee',
    HumanResource: 'HR',
    Manager: 'Manager',
    Admin: 'Administrator',
    Accounts: 'Accounts Manager',
  },
  VirtualRoomType: { Conference: 'conference', GoToMeeting: 'gotomeeting', MSTeam: 'ms_team', ZoomUs: 'ZoomUs' },
  PostRequestType: {
    OctetStream: 'application/octet-stream',
    URLEncoded: 'application/x-www-form-urlencoded',
    JSONBody: 'application/json',
    TextBody: 'text/plain',
  },
  BooleanStatus: { Enabled: 'ENABLED', Disabled: 'DISABLED' },
  LeaveRequestTypes: {
    LEAVE: 'LeaveRequest',
    AR: 'AttendanceRegularize',
    WFH: 'WorkFromHome',
    Holiday: 'OptionalHolidayRequest',
    PullbackLeave: 'LeaveCancellation',
    PullbackAR: 'ARCancellation',
    PullbackWFH: 'WFHCancellation',
    PullbackHoliday: 'OptionalHolidayCancellation',
  },
} as const;

/**
 * `AppServices` takes all values of `SuccessCodes` as its list of good answers, so a code added
 * here counts as success everywhere it asks. 409 is not among them: `send` still resolves with it,
 * while requests to outside services reject. 401 is what starts the renewal of a credential.
 * `failed` also stands in for statuses without a text of their own, so a 503 without a message
 * shows it.
 */
const answers = {
  SuccessCodes: { success: 200, successNew: 201, successOther: 202, success204: 204 },
  ErrorCodes: { requestAlreadyDone: 409, requestFailed: 400, tokenExpire: 401, notFound: 404, failed: 500 },
  SuccessMessage: {
    success: 'Request processed successfully.',
    successNew: 'Request created successfully.',
  },
  ErrorMessage: {
    requestFailed: 'Request failed. Please try again.',
    tokenExpire: 'Access token expired. Please try again.',
    notFound: 'Data not found. Please try again.',
    failed: 'Something went wrong. Please try again.',
  },
};

/**
 * Stays nested under its own name instead of being spread, so its general keys can't collide with
 * other groups. The update texts begin with a line break because they are meant to follow other
 * text.
 */
const ApplicationMessages = {
  locationPermission: {
    denied: 'Location permission denied.',
    approximate: 'Location permission denied. Please allow your precise location.',
    restricted: 'Location permission restricted.',
    disabled: 'Location service is disabled.',
    notAvailable: 'Location position not available.',
    failed: 'Could not get user location.',
  },
  locationTracking: { denied: 'Tracking permission denied.' },
  fileDownload: {
    failed: 'Could not download the file.',
    cantDetect: 'Failed to detect local file path',
    cantPreview: 'File downloaded but cannot be previewed.',
  },
  sendWishSuccess: 'Your wish sent successfully',
  somethingWentWrong: 'Something went wrong. Please try again after some time.',
  addressNotFound: 'Address not found for this location.',
  deviceOffline: 'Device is offline. Please connect to internet.',
  noAzureConfigFound: 'Azure subscription key not found. Please contact administrator.',
  noConferenceRoomConfig: 'No virtual room configuration found. Please contact administrator.',
  updateApplication: {
    ios: '\nA new version of the application is available. Please update from App Store.',
    android: '\nA new version of the application is available. Please update from Play Store.',
  },
  locationDenied:
    'Location permission is not allowed for "Quorvane". Please go to settings and allow location permission.',
  locationApproximate:
    '"Quorvane" is told only roughly where you are. Please go to settings and allow your precise location.',
  locationPermissionInfo:
    'Turning on location service allows us to remind you for Attendance Check-In/Check-Out as per your assigned work location.',
};

/** Kinds of notifications by the texts that the server sends: all that the app shows, and those of single bells. */
const notificationCategories = {
  ValidNotificationDesc: [
    'Leave Applications',
    'Attendance Regularization Requests',
    'Work From Home Approvals',
    'Optional Holiday Requests',
    'Attendance Notifications',
    'Voucher Applications',
    'Leave Pullback Applications',
    'AR Pullback Applications',
    'WFH Pullback Applications',
    'Optional Holiday Pullback Applications',
    'Resignation Pullback Details',
    'Resignation Details',
    'Travel Request',
    'Expense Request',
    'Itinerary Request',
    'Confidential Survey Request',
    'Approve TimeSheet',
    'Interviews',
    'Hiring Approvals',
    'RRS Pending For approval',
    'Candidate For Shortlisting',
    'RRS Pending For Allocation',
    'Help Desk Requests',
    'Geo Attendance For Review',
    'Comp-Off Request',
    'Update Timesheet',
    'Rejected Timesheet',
  ] as const,
  LeaveNotification: [
    'Leave Applications',
    'Attendance Regularization Requests',
    'Work From Home Approvals',
    'Optional Holiday Requests',
    'Comp-Off Request',
  ],
  RecruitmentNotification: [
    'Approve TimeSheet',
    'Interviews',
    'Hiring Approvals',
    'RRS Pending For approval',
    'Candidate For Shortlisting',
    'RRS Pending For Allocation',
  ],
  SeparationNotification: ['Resignation Pullback Details', 'Resignation Details'],
};

/** A kind of work that waits for people, as the bell and its list know it. */
export type KindOfWork = (typeof notificationCategories.ValidNotificationDesc)[number];

/**
 * The attendance codes begin at 0, so "present" is falsy: compare with `===`, since a plain truth
 * test would take it for a missing value.
 */
const codes = {
  CNST_TRAINING_TYPE_ONLINE: 4001,
  CNST_TRAINING_TYPE_CLSROOM: 4002,
  CNST_TRAINING_TYPE_QUIZ: 4003,
  CNST_PRE_ASSESSMENT_TYPE: 5001,
  CNST_POST_ASSESSMENT_TYPE: 5002,
  CNST_ATTENDACE_PRESENT: 0,
  CNST_ATTENDACE_ON_LEAVE: 1,
  CNST_ATTENDACE_EXCUSED: 2,
  CNST_ATTENDACE_ABSENT: 3,
  CNST_WAIVER_REASON: 9000,
  /** Asks for a comment. */
  CNST_WAIVER_REASON_OTHER: 9003,
  CNST_PENDING_TRAVEL_REQUEST: 'PT',
  CNST_PENDING_EXPENSE_REQUEST: 'PE',
  CNST_PENDING_ITINERARY_REQUEST: 'PI',
  NotificationCountRefreshDuration: 60000,
};

/**
 * When two groups share a key, the later spread wins without an error. The copy is shallow, so
 * nested objects are the same ones that the groups hold. The document extensions are in lower case
 * and without a dot, so a file's ending has to be brought into that form before it is looked up.
 */
const AppConstants = {
  ...colours,
  ...fonts,
  ...sizes,
  ...badges,
  ...bases,
  ...outsideServices,
  ...encryption,
  ...patterns,
  ...names,
  ...answers,
  ...notificationCategories,
  ...codes,
  ApplicationMessages,
  CopilotInstructions,
  arrVoiceCommandsKeyWords,
  arrDocumentExts: ['pdf', 'doc', 'docx', 'xls', 'xlsx'],
  // Takes the firm's real `RootURL`, not the placeholder of the same name above. The slash is
  // added here, so that address must not end in one. Customer 12 and employee 345 give the root
  // followed by "/Images/12/Photos/345.jpg". Nothing checks that such a picture exists.
  userImageURL: (organization: Organization, customerNumber: string | number, employeeId: string | number) =>
    `${organization.RootURL}/Images/${customerNumber}/Photos/${employeeId}.jpg`,
};

/**
 * `AppServices` takes members out of this object while it loads, so an import from here that led
 * back to it could find the object not yet set.
 */
export default AppConstants;
