/*
 * Describes the recruitment requests for requisitions: the choices of a form, one requisition with
 * its skills and notes, the list, and the decisions of approvers. Functions here hand `call` a
 * description of a request and return its answer, and no state is kept between them. Where the
 * user's own ids or role are needed, the path, query or body is a function that takes them from
 * the user's fields, so callers don't pass them. Small builders hold what several requests share,
 * and some bodies wrap each value in a cell.
 */
import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import { valueCells } from '../cells';
import type { RRSRequest } from '../RecruitmentTemplates';
import type {
  BillingTypeItem,
  BusinessUnitItem,
  CancellationReasonRow,
  ClientItem,
  DomainItem,
  EmploymentTypeItem,
  ExpertiseItem,
  HiringReasonItem,
  JobLocationItem,
  MandatorySkill,
  OrgEmployee,
  PendingRRSItem,
  QualificationItem,
  RecruiterRow,
  RoleItem,
  RRSDetailRow,
  RRSDomainDetail,
  RRSNote,
  RRSReasonRequest,
  RRSSkillDetail,
  SkillItem,
} from './types';

/**
 * The base of the requests that set no overlay, or let their caller decide on it. `as const` keeps
 * the two texts as literal types when the object is spread into a request.
 */
const quiet = { base: 'NodeURL', as: 'node' } as const;
const node = { ...quiet, overlay: true } as const;

// What there is to choose from in an organisation

export { getOrganizations as GetAllOrganization, GetCurrencies } from '../services';

/** The services spell the organisation's name in the query in two ways. */
const ofEmployer =
  <Row>(path: string, name: 'employerid' | 'employerId') =>
  (employerId: Id) =>
    call<Row[]>({ ...node, get: path, query: { [name]: employerId } });

/**
 * The path and the spelling are fixed here, and the organisation comes with the later call:
 * GetClientMaster(5) asks for 'recruitment/getRRSClientMaster' with the query { employerid: 5 }.
 */
export const GetClientMaster = ofEmployer<ClientItem>('recruitment/getRRSClientMaster', 'employerid');
export const GetBusinessUnit = ofEmployer<BusinessUnitItem>('recruitment/getBusinessUnits', 'employerid');
export const GetPositionTitle = ofEmployer<RoleItem>('recruitment/getRoles', 'employerid');
export const GetBillingType = ofEmployer<BillingTypeItem>('recruitment/getBillingTypes', 'employerid');
export const GetHiringReason = ofEmployer<HiringReasonItem>('recruitment/getHiringReasons', 'employerid');
export const GetJobLocation = ofEmployer<JobLocationItem>('recruitment/getJobLocations', 'employerid');
/**
 * Here the name has a capital I, as it has for skills, domains and expertise. Both spellings
 * satisfy the type, so the compiler doesn't notice a mix-up.
 */
export const GetEmploymentTypes = ofEmployer<EmploymentTypeItem>('recruitment/getEmploymentTypes', 'employerId');
export const GetQualifications = ofEmployer<QualificationItem>('recruitment/getQualifications', 'employerid');
export const GetTechnicalSkills = ofEmployer<SkillItem>('recruitment/getTechnicalSkills', 'employerId');
export const GetDomains = ofEmployer<DomainItem>('recruitment/getDomains', 'employerId');
export const GetExpertise = ofEmployer<ExpertiseItem>('recruitment/getExpertiseLevel', 'employerId');

export const GetOrgEmployees = (organizationId: Id) =>
  call<OrgEmployee[]>({ ...quiet, get: at`recruitment/getOrganizationEmployees?organizationId=${organizationId}` });

/**
 * The rows hold an id and a type but no name. `demandedSkills` looks the names up in a list of
 * `SkillItem`, the row type of `GetTechnicalSkills`, and drops ids that it doesn't find there.
 */
export const GetMandatorySkills = (employerId: Id, roleId: Id) =>
  call<MandatorySkill[]>({
    ...quiet,
    get: at`recruitment/getMandatorySkills?employerId=${employerId}&roleId=${roleId}`,
  });

