import type { CandidateProfile, Row } from '@/features/recruitment/candidates/types';

import { day, node, refuse } from '../kit';
import type { Firm } from '../state';
import { applications, entryOf, type Application, type Candidate } from './candidates';
import { mayReadCandidate, mayReadPay } from './readers';

/** Fixed, variable and both together, as the services write amounts. */
type Pay = [fixed: string, variable: string, total: string];

const amounts = (fixed: number, variable: number): Pay => {
  const written = (amount: number) => amount.toLocaleString('en-US');
  return [written(fixed), written(variable), written(fixed + variable)];
};

/** What a candidate earns, wants, and would take. */
export function payOf({ years }: Candidate) {
  const fixed = 30_000 + Math.round(years * 2) * 1_000;
  return {
    current: amounts(fixed, 4_000),
    expected: amounts(fixed + 10_000, 6_000),
    negotiated: amounts(fixed + 6_000, 5_000),
  };
}

const midnight = (date: string) => `${date}T00:00:00.000Z`;

function personOf({ candidate, requisition, shortlist, resume, source }: Application): Row {
  const { current, expected, negotiated } = payOf(candidate);
  const mailbox = `${candidate.firstName[0]}.${candidate.lastName.split('-')[0]}`.toLowerCase().replace(/[^a-z.]/g, '');
  return {
    Shortlistid: shortlist?.id,
    EmployerId: requisition.employerId,
    RRSTitle: requisition.values.rRSTitle,
    ResumePath: resume,
    Source: source,
    FullName: `${candidate.firstName} ${candidate.lastName}`,
    FirstName: candidate.firstName,
    LastName: candidate.lastName,
    EmailId: candidate.email ?? `${mailbox}@postbox.example`,
    ContactNumber: candidate.contact,
    linkedIn: `linkedin.com/in/${mailbox}`,
    CurrentWorkLocation: 'St Brannock',
    preferredLocation: 'Aarhaven',
    TotalItExperience: candidate.years,
    workingSector: 'Manufacturing',
    domain: 'Procurement',
    CurrentRole: 'Senior Buyer',
    expectedDesignation: requisition.values.designationid,
    NoticePeriod: candidate.years > 4 ? 60 : null,
    buyOut: 'Y',
    expJustification: 'My present employer pays for the way to work, which is far.',
    CurrentCTCCurrency: 1,
    CurrentCtc: current[2],
    fixedCTC: current[0],
    variableCTC: current[1],
    ExpectedCtc: expected[2],
    fixedExpectedCTC: expected[0],
    expectedVariableCTC: expected[1],
    NegotiatedCtc: negotiated[2],
    fixedNegotiatedCTC: negotiated[0],
    negotiatedVariable: negotiated[1],
    passportNo: `L${candidate.id * 7919}`,
    expiryDate: midnight('2031-06-30'),
    travelOnsite: 'Y',
    birthDate: midnight(`${2004 - Math.round(candidate.years)}-05-17`),
    gender: '',
    maritalStatus: 2,
    homeTown: 'Porto',
    nationality: 'Portuguese',
    currentAddress: 'Rope Walk 14, St Brannock',
    languagesKnown: 'English, Portuguese, Danish',
    employeeName: 'Ilse Marquardt',
    employeeDesignation: 'Contract Specialist',
    Remarks: 'Would like to begin after the summer.',
    medicalHistory: 'None',
  };
}

const payFields = [
  ...['CurrentCTCCurrency', 'CurrentCtc', 'fixedCTC', 'variableCTC', 'ExpectedCtc', 'fixedExpectedCTC'],
  ...['expectedVariableCTC', 'NegotiatedCtc', 'fixedNegotiatedCTC', 'negotiatedVariable', 'expJustification'],
];

const skill = (Type: string | number, SkillType: 'T' | 'D' | 'N', skillNameText: string, years: number | null) => ({
  Type,
  SkillType,
  skillNameText,
  SkillExpInYears: years,
  SkillExpInMonths: 6,
  LastUsed: `${day(-40).format('YYYY-MM-DD')}T10:00:00.000Z`,
  SkillDescription: '',
  SelfRating: 4,
});

