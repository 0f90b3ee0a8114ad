export type Role = 'Employee' | 'HR' | 'Manager' | 'Administrator' | 'Accounts Manager';

/** Somebody who can sign in at one of the practice firms. */
export interface SignIn {
  /** The customer number of the firm. */
  firm: string;
  /** What the sign-in screen asks for: a work e-mail address or a user name, as the firm has it. */
  login: string;
  name: string;
  role: Role;
  /** What this person is good for when one tries the app out. */
  about: string;
  id: number;
  number: string;
  designation: string;
  unit: string;
  /** The id of the manager. */
  manager?: number;
}

/** Everybody starts with this one. */
export const password = 'welcome1';

export const people = {
  noor: {
    firm: '2480',
    login: 'noor.aldermann@marenholt.example',
    name: 'Noor Aldermann',
    role: 'Employee',
    about: 'applies for leave, fills in timesheets, travels',
    id: 1048,
    number: 'MH-1048',
    designation: 'Client Coordinator',
    unit: 'Purchasing',
    manager: 305,
  },
  tobias: {
    firm: '2480',
    login: 'tobias.lindqvist@marenholt.example',
    name: 'Tobias Lindqvist',
    role: 'Manager',
    about: "decides on Noor's and six other people's requests",
    id: 305,
    number: 'MH-0305',
    designation: 'Head of Purchasing',
    unit: 'Purchasing',
    manager: 102,
  },
  priya: {
    firm: '2480',
    login: 'priya.venkataraghavan@marenholt.example',
    name: 'Priya Venkataraghavan',
    role: 'HR',
    about: 'answers the help desk, recruits, publishes news',
    id: 412,
    number: 'MH-0412',
    designation: 'HR Business Partner',
    unit: 'Human Resources',
    manager: 305,
  },
  mateusz: {
    firm: '2480',
    login: 'mateusz.olszenka@marenholt.example',
    name: 'Mateusz Olszenka',
    role: 'Accounts Manager',
    about: 'pays expense claims and advances',
    id: 1017,
    number: 'MH-1017',
    designation: 'Accounts Manager',
    unit: 'Accounts',
    manager: 305,
  },
  jonas: {
    firm: '2480',
    login: 'jonas.feldkamp@marenholt.example',
    name: 'Jonas Feldkamp',
    role: 'Administrator',
    about: 'may do everything',
    id: 102,
    number: 'MH-0102',
    designation: 'Operations Director',
    unit: 'Management',
  },
  maximiliane: {
    firm: '2480',
    login: 'maximiliane.hohenfeld@marenholt.example',
    name: 'Maximiliane von Hohenfeld-Aranguren',
    role: 'Employee',
    about: 'has a name that no line holds',
    id: 871,
    number: 'MH-0871',
    designation: 'Senior Procurement Specialist',
    unit: 'Purchasing',
    manager: 305,
  },
  kwame: {
    firm: '2480',
    login: 'kwame.bessong@marenholt.example',
    name: 'Kwame Bessong',
    role: 'Employee',
    about: "Noor's colleague",
    id: 1102,
    number: 'MH-1102',
    designation: 'Warehouse Planner',
    unit: 'Logistics',
    manager: 305,
  },
  ilse: {
    firm: '2480',
    login: 'ilse.marquardt@marenholt.example',
    name: 'Ilse Marquardt',
    role: 'Employee',
    about: "Noor's colleague",
    id: 934,
    number: 'MH-0934',
    designation: 'Contract Specialist',
    unit: 'Purchasing',
    manager: 305,
  },
  amal: {
    firm: '2480',
    login: 'amal.kheridan@marenholt.example',
    name: 'Amal Kheridan',
    role: 'Employee',
    about: "Noor's colleague",
    id: 1121,
    number: 'MH-1121',
    designation: 'Quality Engineer',
    unit: 'Logistics',
    manager: 305,
  },

  idris: {
    firm: '100',
    login: 'idris',
    name: 'Idris Vanterpool',
    role: 'Employee',
    about: 'signs in with a user name; may see less than Noor',
    id: 21,
    number: 'VLM021',
    designation: 'Software Developer',
    unit: 'Products',
    manager: 7,
  },
  sunniva: {
    firm: '100',
    login: 'sunniva',
    name: 'Sunniva Kjelstrup',
    role: 'Employee',
    about: "Idris's colleague",
    id: 34,
    number: 'VLM034',
    designation: 'Tester',
    unit: 'Products',
    manager: 7,
  },
  rosalind: {
    firm: '100',
    login: 'rosalind',
    name: 'Rosalind Achterberg',
    role: 'Manager',
    about: "decides on Idris's and Sunniva's requests",
    id: 7,
    number: 'VLM007',
    designation: 'Product Manager',
    unit: 'Products',
  },
  teodor: {
    firm: '100',
    login: 'teodor',
    name: 'Teodor Marinescu',
    role: 'HR',
    about: 'answers the help desk, recruits',
    id: 12,
    number: 'VLM012',
    designation: 'HR Manager',
    unit: 'Human Resources',
    manager: 7,
  },
  bettina: {
    firm: '100',
    login: 'bettina',
    name: 'Bettina Oyelaran',
    role: 'Accounts Manager',
    about: 'pays expense claims and advances',
    id: 15,
    number: 'VLM015',
    designation: 'Accountant',
    unit: 'Accounts',
    manager: 7,
  },

  carys: {
    firm: 'ORV7',
    login: 'carys',
    name: 'Carys Penhallow',
    role: 'Employee',
    about: 'has no timesheets and no chat',
    id: 5,
    number: 'ORV005',
    designation: 'Engineer',
    unit: 'Workshop',
    manager: 2,
  },
  leopold: {
    firm: 'ORV7',
    login: 'leopold',
    name: 'Leopold Askgaard',
    role: 'Manager',
    about: "decides on Carys's requests",
    id: 2,
    number: 'ORV002',
    designation: 'Workshop Manager',
    unit: 'Workshop',
  },
} as const satisfies Record<string, SignIn>;
