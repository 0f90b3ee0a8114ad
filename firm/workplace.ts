import dayjs from 'dayjs';

import type { DirectoryEntry, EmployeeProfile, HRDocument, PassportDetails } from '@/features/workplace/types';

import { punches } from './attendance';
import { colleagues } from './colleagues';
import { download, pdf } from './documents';
import { day, main, node, refuse, stamp } from './kit';
import { employeeRow } from './lookups';
import { people, type Person } from './people';
import { isAbove, managerOf, type Firm } from './state';

// Profiles

/** Whose profile is asked for, if this person may read it. */
function readable(firm: Firm, me: Person, id: string) {
  const person = firm.people.find((one) => String(one.id) === id);
  const mayRead = (one: Person) =>
    one.id === me.id || ['HR', 'Administrator'].includes(me.role) || isAbove(firm, me, one);
  return person && mayRead(person) ? person : refuse(403, 'You are not allowed to see this profile.');
}

/** Some banks have a code of their own, some tell it with their name, some have none. */
const banks = [
  { BankName: 'Quay Bank-Aarhaven-QUAY0104', BranchCode: null },
  { BankName: 'Lighthouse Savings-Harbour Branch', BranchCode: 'LHSV0021' },
  { BankName: 'Merchants and Mariners', BranchCode: '' },
  { BankName: 'Quay Bank-Lantern Yard-QUAY0117', BranchCode: 'QUAY0999' },
];

const years = (months: number) => `${Math.floor(months / 12)} Years ${months % 12} Months`;

/** What differs from the rest, who are alike. */
const facts: Record<string, EmployeeProfile> = {
  [people.noor.userName]: {
    ...banks[0],
    MaritalStatusText: 'Married',
    WeddingDate: '2020-06-06T00:00:00',
    PostalAddress: '27 Ropewalk Lane, Aarhaven 4104',
    PermanentAddress: '3 Upper Lighthouse Terrace, St Brannock on Sea 2290',
  },
  [people.ilse.userName]: { ...banks[2], VisaType: null, VisaCountry: null, VisaExpiryDate: null },
};

/** The record of somebody's life at the firm. */
export function profileOf(firm: Firm, person: Person): EmployeeProfile {
  const [FName, ...rest] = person.name.split(' ');
  const number = String(person.id).padStart(4, '0');
  const joined = dayjs('2024-03-04').subtract(person.id % 96, 'month');
  const months = day().diff(joined, 'month');
  const { BirthDate, GradeName, VisaType, VisaExpiryDate } = employeeRow(firm, person);
  const managerName = managerOf(firm, person)?.name ?? null;
  return {
    EmploymentNumber: [person.number],
    FName,
    LName: rest.join(' '),
    Designation: person.designation,
    BusinessUnit: person.unit,
    DOB: BirthDate,
    MaritalStatusText: 'Single',
    WeddingDate: null,
    AadharNumber: `4821 7730 ${number}`,
    TaxID: `MHQPA${number}K`,
    BloodGroup: ['A+', 'B+', 'O-', 'AB+'][person.id % 4],
    PostalAddress: `${(person.id % 60) + 1} Kestrel Quay, Aarhaven 4101`,
    PermanentAddress: `${(person.id % 60) + 1} Kestrel Quay, Aarhaven 4101`,
    DOJ: stamp(joined),
    TotalExperience: years(months + 30),
    VLMExperience: years(months),
    FunctionalManagerName: managerName,
    ReportsToName: managerName,
    EmpLocation: baseOf(firm),
    EmpWorkLocation: 'Aarhaven',
    GradeBand: GradeName,
    Calendar: 'Monday to Friday',
    NoticePeriod: person.role === 'Employee' ? 30 : 90,
    UANNumber: `10074415${number}`,
    PFNumber: `AH/MAR/${number}`,
    EmailID: mailOf(person),
    PersonalEmailId: `${FName.toLowerCase()}@post.example`,
    WorkLocationNumber: mobileOf(person),
    CellNumber: `+44 7700 901${number.slice(-3)}`,
    ExtensionNumber: extensionOf(person),
    VisaType,
    VisaCountry: 'India',
    VisaExpiryDate,
    ...banks[person.id % banks.length],
    AccountNumber: `00410277${number}`,
    AccountTypeName: 'Salary Account',
    EmployerID: firm.id,
    ...facts[person.userName],
  };
}

