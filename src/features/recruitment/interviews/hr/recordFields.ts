/** What there is to choose from in HR's forms. */
export type ListName =
  'maritalStatuses' | 'courseNature' | 'onSiteList' | 'passingYears' | 'qualifications' | 'softSkills' | 'currencies';

type Control = 'text' | 'area' | 'number' | 'yesNo' | 'date' | 'writtenDate' | 'time' | 'rating' | ListName;

/** A member of a record that HR writes. Form, checks and details follow from it. */
export interface HRField {
  member: string;
  /** The firm's field, where that is not the member with a capital; null when it has none. */
  from?: string | null;
  /** Before anything is stored: no text, unless it is said here. */
  blank?: unknown;
  /** A member without one is only carried. */
  label?: string;
  control?: Control;
  /** What is said when it is missing; without this it may be left out. */
  missing?: string;
  /** Whether a 0 is nothing. */
  zeroIsNone?: boolean;
  /** Missing only where one of these is there. */
  neededBy?: string[];
  /** Shares its line with the next one. */
  isShort?: boolean;
  /** Stands above the field, over this and the next ones. */
  heading?: string;
  /** What the comparison of all levels has instead; it leaves out a field without a label, but not one with an empty one. */
  compared?: Pick<HRField, 'label' | 'heading'>;
}

const required = (label: string) => `${label} value is required`;

/** The fields of a record that only the firm knows what to do with. */
const carried = (blank: unknown, ...members: string[]): HRField[] => members.map((member) => ({ member, blank }));

const break_ = (gap: string, reason: Pick<HRField, 'member' | 'from'>): HRField[] => [
  { member: gap, blank: 'N', label: 'Break if any', control: 'yesNo' },
  { ...reason, label: 'Comments/Reason for break', control: 'area' },
];

export const personalFields: HRField[] = [
  { member: 'homeTown', label: 'Hometown/Native Place', missing: required('Hometown/Native Place') },
  { member: 'currentLocName', label: 'Current Residence info', missing: required('Current Residence info') },
  { member: 'maritalStatus', blank: 0, label: 'Marital Status', control: 'maritalStatuses' },
  { member: 'familyDet', label: 'Family Details', control: 'area', missing: required('Family Details') },
  { member: 'medicalHist', label: 'Medical History', missing: required('Medical History') },
  ...carried(0, 'tenure', 'age', 'personalDetailId'),
];

export const educationFields: HRField[] = [
  { member: 'eduDegree', blank: 0, label: 'Level', control: 'qualifications' },
  { member: 'university', label: 'College/University' },
  { member: 'specialization', label: 'Specialization' },
  { member: 'marks', label: 'Marks/Grade', isShort: true },
  { member: 'yearOfPassing', blank: 0, label: 'Year of Passing', control: 'passingYears', isShort: true },
  {
    member: 'natureOfCourse',
    blank: 0,
    label: 'Nature of Course',
    control: 'courseNature',
    compared: { label: undefined },
  },
  ...break_('educationGap', { member: 'eduGapReason' }),
  { member: 'eucationDetailId', from: 'EducationDetailId', blank: 0 },
  { member: 'qualificationName', from: null },
  { member: 'remarks' },
];

const inEmployment = (label: string) => `${required(label)} in employment details`;

export const employmentFields: HRField[] = [
  { member: 'employerName', label: 'Company Name', missing: required('Company Name'), isShort: true },
  { member: 'locName', label: 'Company Location', isShort: true },
  { member: 'fromdate', label: 'From Date', control: 'date', missing: inEmployment('From Date'), isShort: true },
  { member: 'todate', label: 'To Date', control: 'date', missing: inEmployment('To Date'), isShort: true },
  { member: 'leaveReason', label: 'Reason for change', missing: required('Reason for change') },
  ...break_('empGap', { member: 'empGapReason', from: 'empGapReason' }),
  ...carried(0, 'employerDetailId'),
];

export const jobFields: HRField[] = [
  { member: 'relocate', blank: 'N', label: 'Relocation', control: 'yesNo' },
  {
    member: 'onsite',
    blank: 0,
    label: 'Ready for Onsite',
    control: 'onSiteList',
    missing: required('Ready for Onsite'),
    zeroIsNone: true,
  },
  { member: 'coTransport', blank: 'N', label: 'Need Company Transport', control: 'yesNo' },
  { member: 'coGuestHouse', blank: 'N', label: 'Need Company Guest House', control: 'yesNo' },
  {
    member: 'startTime',
    from: null,
    label: 'Start Time',
    control: 'time',
    missing: required('Shift Start Time'),
    isShort: true,
    heading: 'Shift Time',
  },
  {
    member: 'endTime',
    from: null,
    label: 'End Time',
    control: 'time',
    missing: required('Shift End Time'),
    isShort: true,
  },
  {
    member: 'vacationFrom',
    label: 'From Date',
    control: 'date',
    isShort: true,
    heading: 'Vacation Plans (Next 6 months)',
    compared: { heading: 'Vacation Plans' },
  },
  { member: 'vacationTo', label: 'To Date', control: 'date', isShort: true },
  { member: 'otherDetails', label: 'Comments', control: 'area' },
  { member: 'startTimeIns', from: 'StartTime' },
  { member: 'endTimeIns', from: 'EndTime' },
  { member: 'flexibleTiming' },
  ...carried(0, 'jobFitId'),
];

