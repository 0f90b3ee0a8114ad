import { pdf } from '../documents';
import { node, perFirm, refuse } from '../kit';
import type { Person } from '../people';
import type { Firm } from '../state';

export interface RecruitmentFile {
  bytes: Buffer;
  /** Whether this person may open it. */
  mayRead: (me: Person) => boolean;
}

/** Where documents of a kind lie. Some callers leave out the last sign of a folder, others write one too many. */
const folders: Record<string, string> = {
  AddCandidateDetails: 'D:\\Recruitment\\Candidates\\',
  CandidateShortlisting: 'D:\\Recruitment\\Candidates\\',
  CandidateOfferLetter: 'D:\\Recruitment\\Offer Letters\\',
  'Candidate Referral': 'D:\\Recruitment\\Referrals\\',
  OfferLetter: 'D:\\Recruitment\\Salary Slips\\',
  OfferAcceptanceLetter: 'D:\\Recruitment\\Acceptances\\',
  CTCExpectation: 'D:\\Recruitment\\Offers\\',
  Feedback: 'D:\\Recruitment\\Feedback\\',
  RecruiterPanelFile: 'D:\\Recruitment\\Panel Files\\',
};

node.get('recruitment/getDocumentPath', ({ query }) => {
  const DocumentPath = folders[query.documentType];
  return DocumentPath ? [{ DocumentPath }] : [];
});

const files = perFirm(() => new Map<string, RecruitmentFile>());
const plain = (path: string) => path.replace(/\\+/g, '\\');

/** Keeps a file, or a text as one, under its path; another one that lies there is replaced. */
export function keepFile(
  firm: Firm,
  kind: string,
  path: string,
  content: string | Buffer,
  mayRead: RecruitmentFile['mayRead'],
) {
  const whole = plain(`${folders[kind] ?? ''}\\${path}`);
  files(firm).set(whole, { bytes: typeof content === 'string' ? pdf(content) : content, mayRead });
  return whole;
}

function readable(firm: Firm, me: Person, path: string) {
  const file = files(firm).get(plain(path)) ?? refuse(404, 'File not found.');
  return file.mayRead(me) ? file.bytes : refuse(403, 'You are not allowed to open this file.');
}

node.as('secure+node').get('recruitment/exportFile', ({ firm, me, query }) => {
  const bytes = new Uint8Array(readable(firm, me, query.filePath));
  return new Response(bytes, { headers: { 'Content-Type': 'application/pdf' } });
});
node.post('recruitment/getFileInBytes', ({ firm, me, body }) => readable(firm, me, body.filePath).toString('base64'));