/** Which fields an organisation requires: a `PageConfig` as JSON text. */
export const GetPageConfig = (employerId: Id) =>
  call<{ ConfigValue: string }[]>({
    ...node,
    get: at`recruitment/getPageConfig?employerId=${employerId}&pageName=CreateRRS`,
  });

/**
 * Answers with a list, so the caller takes the id from a row and has to reckon with an empty list.
 */
export const GetWorkflowDetails = (employerId: Id, pageTitle: string) =>
  call<{ WorkflowId: Id }[]>({
    ...quiet,
    get: at`recruitment/getWorkFlowDetails?employerId=${employerId}&pageTitle=${pageTitle}`,
  });

// One requisition

export const GetRRSDetailsById = (rrsId: Id) =>
  call<RRSDetailRow[]>({
    ...node,
    get: 'recruitment/getRRSDetailsById',
    // The service wants the role under the name of the status.
    query: ({ Employerid, EmployeeID, RoleName }) => ({
      employerId: Employerid,
      employeeId: EmployeeID,
      rrsStatus: RoleName,
      rrsId,
    }),
    private: true,
  });

/**
 * Technical and soft skills come in one list; `bindRows` parts them by `SkillType`.
 */
export const GetRRSSkillDetails = (rrsId: Id) =>
  call<RRSSkillDetail[]>({ ...node, get: at`recruitment/getRrsSkillDetails?rrsId=${rrsId}` });

/**
 * Domains have an id field of their own, `TrrsDomainDetailsID`, which `bindRows` puts in the same
 * place as the id of a skill.
 */
export const GetRRSDomainDetails = (rrsId: Id) =>
  call<RRSDomainDetail[]>({ ...node, get: at`recruitment/getRrsDomainDetails?rrsId=${rrsId}` });

/**
 * `Answer` is the type of a row. The outer array holds the result sets and the inner one their
 * rows, so the first row of the second set is recordsets[1][0].
 */
const store = <Answer>(post: string) => {
  return (body: RRSRequest) => call<{ recordsets: Answer[][] }>({ ...node, post, body, private: true });
};

/** Makes a requisition for each position; each has a result set of its own. */
export const PostSaveRRS = store<{ RRSNumber: Id; RRSID: Id }>('recruitment/insertRRS');
/**
 * The answer is typed with the number only; of the three, `PostSaveRRS` alone declares an `RRSID`
 * as well.
 */
export const PostSubmitRRS = store<{ RRSNumber: Id }>('/recruitment/submitRRS');
export const PostUpdateRRS = store<{ RRSNumber: Id }>('recruitment/updateRRS');

/** `content` in Base64. */
export const PostDocument = (rrsId: Id, fileName: string, content: string) =>
  call({
    ...node,
    post: 'recruitment/uploadFileMobile',
    body: { employer: 1, rrsid: rrsId, documentType: 'RecruitmentManagement', fileName, imgsource: content },
    private: true,
  });

/** The cipher text of an amount. */
export const GetEncrypt = (amount: string) =>
  call<string>({ base: 'BaseURL', as: 'node', get: at`recruitment/encrypt/${amount}`, private: true });

/** The plain amount of a cipher text. */
export const GetDecrypt = (cipher: string) =>
  call<string>({ base: 'BaseURL', as: 'main', overlay: true, get: at`recruitment/decrypt/${cipher}`, private: true });

/**
 * With `overlay` set to false the notes are fetched without the overlay that is otherwise asked
 * for.
 */
export const GetRRSNotes = (rrsId: Id, overlay = true) =>
  call<RRSNote[]>({ ...quiet, overlay, get: at`recruitment/getRrsNotes?rrsId=${rrsId}` });

export const PostRRSNotes = (rrsId: Id, notes: string) =>
  call({
    ...node,
    post: 'recruitment/insertRrsNotes',
    // The author and the organisation are those of the user, whatever organisation the requisition
    // belongs to.
    body: ({ EmployeeID, Employerid }) => ({ rrsId, notes, createdBy: EmployeeID, employerId: Employerid }),
  });

// The list

