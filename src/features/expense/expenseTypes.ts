import type { ImageSourcePropType } from 'react-native';

import type { IconName } from '@/images/icons';

import type { TypeValues } from './types';

type Key = keyof TypeValues;

interface TypeField {
  label: string;
  /** Said while nothing is chosen, where that is not "Select" and the label. */
  placeholder?: string;
  /** In the details of a claim, where it is called otherwise; null where it is not shown. */
  detail?: string | null;
  /** Where the words are: what was typed, or what was chosen. */
  text: Key;
  /** Where the id of what is chosen is; what is typed has none. */
  id?: Key;
  /** What is said when nothing is entered; left out for what fills itself. */
  missing?: string;
}

interface ExpenseType {
  icon: IconName;
  /** Stands in place of the icon where the firm wants pictures. */
  picture: ImageSourcePropType;
  /** The id of what the firm stores for the type. */
  storedId?: string;
  /** What is asked of it, in the order in which it is shown, checked and sent. */
  fields: readonly TypeField[];
}

/** What differs between the kinds of expenses: `expenseTypes[item.ExpenseTypeId]`. A firm may have others besides. */
export const expenseTypes: Partial<Record<number | string, ExpenseType>> = {
  701: {
    icon: 'plane',
    picture: require('@/images/expense/travel.png'),
    storedId: 'ExpenseTravelId',
    fields: [
      { label: 'Travel Mode', id: 'TravelModeId', text: 'TravelModeText', missing: 'Please select travel mode' },
      { label: 'Travel Class', id: 'TravelClassId', text: 'TravelClassText', missing: 'Please select travel class' },
      { label: 'From - To', detail: 'From-To', text: 'FromTo', missing: 'Please enter location' },
    ],
  },
  702: {
    icon: 'home',
    picture: require('@/images/expense/stay.png'),
    storedId: 'ExpenseLodgingId',
    fields: [
      {
        label: 'City Category',
        placeholder: 'Select Stay Category',
        id: 'CityCategoryId',
        text: 'CityCategoryText',
        missing: 'Please select city category',
      },
      { label: 'City', text: 'City', missing: 'Please enter city' },
      {
        label: 'Accomodation Type',
        detail: 'Type',
        id: 'StayTypeId',
        text: 'StayTypeText',
        missing: 'Please select accomodation type',
      },
    ],
  },
  703: {
    icon: 'taxi',
    picture: require('@/images/expense/Conveyancetest.png'),
    storedId: 'ExpenseConveyanceId',
    fields: [
      {
        label: 'Conveyance Mode',
        detail: 'Mode',
        id: 'ConveyanceModeId',
        text: 'ConveyanceModeText',
        missing: 'Please select conveyance mode',
      },
      { label: 'Distance', text: 'Distance', missing: 'Please enter distance' },
    ],
  },
  704: {
    icon: 'coffee',
    picture: require('@/images/expense/food.png'),
    storedId: 'ExpenseFNBId',
    fields: [
      {
        label: 'Food Type',
        detail: 'Type',
        id: 'FoodTypeId',
        text: 'FoodTypeText',
        missing: 'Please select food type',
      },
    ],
  },
  705: {
    icon: 'ambulance',
    picture: require('@/images/expense/medical.png'),
    storedId: 'ExpenseMedicalId',
    fields: [
      {
        label: 'Insurance Type',
        detail: null,
        id: 'InsuranceTypeId',
        text: 'InsuranceTypeText',
        missing: 'Please select insurance type',
      },
      { label: 'Facility', text: 'Facility', missing: 'Please enter facility' },
      { label: 'Purpose', text: 'Purpose', missing: 'Please enter purpose' },
    ],
  },
  706: {
    icon: 'opera',
    picture: require('@/images/expense/others.png'),
    storedId: 'ExpenseOtherId',
    fields: [{ label: 'Other Expense', text: 'OtherExpenseText', missing: 'Please enter other expense' }],
  },
  707: {
    icon: 'opera',
    picture: require('@/images/expense/project.png'),
    storedId: 'ExpenseProjectId',
    fields: [
      { label: 'Project Name', id: 'ProjectNameId', text: 'ProjectNameIdText', missing: 'Please select project name' },
      { label: 'Project Number', text: 'ProjectNumber' },
    ],
  },
  708: { icon: 'opera', picture: require('@/images/expense/partSales.png'), fields: [] },
  709: { icon: 'car', picture: require('@/images/expense/autoExpense.png'), fields: [] },
  710: { icon: 'phone', picture: require('@/images/expense/telephoneInternet.png'), fields: [] },
  711: { icon: 'opera', picture: require('@/images/expense/perDimAllowence.png'), fields: [] },
  712: { icon: 'opera', picture: require('@/images/expense/suppliesOffice.png'), fields: [] },
};

/** What an item says by its type, as rows for `DetailColumns`. The rows of a project are the firm's to name. */
export const typeDetails = (item: TypeValues & { ExpenseTypeId: number }) =>
  (expenseTypes[item.ExpenseTypeId]?.fields ?? [])
    .filter(({ detail }) => detail !== null)
    .map(({ label, detail, text }) => [detail ?? label, item[text] || '--'] as const);
