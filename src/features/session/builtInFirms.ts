/* What the app carries in itself, for two firms whose records cannot be had from their services. */
import { settings } from '@/core/settings';
import type { Organization, TNEConfig, UserConfig } from '@/core/types';
import { origin } from '@/platform/origin';

/** The customer-validation service, the only one whose address comes from no firm. */
export const BaseServiceURL = settings.baseServiceURL;

/** What a build tells of a firm: where its web host lies, and any address that is not where the others have it. */
type Given = Partial<Organization> & Pick<Organization, 'RootURL'>;

function organizationOf(NickName: string, given: Given): Organization {
  const RootURL = given.RootURL.startsWith('/') ? origin + given.RootURL : given.RootURL;
  const NodeURL = given.NodeURL ?? `${RootURL}/node/api/`;
  return {
    NickName,
    ApplicationStack: `${NickName}Application`,
    BaseURL: `${RootURL}/WebAPI/api/`,
    TrainingURL: `${RootURL}/training/api/`,
    TravelAndExpenseURL: `${RootURL}/travel/api/`,
    RasURL: `${RootURL}/ras/api/`,
    ConferenceURL: NodeURL,
    TasklaneURL: NodeURL,
    SurveyURL: NodeURL,
    SocketURL: /^\w+:\/\/[^/]+/.exec(NodeURL)?.[0] ?? '',
    LogoURL: `${RootURL}/Images/${given.CustomerNumber}/Icons/Logo.png`,
    CSSForLogo: JSON.stringify({ width: 100, height: 25 }),
    LatestAndroidVersion: '2.0.9',
    LatestIosVersion: '1.6.8',
    ...given,
    RootURL,
    NodeURL,
  };
}

/** In the order in which a build tells of them. */
const nickNames = ['VLM', 'ORVANTEK'];
const given: Given[] = JSON.parse(settings.builtInFirms || '[]');

export const BaseDomain: readonly Organization[] = given.map((firm, i) => organizationOf(nickNames[i], firm));

const userConfiguration = (AllowedOptions: string[], isChatEnabled: boolean): UserConfig => ({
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

const tneConfiguration: TNEConfig = {
  isAdvanceRequest: { Label: 'Request Type', FieldName: 'isAdvanceRequest', Visible: true },
  isCostCenter: { Label: 'Cost Center', FieldName: 'isCostCenter', Visible: false, showProjectCodes: false },
  showProjectRegion: { Visible: false },
  CostCenterDept: { Label: 'Cost Center', FieldName: 'CostCenterDept', Visible: false },
  ConvertedAmount: {
    Label: 'Amount Requested',
    FieldName: 'ConvertedAmount',
    Visible: true,
    ShowConversionTool: false,
    ConversionToolURL: '',
    ConvertCurrency: true,
    DisableInputField: false,
    DefaultINRCurrency: false,
    currencyINRID: '',
    currencyINRText: '',
  },
  ExpenseFromDate: { Visible: true, Validations: { Required: true } },
  ExpenseTillDate: { Visible: true, Validations: { Required: true } },
  ExpenseTypeId: { DefaultValue: '701' },
  ApproverComments: { Validations: { Required: true, MaxLength: 500 } },
  ShowAcknowledgeBtn: { Label: 'Acknowledge Expense Request', Visible: true },
  ShowAmountPaidBtn: { Label: 'Amount Paid', Visible: true },
  ShowApproveReject: { ApprovalOverride: true },
  EmployeeID: { isVisible: true },
  DisplayPaymentDetails: { Visible: false },
  ExpenseTypeIcon: { isDefaultIcon: false },
  ExpenseStatusIndicator: { isVisible: false },
  ExpenseAttachment: { ExtensionsAllowed: ['doc', 'docx', 'pdf', 'xlsx', 'xls'] },
  AmountSpentOn: { isValidation: false, Visible: true },
  ApproveRejectExpense: { isValidation: false },
  Currency: { isValidation: true },
  PaidAmount: { isValidation: false },
  PaymentMode: { isValidation: true },
  PaymentReference: { isValidation: true },
  ApprovedAmount: {
    isEditable: false,
    isShowReqCurrency: false,
    Validations: { Required: true, isApproved: false },
  },
  CheckExpenseLimit: { Enabled: false },
  ProjectNameId: {
    Label: 'Project Name',
    FieldName: 'ProjectNameId',
    isEditable: false,
    Visible: true,
    Validations: { Required: true },
  },
  ProjectNumber: {
    Label: 'Project Number',
    FieldName: 'ProjectNumber',
    isEditable: false,
    Visible: true,
    Validations: { Required: true },
  },
  CostCenter: {
    Label: 'Cost Center',
    FieldName: 'CostCenter',
    isEditable: false,
    Visible: false,
    DefaultValue: '',
    Validations: { Required: true },
  },
  AdvanceRequired: { Visible: true },
  ExpenseType: { Others: false },
  AmountMode: { Label: 'Spent Mode' },
  AmountSpent: { Label: 'Amount Spent', Label1: 'Amount Spent', DisableInputField: false },
  MultipleWorkFlow: {
    isMultipleWorkFlow: false,
    defaultExpenseType: 'ExpenseRequest',
    uniqueTravelTypes: [],
    uniqueExpenseIds: [],
  },
  MultipleWorkFlowExp: { isMultipleWorkFlow: false },
  Visa: { Validations: { Required: true } },
  passport: { Validations: { Required: true } },
  AmountSpentOnDateAdvance: { Visible: false },
  Purpose: { Label: 'Purpose', isMandatory: false },
  InsuranceType: { isVisible: false },
  conveyanceFilter: { isFilter: false, uniqueTypes: [] },
  foodFilter: { isFilterRequired: false, uniqueTypes: [] },
  expenseTypeFilter: { isFilter: false, uniqueIDs: [] },
  CancelExpenseReqBtn: { Label: 'Cancel Expense Request', Visible: true },
  Department: { BU: '' },
};

export const DefaultTNEConfiguration: Readonly<Record<string, TNEConfig>> = {
  VLM: tneConfiguration,
  ORVANTEK: tneConfiguration,
};

/** All records of the firm with exactly this customer number, if it is one of the two. */
export function builtInRecords(customerNumber: string | null) {
  const organization = BaseDomain.find((firm) => String(firm.CustomerNumber) === customerNumber);
  return (
    organization && {
      organization,
      tneConfig: DefaultTNEConfiguration[organization.NickName],
      userConfig: DefaultUserConfiguration[organization.NickName],
    }
  );
}
