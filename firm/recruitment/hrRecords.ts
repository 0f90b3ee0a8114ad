import { seal } from '../amounts';
import { day } from '../kit';
import type { Firm } from '../state';
import { applications, type Application } from './candidates';

type Row = Record<string, any>;
/** Fixed and variable. */
type Pay = [fixed: string, variable: string];

/** What HR had talked about with candidates before the firm begins, as far as it leads to an offer. */
const talks: Record<number, { current: Pay; expected: Pay; negotiated: Pay; joining: number; moving: number }> = {
  708: {
    current: ['46,000', '4000'],
    expected: ['56000', '6000'],
    negotiated: ['52000', '5000'],
    joining: 1500,
    moving: 0,
  },
  712: {
    current: ['46,000', '4000'],
    expected: ['56000', '6000'],
    negotiated: ['50000', '4000'],
    joining: 0,
    moving: 0,
  },
  709: { current: ['39000', '0'], expected: ['47000', '2500'], negotiated: ['45500', '2500'], joining: 0, moving: 0 },
  710: {
    current: ['71000', '9000'],
    expected: ['82000', '8000'],
    negotiated: ['78000', '8000'],
    joining: 3000,
    moving: 3500,
  },
  // Amounts as the services have them, too: one of them says that there is none, another was never stored.
  711: {
    current: ['1,500,000', '12.5'],
    expected: ['58000', 'null'],
    negotiated: ['54000', ''],
    joining: 0,
    moving: 2400,
  },
};

const sealed = ([fixed, variable]: Pay) => [fixed, variable].map((amount) => amount && seal(amount));

/** By the calls that store them. */
export const hrRecordsOf = (firm: Firm) =>
  new Map(
    applications(firm).flatMap((application): [Application, Record<string, Row[]>][] => {
      const talk = talks[application.id];
      if (!talk) return [];
      const [current, expected, negotiated, recommended] = [
        talk.current,
        talk.expected,
        talk.negotiated,
        talk.negotiated,
      ].map(sealed);
      const id = application.id * 10;
      const title = application.requisition.values.designationid;
      const employment = {
        EmployerDetailId: id,
        EmployerName: 'Nordkaj Castings',
        LocName: 'Aarhaven',
        Fromdate: '2019-04-01T00:00:00.000Z',
        Todate: '2026-02-28T00:00:00.000Z',
        LeaveReason: 'Wants to lead a team',
        EmpGap: 'N',
        empGapReason: '',
      };
      const personal = {
        PersonalDetailId: id,
        HomeTown: 'Porto',
        CurrentLocName: 'Aarhaven',
        MaritalStatus: 2,
        FamilyDet: 'Married, one child',
        MedicalHist: 'None',
        Tenure: 0,
        Age: 0,
      };
      const job = {
        JobFitId: id,
        Relocate: 'Y',
        Onsite: 1,
        CoTransport: 'N',
        CoGuestHouse: 'N',
        StartTime: '1990-01-01T08:00:00.000Z',
        EndTime: '1990-01-01T16:30:00.000Z',
        VacationFrom: '',
        VacationTo: '',
        OtherDetails: '',
        FlexibleTiming: '',
      };
      const pay = {
        CTCDetailId: id,
        CurrentDesignation: title,
        CurrentCTCCurrency: 1,
        CurrentFixCTC: current[0],
        CurrentVariableCTC: current[1],
        CurrentJoiningBonus: 0,
        CurrentRelocationCharges: 0,
        ExpectedDesignation: title,
        ExpectedCTCCurrency: 1,
        ExpectedFixctc: expected[0],
        ExpectedVariablectc: expected[1],
        ExpectedJoiningBonus: 0,
        ExpetctedRelocationCharges: 0,
        NegotiatedDesignation: title,
        NegotiatedCTCCurrency: 1,
        NegotiatedFixCTC: negotiated[0],
        NegotiatedVariableCTC: negotiated[1],
        NegotiatedJoiningBonus: talk.joining,
        NegotiatedRelocationCharges: talk.moving,
        NoticePeriod: 60,
        NoticePeriodComment: '',
        DateOfJoining: day(84).format('DD-MMM-YYYY'),
        DateOfJoiningComment: '',
      };
      const recommendation = {
        RecommendationId: id,
        RecommendedRole: title,
        RecommendedCTCCurrency: 1,
        recommendedFixCTC: recommended[0],
        recommendedVariableCTC: recommended[1],
        JoiningBonus: talk.joining,
        RelocationCharges: talk.moving,
      };
      const records = {
        insertHREmploymentDetails: [employment],
        insertHRPersonalDetails: [personal],
        insertHROtherDetails: [job],
        insertHRCTCDetails: [pay],
        insertHRRecommendationDetails: [recommendation],
      };
      return [[application, records]];
    }),
  );
