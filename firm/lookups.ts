import { day, refuse, stamp, travel } from './kit';
import { people, type Person } from './people';
import { may } from './rights';
import { reportees, type Firm } from './state';

/**
 * What can be chosen in requests for journeys and in claims: for each list the id of its root, and what stands below it.
 */
const lists: Record<string, [root: number, items: string]> = {
  PaymentMode: [100, '101 Bank Transfer, 102 Cash, 103 Company Card'],
  Currency: [110, '111 EUR, 112 GBP, 113 USD, 114 INR, 115 Crowns'],
  TravelMode: [200, '201 Flight, 202 Train, 203 Bus, 204 Taxi'],
  TravelPurpose: [
    300,
    '301 Supplier Audit, 302 Trade Fair, 303 Customer Visit, 304 Training, ' +
      '305 Introduction of the New Warehouse System',
  ],
  CityCategory: [400, '401 Capital, 402 Large City, 403 Other Place'],
  AccommodationType: [410, '411 Hotel, 412 Guest House, 413 Apartment'],
  VisaType: [420, '421 Business, 422 Work Permit, 423 Tourist'],
  Relation: [430, '431 Spouse, 432 Child, 433 Colleague'],
  ExpenseType: [
    700,
    '701 Travel, 702 Lodging, 703 Conveyance, 704 Food, 705 Medical, 706 Other, 707 Project, 708 Parts Sales, 709 Car, ' +
      '710 Telephone and Internet, 711 Daily Allowance, 712 Office Supplies',
  ],
  InsuranceType: [705, '741 Outpatient Care, 742 Glasses, 743 Dental Care'],
  ConveyanceMode: [750, '751 Taxi, 752 Own Car, 753 Local Transport'],
  FoodType: [800, '801 Breakfast, 802 Lunch, 803 Dinner'],
  ProjectName: [900, '901 Harbour Warehouse, 902 Supplier Portal, 903 Packaging Without Plastics'],
};

const classes: Record<number, string> = {
  201: '211 Economy, 212 Premium Economy, 213 Business',
  202: '221 Second Class, 222 First Class, 223 Sleeping Car',
  203: '231 Standard',
  204: '241 Standard, 242 Large Car',
};

const projectNumbers: Record<number, string> = { 901: 'P-1180', 902: 'P-1204', 903: 'P-1217' };

const rows = (firm: Firm, items: string, LookupParentId: number, SubParentId = 0) =>
  items.split(', ').map((item) => {
    const LookupId = parseInt(item);
    return {
      LookupId,
      LookupText: item.slice(String(LookupId).length + 1),
      LookupParentId,
      SubParentId,
      LookupParentText: null,
      EmployerId: firm.id,
      AdditionalInfo: projectNumbers[LookupId] ?? '',
    };
  });

const modes = Object.entries(classes).map(([mode, items]) => [Number(mode), items] as const);

travel.get('Travel/GetLookupItemsByType', ({ firm, query }) => {
  const [root, items] = lists[query.lookupType] ?? refuse(400, 'There is no such list.');
  // Visa types have no root: whoever shows them shows every row.
  return [
    ...(query.lookupType === 'VisaType' ? [] : rows(firm, `${root} ${query.lookupType}`, 0)),
    ...rows(firm, items, root),
    ...(query.lookupType === 'TravelMode' ? modes.flatMap(([mode, below]) => rows(firm, below, mode)) : []),
  ];
});

const allItems = (firm: Firm) => [
  ...Object.values(lists).flatMap(([root, items]) => rows(firm, items, root)),
  ...modes.flatMap(([mode, below]) => rows(firm, below, lists.TravelMode[0], mode)),
];
travel.get('Travel/GetLookupItems', ({ firm }) => allItems(firm));

/** The words for what was chosen from one of the lists; empty when nothing was. */
export const textOf = (firm: Firm, id: number | string | null | undefined) =>
  allItems(firm).find(({ LookupId }) => String(LookupId) === String(id))?.LookupText ?? '';

export const countries = [
  { CountryId: 45, CountryName: 'Denmark', CountryCode: 'DK' },
  { CountryId: 49, CountryName: 'Germany', CountryCode: 'DE' },
  { CountryId: 91, CountryName: 'India', CountryCode: 'IN' },
  { CountryId: 81, CountryName: 'Japan', CountryCode: 'JP' },
  { CountryId: 48, CountryName: 'Poland', CountryCode: 'PL' },
  { CountryId: 351, CountryName: 'Portugal', CountryCode: 'PT' },
  { CountryId: 44, CountryName: 'United Kingdom', CountryCode: 'GB' },
];
travel.get('Travel/GetAllCountries', () => countries);