export const softSkillFields: HRField[] = [
  {
    member: 'skillid',
    blank: 0,
    label: 'Skill',
    control: 'softSkills',
    missing: 'Please select Soft Skill',
    zeroIsNone: true,
    neededBy: ['rating', 'comments'],
    compared: { label: '' },
  },
  { member: 'rating', blank: 0, label: 'Proficiency', control: 'rating', compared: { label: 'Rating' } },
  { member: 'comments', label: 'Comment', control: 'area' },
  { member: 'areaOfImprovement' },
  { member: 'competencyName', from: 'competencyName' },
  { member: 'strength' },
  ...carried(0, 'skillDetailId'),
  ...carried(true, 'isNew'),
];

/** Of the record with the salaries. */
export const otherInformationFields: HRField[] = [
  {
    member: 'noticePeriod',
    blank: 0,
    label: 'Current Notice Period (In Days)',
    control: 'number',
    missing: 'Please enter Notice Period',
  },
  { member: 'noticePeriodComment', label: 'Comment', control: 'area' },
  {
    member: 'dateOfJoining',
    label: 'Date of Joining',
    control: 'writtenDate',
    missing: 'Please select Date of Joining',
  },
  { member: 'dateOfJoiningComment', label: 'Comment', control: 'area' },
];

const aspects = [
  ['Role', 'Role', 'Role'],
  ['Responsibilities', 'Responsibilities', 'Responsibilities'],
  ['Designation', 'Designation', 'Designation'],
  ['Onsite Experience/Aspirations', 'Onsite Experience', 'OnsiteExperienceAspirations'],
  ['Timing', 'Timing', 'Timing'],
] as const;

export const compatibilityFields: HRField[] = [
  ...aspects.flatMap(([heading, label, member]): HRField[] => [
    { member: `current${member}`, label: `Current ${label}`, heading },
    { member: `expected${member}`, label: `Expected ${label}` },
    { member: `offered${member}`, label: `Offered ${label}` },
    { member: `mismatchFor${member}`, label: 'Add Notes - Mismatch (If Any)', control: 'area' },
  ]),
  { member: 'compatibilityID' },
  { member: 'employerId' },
];

// Salaries

interface PayGroup {
  /** Under which its comments are kept. */
  code: 'C' | 'E' | 'N' | 'R';
  heading: string;
  /** The record that holds it. */
  record: 'ctcDetails' | 'recommendationDetails';
  designation: string;
  currency: string;
  /** These two are stored as ciphers; the plain amounts stand in members that end in "Input". */
  fixed: string;
  variable: string;
  bonus: string;
  relocation: string;
  /** What is said when these are missing. */
  missing: Partial<Record<'designation' | 'currency' | 'fixed', string>>;
}

export const payGroups: PayGroup[] = [
  {
    code: 'C',
    heading: 'Current/Last (LPA)',
    record: 'ctcDetails',
    designation: 'currentDesignation',
    currency: 'currentCTCCurrency',
    fixed: 'currentFixCTC',
    variable: 'currentVariableCTC',
    bonus: 'currentJoiningBonus',
    relocation: 'currentRelocationCharges',
    missing: {
      designation: required('Current Role/Designation'),
      currency: 'Please select current currency type',
      fixed: required('Current Fixed CTC'),
    },
  },
  {
    code: 'E',
    heading: 'Expected (LPA)',
    record: 'ctcDetails',
    designation: 'expectedDesignation',
    currency: 'expectedCTCCurrency',
    fixed: 'expectedFixctc',
    variable: 'expectedVariablectc',
    bonus: 'expectedJoiningBonus',
    relocation: 'expetctedRelocationCharges',
    missing: { currency: 'Please select expected currency type', fixed: required('Expected Fixed CTC') },
  },
  {
    code: 'N',
    heading: 'Negotiated (LPA)',
    record: 'ctcDetails',
    designation: 'negotiatedDesignation',
    currency: 'negotiatedCTCCurrency',
    fixed: 'negotiatedFixCTC',
    variable: 'negotiatedVariableCTC',
    bonus: 'negotiatedJoiningBonus',
    relocation: 'negotiatedRelocationCharges',
    missing: {},
  },
  {
    code: 'R',
    heading: 'Recommendations',
    record: 'recommendationDetails',
    designation: 'recommendedRole',
    currency: 'recommendedCTCCurrency',
    fixed: 'recommendedFixCTC',
    variable: 'recommendedVariableCTC',
    bonus: 'joiningBonus',
    relocation: 'relocationCharges',
    missing: {
      currency: 'Please select Recommended CTC Currency type',
      fixed: 'Please enter Recommended Fixed CTC',
    },
  },
];

export const inputOf = (cipher: string) => `${cipher}Input`;
export const ciphersOf = ({ fixed, variable }: PayGroup) => [fixed, variable];

const payFields = (record: PayGroup['record']) =>
  payGroups
    .filter((group) => group.record === record)
    .flatMap((group): HRField[] => [
      { member: group.designation },
      ...carried(0, group.currency, group.bonus, group.relocation),
      ...ciphersOf(group).flatMap((cipher) => [
        // The recommended ones begin with a small letter on the server too.
        { member: cipher, from: record === 'recommendationDetails' ? cipher : undefined },
        { member: inputOf(cipher), from: null, blank: record === 'recommendationDetails' ? 0 : '' },
      ]),
    ]);

export const ctcFields: HRField[] = [
  ...payFields('ctcDetails'),
  ...otherInformationFields,
  { member: 'alternateOfferFixCTC' },
  { member: 'alternateOffervariableCTC' },
  { member: 'alternateofferDocPath', from: null },
  { member: 'cTCDetailId' },
  { member: 'cTCRemarks' },
];

export const recommendationFields: HRField[] = [
  ...payFields('recommendationDetails'),
  ...carried(0, 'recommendationId'),
];

export const additionalFields: HRField[] = [
  { member: 'question', label: 'Add Question', control: 'area' },
  { member: 'answer', label: 'Add Notes/Action', control: 'area' },
];