/** What somebody has told of themselves; those who were only referred have told nothing but how to reach them. */
function profileOf(firm: Firm, application: Application): CandidateProfile {
  const { candidate, isReferral } = application;
  const { current } = payOf(candidate);
  const person = personOf(application);
  const mappings = applications(firm)
    .filter((one) => one.candidate === candidate)
    .map(({ id, shortlist }) => {
      const isHeld = shortlist?.status === 'OnHold'; // the decision stays open
      return { CandidateMappingID: id, Status: isHeld ? 'Sent For Shortlisting' : (shortlist?.status ?? 'Submitted') };
    });
  if (isReferral) {
    const { Shortlistid, EmployerId, FirstName, LastName, EmailId, ContactNumber, ResumePath, Source } = person;
    const reached = { Shortlistid, EmployerId, FirstName, LastName, EmailId, ContactNumber, ResumePath, Source };
    return [[reached], [], [], [], [], [], [], [], [], [], [], [], mappings];
  }
  return [
    [person],
    [
      {
        ShortlistingEducationId: candidate.id * 10,
        QualificationName: 'Diploma in Purchasing',
        university: 'Harbour College, Aarhaven',
        Specialization: 'Contracts',
        Grade: 'A',
        PassingYear: 2024 - Math.round(candidate.years),
        BreakIfAny: 'N',
      },
    ],
    [skill('10', 'T', 'Contract Law', 5), skill('Languages', 'N', 'Danish', 12)],
    [
      {
        EmployerName: 'Harrow & Pell',
        Location: 'St Brannock',
        Fromdate: midnight('2021-04-01'),
        Designation: 'Senior Buyer',
        CTC: current[2],
        ResonForChange: 'The plant moves abroad in summer. I would like to stay in the country.',
        BreakIfAny: 'N',
      },
      {
        EmployerName: 'Oakmere Pumps and Valves',
        Location: 'Aarhaven',
        Fromdate: midnight('2018-01-01'),
        Todate: midnight('2020-12-31'),
        Designation: 'Buyer',
        CTC: '31,000',
        ResonForChange: 'More responsibility',
        BreakIfAny: 'Y',
        ResonForBreak: 'Three months at sea',
      },
    ],
    [{ TrainingInfo: 'Negotiating with Monopolists, 2024' }],
    [
      {
        CurrentOffer: current[2],
        Company: 'Kestrel Instruments',
        Location: 'Porto',
        Joiningdate: `${day(60).format('YYYY-MM-DD')}T00:00:00+05:30`,
        ResonForNotJoining: 'Too far from the family',
      },
    ],
    [{ ClientOrgName: 'North Sea Ferries', Period: '2022 - 2024' }],
    [{ ProjectSkillDetails: 'Framework contracts', Duration: '14 months', LastUsed: midnight('2025-11-30') }],
    [{ AchievementDetails: 'Buyer of the year 2023 of the Chamber of Commerce' }],
    [skill(9, 'T', 'Negotiation Software', null), skill(9, 'D', 'Shipping', 3)],
    [skill('10', 'T', 'Warehouse Systems', 2)],
    [{ CertificationName: 'Certified Buyer' }],
    mappings,
  ];
}

const without = (row: Row, fields: string[]): Row => ({
  ...row,
  ...Object.fromEntries(fields.map((field) => [field, null])),
});

node.get('recruitment/getSelectCandidateDetails', ({ firm, me, query }) => {
  const application = entryOf(firm, query.shortlistid);
  if (!mayReadCandidate(firm, me, application)) return refuse(403, 'You are not allowed to see this candidate.');
  const recordsets = profileOf(firm, application);
  if (!mayReadPay(firm, me, application)) {
    recordsets[0] = recordsets[0].map((row) => without(row, payFields));
    recordsets[3] = recordsets[3].map((row) => without(row, ['CTC']));
    recordsets[5] = [];
  }
  return { recordsets };
});
