import type { ImageSourcePropType } from 'react-native';

import type { DetailColumn } from '@/component/request/DetailColumns';
import { formatDate } from '@/core/dates';

import type { EmployeeProfile, PassportDetails } from './types';

/** Which bank, and the code that names it among banks. */
export function bankOf({ BankName, BranchCode }: EmployeeProfile) {
  const [name = '', place, code] = String(BankName ?? '').split('-');
  return { name: place === undefined ? name : `${name} - ${place}`, code: BranchCode || code || '' };
}

const dayText = (date: string | null | undefined) => formatDate(date, 'DD-MMM-YYYY', 'written') || '-';

export interface ProfileFacts {
  profile: EmployeeProfile;
  passport?: PassportDetails;
  /** As the user signed in. */
  designation?: string;
  buLabel: string;
  /** Which rows of the employment the firm shows. */
  shows: Record<string, boolean>;
}

interface ProfileSection {
  name: string;
  image: ImageSourcePropType;
  rows: (facts: ProfileFacts) => (DetailColumn | false)[];
}

/** In this order, whichever of them the firm shows. */
export const profileSections: ProfileSection[] = [
  {
    name: 'Employee Summary',
    image: require('@/images/details-employee.png'),
    rows: ({ profile, designation, buLabel }) => [
      ['Employee ID', [profile.EmploymentNumber].flat()[0]],
      ['Employee name', `${profile.FName ?? ''} ${profile.LName ?? ''}`],
      ['Designation', designation],
      [buLabel, profile.BusinessUnit],
    ],
  },
  {
    name: 'Personal Details',
    image: require('@/images/details-personal.png'),
    rows: ({ profile }) => [
      ['Date of Birth', dayText(profile.DOB)],
      ['Marital Status', profile.MaritalStatusText],
      ['Wedding Date', dayText(profile.WeddingDate)],
      ['Aadhar Number', profile.AadharNumber],
      ['PAN Number', profile.TaxID],
      ['Blood Group', profile.BloodGroup],
      ['Current Address', profile.PostalAddress, 'wide'],
      ['Permanent Address', profile.PermanentAddress, 'wide'],
    ],
  },
  {
    name: 'Employment Details',
    image: require('@/images/notification-appraisal.png'),
    rows: ({ profile, shows }) => [
      ['Date of Joining', dayText(profile.DOJ)],
      shows.TotalExperience && ['Total Experience', profile.TotalExperience],
      shows.CompanyExperience && ['Company Experience', profile.VLMExperience],
      ['Functional Manager', profile.FunctionalManagerName],
      ['Reporting Manager', profile.ReportsToName],
      ['Employment Location', profile.EmpLocation],
      shows.AttendanceCalendar && ['Mapped attendance Calendar', profile.Calendar],
      shows.NoticePeriod && ['Notice Period', `${profile.NoticePeriod ?? ''} Day's`],
      shows.UAN && ['UAN', profile.UANNumber],
      shows.PF && ['PF', profile.PFNumber],
    ],
  },
  {
    name: 'Contact Details',
    image: require('@/images/details-contact.png'),
    rows: ({ profile }) => [
      ['Work Email ID', profile.EmailID, 'wide'],
      ['Personal Email ID', profile.PersonalEmailId, 'wide'],
      ['Work mobile number', profile.WorkLocationNumber],
      ['Personal mobile number', profile.CellNumber],
      ['Extension Number', profile.ExtensionNumber],
    ],
  },
  {
    name: 'Passport & Visa Details',
    image: require('@/images/details-passport.png'),
    rows: ({ profile, passport }) => [
      !!passport && ['Passport Number', passport.PassportNo],
      !!passport && ['Passport Expiry Date', dayText(passport.ExpiryDate)],
      ['Visa Type', profile.VisaType],
      ['Country', profile.VisaCountry],
      ['Visa Expiry Date', dayText(profile.VisaExpiryDate)],
    ],
  },
  {
    name: 'Bank Details',
    image: require('@/images/details-bank.png'),
    rows: ({ profile }) => [
      ['Bank Name', bankOf(profile).name],
      ['Account Number', profile.AccountNumber],
      ['Account Type', profile.AccountTypeName],
      ['Bank Identifier Code', bankOf(profile).code],
    ],
  },
];
