import { formatDate, type Zone } from '@/core/dates';
import { sameId } from '@/core/sameId';

import { RecruitmentTemplates } from '../../RecruitmentTemplates';
import type { CurrencyItem } from '../../types';
import type { Row } from '../types';

/** How the value of a field is told. */
export type Tell = (value: any, row: Row, currencies: readonly CurrencyItem[]) => string;

/** A label as it is shown, the field, and how its value is told; a text as it is when left out. */
export type FieldLine = readonly [label: string, field: string, tell?: Tell];

export const text: Tell = (value) => (value ? String(value) : '--');
export const flag: Tell = (value) => (value === 'Y' ? 'Yes' : 'No');
export const days: Tell = (value) => `${value || '--'} Day's`;
const date =
  (format: string, zone: Zone): Tell =>
  (value) =>
    formatDate(value, format, zone) || '--';

export const localDay = date('DD MMM YYYY', 'device');

const currencyName: Tell = (id, _, currencies) =>
  id ? (currencies.find(({ CurrencyId }) => sameId(CurrencyId, id))?.CurrencyName ?? '') : '--';
const maritalStatus: Tell = (id) =>
  id ? (RecruitmentTemplates.maritalStatuses().find((one) => sameId(one.id, id))?.name ?? '') : '--';
const experience: Tell = (years, { SkillExpInMonths: months }) =>
  [years ? `${years} Years` : '--', months && `${months} Months`].filter(Boolean).join(' ');

export const education: FieldLine[] = [
  ['Degree: ', 'QualificationName'],
  ['College / University:  ', 'university'],
  ['Stream / Specialization: ', 'Specialization'],
  ['Marks / Grade: ', 'Grade'],
  ['Passing Year: ', 'PassingYear'],
  ['Break If Any: ', 'BreakIfAny', flag],
  ['Reason for Break: ', 'ReasonForBreak'],
];

export const employment: FieldLine[] = [
  ['Company Name: ', 'EmployerName'],
  ['Location: ', 'Location'],
  ['From Date: ', 'Fromdate', date('DD MMM YYYY', 'UTC')],
  ['To Date: ', 'Todate', date('DD MMM YYYY', 'UTC')],
  ['Designation: ', 'Designation'],
  ['CTC: ', 'CTC'],
  ['Reason for Change: ', 'ResonForChange'],
  ['Break If Any: ', 'BreakIfAny', flag],
  ['Reason for Break: ', 'ResonForBreak'],
];

export const client: FieldLine[] = [
  ['Client Organization Name: ', 'ClientOrgName'],
  ['Period: ', 'Period'],
];

export const skill: FieldLine[] = [
  ['Skills Type: ', 'skillNameText'],
  ['Experience: ', 'SkillExpInYears', experience],
  ['Last Used: ', 'LastUsed', localDay],
  ['Skill Description: ', 'SkillDescription'],
  ['Certification if Any: ', 'Certifications'],
  ['Self Ratings: ', 'SelfRating'],
];

export const projectSkill: FieldLine[] = [
  ['Project Skills: ', 'ProjectSkillDetails'],
  ['Duration: ', 'Duration'],
  ['Last Used: ', 'LastUsed', date('DD-MMM-YYYY', 'device')],
];

export const currency: FieldLine = ['Currency ', 'CurrentCTCCurrency', currencyName];

/** Each total with what it is made of. */
export const pay: (readonly [total: FieldLine, fixed: FieldLine, variable: FieldLine])[] = [
  [
    ['Last/Current CTC ', 'CurrentCtc'],
    ['Current Fixed CTC ', 'fixedCTC'],
    ['Current Variable CTC ', 'variableCTC'],
  ],
  [
    ['Expected CTC ', 'ExpectedCtc'],
    ['Expected Fixed CTC ', 'fixedExpectedCTC'],
    ['Expected Variable CTC ', 'expectedVariableCTC'],
  ],
  [
    ['Negotiated CTC ', 'NegotiatedCtc'],
    ['Negotiated Fixed CTC ', 'fixedNegotiatedCTC'],
    ['Negotiated Variable CTC ', 'negotiatedVariable'],
  ],
];

export const expectations: FieldLine[] = [
  ['Current Designation ', 'CurrentRole'],
  ['Expected Designation ', 'expectedDesignation'],
  ['Buy Out', 'buyOut', flag],
  ['Notice Period', 'NoticePeriod', days],
  ['Justification for Expectation', 'expJustification'],
];

export const offer: FieldLine[] = [
  ['Current Offer: ', 'CurrentOffer'],
  ['Company: ', 'Company'],
  ['Location: ', 'Location'],
  ['Joining Date: ', 'Joiningdate', date('DD MMM YYYY', 'written')],
  ['Reason for not joining: ', 'ResonForNotJoining'],
];

export const passport: FieldLine[] = [
  ['Passport No. ', 'passportNo'],
  ['Visa Country ', 'visaCountry'],
  ['Visa Expiry Date ', 'expiryDate', date('DD-MMM-YY', 'device')],
  ['Visa Type ', 'visaType'],
  ['Visa Validity ', 'visaValidity', date('DD-MMM-YY', 'device')],
  ['Travel Onsite ', 'travelOnsite', flag],
];

export const reference: FieldLine[] = [
  ['Employee Name : ', 'employeeName'],
  ['Employee Designation: ', 'employeeDesignation'],
];

export const person: FieldLine[] = [
  ['First Name: ', 'FirstName'],
  ['Middle Name: ', 'middleName'],
  ['Last Name: ', 'LastName'],
  ['Father Name: ', 'fatherName'],
  ['Mother Name: ', 'motherName'],
  ['Birth Date: ', 'birthDate', localDay],
  ['Gender: ', 'gender'],
  ['Marital Status: ', 'maritalStatus', maritalStatus],
  ['Home Town: ', 'homeTown'],
  ['Nationality: ', 'nationality'],
  ['Hobbies ', 'hobbies'],
  ['Interest ', 'interest'],
  ['Address ', 'address'],
  ['Current Address ', 'currentAddress'],
  ['Permanent Address ', 'permenantAddress'],
  ['Current Location ', 'CurrentLocName'],
  ['Current Residence ', 'CurrentResidenceLocation'],
  ['Language Known ', 'languagesKnown'],
  ['Passport No: ', 'passportNo'],
  ['Aadhaar No: ', 'aadharNo'],
  ['PAN No: ', 'panNo'],
  ['Passport Expiry Date: ', 'expiryDate', localDay],
  ['Alternate Contact: ', 'alternateContactNumber'],
  ['Alternate Email ', 'alternateEmailid'],
  ['Distance from Home to Current Work Location', 'DistancefromHometocurrentWorkLocation'],
  ['Distance from Home to Company Work Location', 'DistancefromHometoVLM'],
  ['Reason for Relocation (if Applicable)', 'ReasonforRelocation'],
  ['LinkedIn', 'linkedIn'],
  ['Medical History (if any)', 'medicalHistory'],
];
