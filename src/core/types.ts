/** Services give ids as numbers or as texts; `sameId` compares them. */
export type Id = number | string;

/** What every service call settles with: it resolves with "SUCCESS" and rejects with "FAILURE". */
export interface ServiceResult<T = any> {
  responseStatus?: number;
  type: 'SUCCESS' | 'FAILURE';
  payload: T;
}

/** The sign-in answer as the firm sends it; further fields are kept as they come. */
export interface LoginResponse {
  access_token: string;
  token_type: string;
  EmployeeID: Id;
  /** The employer's id; other records spell it differently. */
  Employerid: Id;
  UserID: string;
  RoleId: Id;
  RoleName: string;
  Name: string;
  Designation?: string;
  Reportees?: number;
  EmploymentNumber?: string;
  IsAutoPresent?: boolean | string;
  LatestMobileAppVersion?: string;
  IsGlobalAccess?: string;
  [field: string]: any;
}

export interface UserInfo extends LoginResponse {
  UserName: string;
  DeviceId: string;
  DeviceInfo: string;
  CustomerNumber?: string | null;
  /** The typed password, encrypted. */
  UserPassword: string;
  Office365Token: string | null;
  /** For the main web service. */
  Authorization: string;
  /** For the node service and most newer ones. */
  NodeAuthorization: string;
  /** Cookie text for travel, expense, training, timesheet and document calls. */
  SecureAuthorization: string;
}

export interface Organization {
  NickName: string;
  CustomerNumber?: string;
  ApplicationStack: string;
  RootURL: string;
  BaseURL: string;
  NodeURL: string;
  TrainingURL: string;
  ConferenceURL: string;
  TravelAndExpenseURL: string;
  TasklaneURL: string;
  SurveyURL: string;
  SocketURL: string;
  RasURL: string;
  LogoURL: string;
  CSSForLogo: string;
  LatestAndroidVersion: string;
  LatestIosVersion: string;
  ShouldForceUpdate?: boolean;
}

/** What the firm lets the app show; a key that is missing counts as off. */
export interface UserConfig {
  HomeScreen?: {
    AllowedOptions?: string[];
    HeaderVisible?: boolean;
    PunchInAllowed?: boolean;
    PunchOutAllowed?: boolean;
    ManualPunchInEnabled?: boolean;
    RequestGeoAttendance?: boolean;
    IsGeoFenceAddressEnabled?: boolean;
  };
  ProfileScreen?: { AllowedOptions?: string[]; EmploymentDetails?: Record<string, boolean> };
  RecruitmentScreen?: { AllowedOptions?: string[] };
  ChatScreen?: { isEnabled?: boolean };
  VoieButton?: { isEnabled?: boolean };
  Common?: { MaxImportDocumentSize?: number };
  [section: string]: any;
}

/** Switches for the fields and actions of the travel and expense screens, by name. */
export type TNEConfig = Record<string, any>;

/** The firm's keys and sign-in modes. Holds secrets: stored protected, never logged. */
export interface CustomerSettings {
  GoogleAPIKey: string;
  AzureSubscriptionKey: string;
  AzureApplicationClientId: string;
  AzureApplicationTenantId: string;
  AzureApplicationClientSecret: string;
  GoToMeetingBasicToken: string;
  ZoomMeetingAccessToken: string;
  IsEmailLoginEnabled: boolean;
  IsOffice365LoginEnabled: boolean;
  TrainingCertificateDocument?: string;
}

export interface EmployeeConfig {
  IsGoogleKeyEnabled: boolean;
  IsAutoCheckInOutEnabled: boolean;
}

export interface MenuOption {
  /** As the server sends it, entities included ("Leave &amp; Attendance"). */
  MenuName: string;
}

export interface ClaimEntry {
  CID: string;
}

export interface LookupItem {
  LookupId: number;
  LookupText: string;
  LookupParentId?: number;
  SubParentId?: number;
  [field: string]: any;
}

export interface TrainingFilterCriteria {
  TrainingType: string;
  Quarter: string;
  /** Missing for the present one, whichever that is; empty when none is wanted. */
  Year?: string;
  BusinessUnit?: string;
}

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** Who asks, as most lists of requests tell it. */
export interface Applicant {
  EmployeeId: number | string;
  EmployeeName: string;
  EmploymentNumber: string;
}