const grades = {
  Employee: 2,
  HR: 3,
  Manager: 4,
  'Accounts Manager': 3,
  RecruitmentAdmin: 3,
  Recruiter: 2,
  Administrator: 5,
  'Managing Director': 5,
};

/** What grades may spend on an item at most. */
export const limits = Object.values(grades).flatMap((LevelID) => [
  { LevelID, ExpenseTypeID: 701, SubExpenseTypeID: 202, MaxLimit: 150 * LevelID },
  { LevelID, ExpenseTypeID: 704, SubExpenseTypeID: 802, MaxLimit: 15 * LevelID },
  { LevelID, ExpenseTypeID: 704, SubExpenseTypeID: 803, MaxLimit: 25 * LevelID },
  { LevelID, ExpenseTypeID: 705, SubExpenseTypeID: 742, MaxLimit: 200 * LevelID },
]);
travel.get('Travel/GetExpenseLevelLookupItems', () => limits);

const women = [
  'noor',
  'priya',
  'maximiliane',
  'ilse',
  'sunniva',
  'rosalind',
  'bettina',
  'carys',
  'runa',
  'saskia',
] as const;

/** How long passports still hold, where it matters: Noor's ends soon, Kwame's has ended, Ilse has none. */
const passports: Record<string, string | null> = {
  [people.noor.userName]: stamp(day().add(5, 'month')),
  [people.kwame.userName]: stamp(day().subtract(2, 'month')),
  [people.ilse.userName]: null,
};

/** An employee as the forms for journeys and claims know them. */
export function employeeRow(firm: Firm, person: Person) {
  const GradeId = grades[person.role];
  const { [person.userName]: PassportExpiryDate = stamp(day().add(4, 'year')) } = passports;
  return {
    EmployeeId: person.id,
    FullName: person.name,
    EmploymentNumber: person.number,
    Designation: person.designation,
    GradeName: `C${GradeId}`,
    GradeId,
    BUName: person.unit,
    EmployerId: firm.id,
    CountryId: 45,
    BirthDate: `${1960 + (person.id % 40)}-0${1 + (person.id % 9)}-1${person.id % 10}T00:00:00`,
    Gender: women.some((name) => people[name].userName === person.userName) ? 'Female' : 'Male',
    PassportNumber: PassportExpiryDate && `K${String(person.id * 7919).padStart(8, '3')}`,
    PassportExpiryDate,
    VisaTypeId: 421,
    VisaType: 'Business',
    VisaExpiryDate: stamp(day().add(2, 'year')),
  };
}

/** Those for whom this person may ask for something. */
export function searched(firm: Firm, me: Person, searchType: string) {
  if (searchType === 'E') return [me];
  const colleagues = searchType === 'A' && may(me, 'TE034') ? firm.people : reportees(firm, me);
  return colleagues.filter(({ id }) => id !== me.id);
}

travel.get('Employee/GetEmployeeDetails', ({ firm, me, query }) =>
  searched(firm, me, query.SearchType).map((person) => employeeRow(firm, person)),
);

/** Whose requests one may see. Marenholt has a second house. */
travel.get('Employee/GetGlobalAccessEmployerList', ({ firm }) => [
  { EmployerID: firm.id, EmployerName: firm.name },
  ...(firm.customerNumber === '2480' ? [{ EmployerID: 32, EmployerName: 'Marenholt Logistics' }] : []),
]);

export const costCenters = [
  { CostCenterId: 0, CostCenterName: '', ParentUnitName: '' },
  { CostCenterId: 61, CostCenterName: 'Brightwater Foods', ParentUnitName: 'Sales' },
  { CostCenterId: 62, CostCenterName: 'Kestrel Instruments', ParentUnitName: 'Sales' },
  { CostCenterId: 63, CostCenterName: 'Purchasing', ParentUnitName: 'Operations' },
  { CostCenterId: 64, CostCenterName: 'Warehouse', ParentUnitName: 'Operations' },
];
travel.get('Employee/ViewCostCenterDetails', () => costCenters);

const project = (LookupId: number, LookupText: string, ProjectCode: string | null, WorkLocationID: number) => ({
  LookupId,
  LookupText,
  LookupParentId: ProjectCode === null ? 0 : 2000,
  ProjectCode,
  CostCenterName: 'Operations',
  ParentUnitName: 'Marenholt',
  WorkLocationID,
});
travel.get('Employee/GetProjectNamesandCodes', () => [
  project(2000, 'Projects', null, 0),
  project(2001, 'Harbour Warehouse', 'HW-1180', 1),
  project(2002, 'Supplier Portal', 'SP-1204', 2),
  project(2003, 'Not numbered yet', '', 2),
]);

travel.get('Employee/GetWorkLocation', () => [
  { LocationId: 1, LocationName: 'Aarhaven' },
  { LocationId: 2, LocationName: 'Porto' },
]);