const baseOf = (firm: Firm) => `${firm.name} House, Aarhaven`;
export const mailOf = ({ userName }: Person) => (userName.includes('@') ? userName : `${userName}@firm.example`);
const mobileOf = ({ id }: Person) => `+44 7700 900${String(id).padStart(3, '0').slice(-3)}`;
const extensionOf = ({ id }: Person) => String(3000 + id);

node.get('myProfile/GetEmployeeDetails', ({ firm, me, query }) => [
  profileOf(firm, readable(firm, me, query.employeeId)),
]);

node.get('myProfile/GetEmployeePassportDetails', ({ firm, me, query }): PassportDetails[] => {
  const { PassportNumber, PassportExpiryDate } = employeeRow(firm, readable(firm, me, query.employeeId));
  if (!PassportNumber) return [];
  return [{ PassportNo: PassportNumber, ExpiryDate: PassportExpiryDate }];
});

// Papers

const categories = ['Pay and Taxes', 'Special Payments', 'Letters and Contracts', 'Certificates'].map(
  (Category, i) => ({ ID: i + 1, Category }),
);
node.get('myProfile/GetAttachmentCategories', () => categories);

interface Paper extends HRDocument {
  category: number;
  text: string;
}

/** Two of them have the same name. */
function papersOf(person: Person): Paper[] {
  const month = (ago: number) => day().subtract(ago, 'month').format('MMMM YYYY');
  const year = day().year() - 1;
  const papers: [category: number, text: string, name?: string][] = [
    [1, `Payslip ${month(1)}`],
    [1, `Payslip ${month(2)}`],
    [1, `Payslip ${month(3)}`, 'Payslip.pdf'],
    [1, `Annual Statement of Salary and Deductions ${year}`],
    [1, `Pension Forecast ${year}`],
    [1, `Tax Form ${year} Explained`],
    [2, `Bonus ${year}`, 'Payslip.pdf'],
    [3, 'Employment Contract'],
  ];
  return papers.map(([category, text, name = `${text.replaceAll(' ', '_')}.pdf`], i) => ({
    category,
    text: `${text}: ${person.name}`,
    DisplayName: name,
    BulkId: 300 + i,
    BulkDetailid: person.id * 100 + i,
  }));
}

node.get('myProfile/GetUploadDocumentList', ({ me, query }): HRDocument[] =>
  papersOf(me)
    .filter(({ category }) => String(category) === query.CategoryId)
    .map(({ DisplayName, BulkDetailid, BulkId }) => ({ DisplayName, BulkDetailid, BulkId })),
);

main.get('dashboard/DownloadBulkUploadedDocument/:employeeId/:category/:detail/:bulk', ({ me, params }) => {
  const { category, detail, bulk } = params;
  const paper = papersOf(me).find(
    (one) => [one.category, one.BulkDetailid, one.BulkId].join() === [category, detail, bulk].join(),
  );
  if (!paper) return refuse(403, 'This is not your document.');
  return download({ id: 0, name: paper.DisplayName, type: 'application/pdf', bytes: pdf(paper.text) });
});

// Directory

function directory(firm: Firm): DirectoryEntry[] {
  const lastPunch = (person: Person) =>
    punches(firm).findLast((one) => one.Employeeid === person.id && !dayjs(one.AttendanceDate).isBefore(day()));
  const own = firm.people.map((person) => ({
    Employeeid: person.id,
    EmpName: person.name,
    EmployeeDesignation: person.designation,
    OrganizationUnit: person.unit,
    In_Out: lastPunch(person)?.TransDescription === 'Reader In' ? 'IN' : 'OUT',
    employmentnumber: person.number,
    EmailID: mailOf(person),
    ExtensionNumber: extensionOf(person),
    WorkMobileNo: mobileOf(person),
    BaseLocation: baseOf(firm),
  }));
  const others = firm.customerNumber === people.noor.customerNumber ? colleagues : [];
  return [...own, ...others].sort((a, b) => a.EmpName.localeCompare(b.EmpName));
}

main.get('dashboard/GetEmployeeDirectory/:employerId/:employeeId', ({ firm }) => directory(firm));

main.get('dashboard/employees/:employerId/:employeeId/:text', ({ firm, params }) =>
  directory(firm).filter(({ EmpName }) => EmpName.toLowerCase().includes(params.text.toLowerCase())),
);