export const GetRRSList = (employerId: Id, overlay = true) =>
  call<RRSDetailRow[]>({
    ...quiet,
    overlay,
    // The same service as in `GetRRSDetailsById`, but with `rrsId` fixed at 0 and the word "null"
    // as the status, where the other sends an id and the user's role. The organisation is the
    // caller's choice, while the employee is the user.
    get: ({ EmployeeID }) =>
      at`recruitment/getRRSDetailsById?employerId=${employerId}&employeeId=${EmployeeID}&rrsStatus=null&rrsId=0`,
    private: true,
  });

export const GetCancellationReason = () =>
  call<CancellationReasonRow[]>({
    ...node,
    // Unlike the lists made by `ofEmployer`, this one takes the organisation from the user and
    // can't be asked for another.
    get: ({ Employerid }) => at`recruitment/getCancellationReason?employerid=${Employerid}&isActive=true`,
  });

export const GetRecruiterList = () =>
  call<RecruiterRow[]>({
    ...node,
    // `recruiterOptions` turns these rows into labels and values. The flag is spelled `isactive`
    // here and `isActive` for the cancellation reasons.
    get: ({ Employerid }) => at`recruitment/getRecruitersList?employerid=${Employerid}&isactive=true`,
  });

/**
 * `comments` and `requestType` are both plain strings, so the compiler accepts them in the wrong
 * order.
 */
export const PostCloseRRS = (rrsId: Id, comments: string, reasonId: Id, requestType: string, isDeleted: 'Y' | 'N') =>
  call({
    ...node,
    post: '/recruitment/insertRRSCloseReason',
    // The return type holds the body to the same shape as that of `insertCancellationReason`,
    // whose callers build the cells themselves.
    body: ({ EmployeeID }): RRSReasonRequest =>
      valueCells({
        RRSId: rrsId,
        RrsTransid: 0,
        updatedby: EmployeeID,
        comments,
        CancelledReasonId: reasonId,
        RequestType: requestType,
        WorkflowId: 0,
        Isdeleted: isDeleted,
      }),
  });

/** Cancels a requisition, or deletes it if `Isdeleted` is "Y". */
export const insertCancellationReason = (body: RRSReasonRequest) =>
  call({ ...node, post: '/recruitment/insertCancellationReason', body });

/** `recruiterIds` with "," between them. */
export const PostAssignRecruiter = (rrsId: Id, recruiterIds: string, requestType: string, workflowId: Id) =>
  call({
    ...node,
    post: '/recruitment/insertRecruiterAssignDetails',
    // Several recruiters go out as one text in a single cell, such as "3,8". The status and the
    // position number are the same for each call.
    body: ({ EmployeeID, Employerid }) =>
      valueCells({
        RRSId: rrsId,
        RecruiterId: recruiterIds,
        RequestType: requestType,
        WorkflowId: workflowId,
        UpdatedBy: EmployeeID,
        RRsstatus: 'Allocated',
        PositionNo: 1,
        Employerid,
      }),
  });

// Approval

export const GetPendingRRS = () =>
  call<{ recordsets: [PendingRRSItem[]] }>({
    ...node,
    // The type promises exactly one result set, so the waiting requisitions are in recordsets[0].
    get: ({ EmployeeID }) => at`recruitment/getPendingRRSForApproval?employeeId=${EmployeeID}`,
  });

/**
 * Both decisions differ only in their path and in the key under which the user's words are sent,
 * so `comment` is an object with that key.
 */
const decideRRS = (post: string, transId: Id, comment: object) =>
  call<{ Message?: string }>({
    ...node,
    post,
    // These values go out plain, without the cells that closing and assigning use.
    body: ({ EmployeeID, Employerid }) => ({
      transId,
      employeeId: EmployeeID,
      ...comment,
      employerId: Employerid,
      requestType: 'RecruitmentManagement',
    }),
  });

export const PostApproveRRSRequest = (id: Id, comments: string) =>
  decideRRS('recruitment/approveSelectedRRSRequest', id, { comments });

/**
 * PostRejectRRSRequest(12, 'Too costly') sends transId 12 and rejectionReason 'Too costly'; an
 * approval has the words under `comments`.
 */
export const PostRejectRRSRequest = (id: Id, rejectionReason: string) =>
  decideRRS('recruitment/rejectSelectedRRSRequest', id, { rejectionReason });
