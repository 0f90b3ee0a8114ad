import { store, type StoreState } from './store';
import type { TNEConfig } from './types';

type Id = string | number;

/** A kind of request that other people decide on than usual. */
interface Workflow {
  id: Id;
  /** The `ModulePageName` of its notices. */
  module: string;
}

/** How firms usually have their travel and expense screens. */
export const tneConfiguration = {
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
    uniqueTravelTypes: [] as Workflow[],
    uniqueExpenseIds: [] as unknown[],
  },
  MultipleWorkFlowExp: { isMultipleWorkFlow: false },
  Visa: { Validations: { Required: true } },
  passport: { Validations: { Required: true } },
  AmountSpentOnDateAdvance: { Visible: false },
  Purpose: { Label: 'Purpose', isMandatory: false },
  InsuranceType: { isVisible: false },
  conveyanceFilter: { isFilter: false, uniqueTypes: [] as { id: Id }[] },
  foodFilter: { isFilterRequired: false, uniqueTypes: [] as { id: Id }[] },
  expenseTypeFilter: { isFilter: false, uniqueIDs: [] as Id[] },
  CancelExpenseReqBtn: { Label: 'Cancel Expense Request', Visible: true },
  Department: { BU: '' },
};

/** What some firms have besides. */
const usual = {
  ...tneConfiguration,
  SplitWith: { Visible: false },
  MultipleWorkFlow: { ...tneConfiguration.MultipleWorkFlow, uniqueExpenseTypes: [] as Workflow[] },
};

const isGroup = (value: unknown): value is TNEConfig => !!value && typeof value === 'object' && !Array.isArray(value);

/** What the firm says; where it says nothing, or something of another kind, it is as usual. */
const completed = <Config extends TNEConfig>(usually: Config, given: unknown): Config => {
  const own = isGroup(given) ? given : {};
  const entries = Object.entries(usually).map(([key, value]) => {
    if (isGroup(value)) return [key, completed(value, own[key])];
    return [key, Array.isArray(value) === Array.isArray(own[key]) ? (own[key] ?? value) : value];
  });
  return Object.fromEntries(entries);
};

const known = new WeakMap<TNEConfig, typeof usual>();

/**
 * How the firm has its travel and expense screens, complete: `useStore(getTNEConfig).isCostCenter.Label`, or
 * `getTNEConfig()` outside of components.
 */
export function getTNEConfig({ tneConfig }: Pick<StoreState, 'tneConfig'> = store.getState()) {
  const given = tneConfig ?? {};
  const config = known.get(given) ?? completed(usual, given);
  known.set(given, config);
  return config;
}
