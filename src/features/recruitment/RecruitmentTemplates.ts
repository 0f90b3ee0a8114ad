import type { PickedFile } from '@/controls/documents/attachments';
import type { Id } from '@/core/types';

import { cells } from './cells';
import { feedbackTemplates } from './interviews/feedbackTemplates';
import { hrTemplates } from './interviews/hr/hrTemplates';

/** What the firm's services read as "no amount". The app never reads a cipher itself. */
export const noAmount = 'Qm5vQW1vdW50R2l2ZW5CeUFueW9uZTAx';

/** An entry of a list from which several can be picked. */
export interface PickerItem {
  label: string;
  value: Id;
  isDisabled: boolean;
  isFixed: boolean;
}

const entries = (...names: string[]) => names.map((name, i) => ({ id: i + 1, name }));

/** The records that the recruitment screens edit, as they begin. Each call makes a new one. */
export const RecruitmentTemplates = {
  /** A requisition. */
  defaultObject: () => ({
    ...cells({
      rRSTitle: '',
      rRSCreatedBy: '' as Id,
      employerId: '' as Id,
      businessUnitid: '' as Id,
      projectName: '',
      clientName: '',
      rRSApprovedDocPath: '',
      /** The position title itself, not its id. */
      designationid: '',
      noOfPositions: '' as Id,
      hiringReasonID: '' as Id,
      jobLocation: '' as Id,
      workTimingFrom: '',
      workTimingTo: '',
      /** As shown: "09:30 AM". */
      startTime: '',
      endTime: '',
      onsiteTravel: 'N' as 'Y' | 'N',
      technology: '',
      billingid: '' as Id,
      billingStartDate: '',
      billingEndDate: '',
      resourceRequiredFrom: '',
      resourceRequiredTo: '',
      /** Amounts are held as the firm's cipher texts. */
      minCTC: noAmount,
      maxCTC: noAmount,
      cTCCurrency: '' as Id,
      l1Reporting: '' as Id,
      l2Reporting: '' as Id,
      rRSStatus: '',
      minYrsofExp: '' as Id,
      maxYrsOfExp: '' as Id,
      /** Ids with "," between them. */
      requiredEducation: '',
      domainSpecificReq: '',
      toolKnowledgeReq: '',
      coreResponsibilities: '',
      rRSSkillDetails: '',
      rRSSDomainDetails: '',
      workflowid: '' as Id,
      requestType: 'RecruitmentManagement',
      hiringManager: '' as Id,
      /** The resume selectors: ids with "," between them. */
      approvedBy: '',
      rRSId: '' as Id,
      notes: '',
      childUpdate: 'N',
      rRSNumber: '' as Id,
      employmentType: '' as Id,
      jobDescription: '',
    }),
    selectedApproverList: [] as PickerItem[],
    selectedEducations: [] as PickerItem[],
    encryptedMinCTC: '',
    encryptedMaxCTC: '',
    /** The amounts in plain digits. */
    ...cells({ minCTCInput: '', maxCTCInput: '' }),
    showUpload: true,
    uploadedFile: null as PickedFile | null,
    rrsId: '' as Id,
    currency: '',
    selectedRecruiterList: [] as PickerItem[],
    ...cells({ rrsRecruiters: '', rrsAllocationWfId: '0' as Id, parentRRSId: '0' as Id }),
  }),

  /** The referral of a candidate. */
  getJobPostingsObj: (employeeId: Id, workflowId: Id, employerId: Id) =>
    cells({
      rRSId: 0 as Id,
      rRSJobId: 0 as Id,
      candidateFirstName: '',
      candidateLastName: '',
      candidateEmailid: '',
      candidateContactno: '',
      technology: '',
      uploadResume: '',
      alternativeContactNumber: '',
      currentLocation: '',
      candidateYrsOfexp: 0 as Id,
      relevantExperience: 0 as Id,
      referredby: employeeId,
      createdBy: employeeId,
      empId: employeeId,
      dOB: '',
      requestType: 'RRSCANDIDATEREFERRAL',
      workflowId,
      employerId,
    }),

  maritalStatuses: () => entries('Single', 'Married', 'Widow', 'Separated'),
  courseNature: () => entries('Fulltime', 'Part Time', 'Distance Learning'),
  onSiteList: () => entries('Short Term', 'Long term', 'Not Ready', 'Long term but only with family'),

  recruitmentPhases: () => ({
    applications: 'Applications',
    interview: 'Interview',
    approvals: 'Approvals',
    shortlist: 'Shortlist',
    hire: 'Hire',
  }),

  ...feedbackTemplates,
  ...hrTemplates,
};

export type RRSRequest = ReturnType<typeof RecruitmentTemplates.defaultObject>;
export type JobReferral = ReturnType<typeof RecruitmentTemplates.getJobPostingsObj>;
