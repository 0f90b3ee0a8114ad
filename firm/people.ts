/** Somebody who can sign in at one of the practice firms. */
export interface Person {
  customerNumber: string;
  /** What the sign-in screen asks for: a work e-mail address or a user name, as the firm has it. */
  userName: string;
  password: string;
  role:
    | 'Employee'
    | 'HR'
    | 'Manager'
    | 'Administrator'
    | 'Accounts Manager'
    | 'RecruitmentAdmin'
    | 'Recruiter'
    | 'Managing Director';
  /** What this person is good for when one tries the app out. */
  about: string;
  id: number;
  number: string;
  name: string;
  designation: string;
  unit: string;
  /** The id of the one who decides on this person's requests. */
  manager?: number;
}

const marenholt = { customerNumber: '2480', password: 'welcome1', manager: 305 };
const vlm = { customerNumber: '100', password: 'welcome1', manager: 7 };
const orvantek = { customerNumber: 'ORV7', password: 'welcome1', manager: 2 };

export const people = {
  noor: {
    ...marenholt,
    userName: 'noor.aldermann@marenholt.example',
    role: 'Employee',
    about: 'applies for leave, fills in timesheets, travels',
    id: 1048,
    number: 'MH-1048',
    name: 'Noor Aldermann',
    designation: 'Supplier Coordinator',
    unit: 'Purchasing',
  },
  tobias: {
    ...marenholt,
    userName: 'tobias.lindqvist@marenholt.example',
    role: 'Manager',
    about: 'decides on the requests of Noor and six others',
    id: 305,
    number: 'MH-0305',
    name: 'Tobias Lindqvist',
    designation: 'Head of Operations',
    unit: 'Operations',
    manager: 102,
  },
  priya: {
    ...marenholt,
    userName: 'priya.venkataraghavan@marenholt.example',
    role: 'HR',
    about: 'answers the help desk and recruits',
    id: 412,
    number: 'MH-0412',
    name: 'Priya Venkataraghavan',
    designation: 'HR Business Partner',
    unit: 'Human Resources',
  },
  mateusz: {
    ...marenholt,
    userName: 'mateusz.olszenka@marenholt.example',
    role: 'Accounts Manager',
    about: 'pays advances and expense claims',
    id: 1017,
    number: 'MH-1017',
    name: 'Mateusz Olszenka',
    designation: 'Accounts Manager',
    unit: 'Accounts',
  },
  jonas: {
    ...marenholt,
    userName: 'jonas.feldkamp@marenholt.example',
    role: 'Administrator',
    about: 'may do everything; Tobias reports to him',
    id: 102,
    number: 'MH-0102',
    name: 'Jonas Feldkamp',
    designation: 'Managing Director',
    unit: 'Management',
    manager: undefined,
  },
  maximiliane: {
    ...marenholt,
    userName: 'maximiliane.hohenfeld@marenholt.example',
    role: 'Employee',
    about: 'has a name that fills two lines',
    id: 871,
    number: 'MH-0871',
    name: 'Maximiliane von Hohenfeld-Aranguren',
    designation: 'Senior Procurement Specialist',
    unit: 'Purchasing',
  },
  kwame: {
    ...marenholt,
    userName: 'kwame.bessong@marenholt.example',
    role: 'Employee',
    about: 'works outside of the office, where his way is recorded',
    id: 1102,
    number: 'MH-1102',
    name: 'Kwame Bessong',
    designation: 'Warehouse Planner',
    unit: 'Logistics',
  },
  ilse: {
    ...marenholt,
    userName: 'ilse.marquardt@marenholt.example',
    role: 'Employee',
    about: 'is a colleague of Noor',
    id: 934,
    number: 'MH-0934',
    name: 'Ilse Marquardt',
    designation: 'Contract Specialist',
    unit: 'Purchasing',
  },
  amal: {
    ...marenholt,
    userName: 'amal.kheridan@marenholt.example',
    role: 'Employee',
    about: 'is a colleague of Noor',
    id: 1121,
    number: 'MH-1121',
    name: 'Amal Kheridan',
    designation: 'Quality Engineer',
    unit: 'Logistics',
  },
  runa: {
    ...marenholt,
    userName: 'runa.castellan@marenholt.example',
    role: 'RecruitmentAdmin',
    about: 'hands approved requisitions to recruiters',
    id: 1133,
    number: 'MH-1133',
    name: 'Runa Castellan',
    designation: 'Head of Recruitment',
    unit: 'Human Resources',
    manager: 102,
  },
  saskia: {
    ...marenholt,
    userName: 'saskia.brandvold@marenholt.example',
    role: 'Recruiter',
    about: 'looks for the people who were asked for',
    id: 1140,
    number: 'MH-1140',
    name: 'Saskia Brandvold',
    designation: 'Recruiter',
    unit: 'Human Resources',
    manager: 1133,
  },
  ragnhild: {
    ...marenholt,
    userName: 'ragnhild.osterkamp@marenholt.example',
    role: 'Managing Director',
    about: 'has the last word on offers to candidates',
    id: 101,
    number: 'MH-0101',
    name: 'Ragnhild Osterkamp',
    designation: 'Managing Director',
    unit: 'Management',
    manager: undefined,
  },

  idris: {
    ...vlm,
    userName: 'idris',
    role: 'Employee',
    about: 'signs in with a user name',
    id: 21,
    number: 'VLM021',
    name: 'Idris Vanterpool',
    designation: 'Software Developer',
    unit: 'Products',
  },
  sunniva: {
    ...vlm,
    userName: 'sunniva',
    role: 'Employee',
    about: 'may not apply for leave: HR does it for her',
    id: 34,
    number: 'VLM034',
    name: 'Sunniva Kjelstrup',
    designation: 'Tester',
    unit: 'Products',
  },
  rosalind: {
    ...vlm,
    userName: 'rosalind',
    role: 'Manager',
    about: 'decides on the requests of all others',
    id: 7,
    number: 'VLM007',
    name: 'Rosalind Achterberg',
    designation: 'Product Manager',
    unit: 'Products',
    manager: undefined,
  },
  teodor: {
    ...vlm,
    userName: 'teodor',
    role: 'HR',
    about: 'answers the help desk and recruits',
    id: 12,
    number: 'VLM012',
    name: 'Teodor Marinescu',
    designation: 'HR Manager',
    unit: 'Human Resources',
  },
  bettina: {
    ...vlm,
    userName: 'bettina',
    role: 'Accounts Manager',
    about: 'pays advances and expense claims',
    id: 15,
    number: 'VLM015',
    name: 'Bettina Oyelaran',
    designation: 'Accountant',
    unit: 'Accounts',
  },

  carys: {
    ...orvantek,
    userName: 'carys',
    role: 'Employee',
    about: 'has no timesheets and no chat',
    id: 5,
    number: 'ORV005',
    name: 'Carys Penhallow',
    designation: 'Engineer',
    unit: 'Workshop',
  },
  leopold: {
    ...orvantek,
    userName: 'leopold',
    role: 'Manager',
    about: 'decides on the requests of Carys',
    id: 2,
    number: 'ORV002',
    name: 'Leopold Askgaard',
    designation: 'Workshop Manager',
    unit: 'Workshop',
    manager: undefined,
  },
} satisfies Record<string, Person>;
