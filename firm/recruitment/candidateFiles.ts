import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { CandidateAttachments } from '@/features/recruitment/candidates/types';

import { node, perFirm } from '../kit';
import type { Firm } from '../state';
import { applications, applicationsOf, nameOf, type Candidate } from './candidates';
import { keepFile } from './files';
import { mayReadCandidate, mayReadPay } from './readers';

/** Names of files in pictures/people; the others have sent no photo. */
const photos: Record<number, string> = {
  501: 'leonie-straathof',
  504: 'ottavio-lindenmayer',
  522: 'dario-quintanilla',
};

const photoOf = (candidate: Candidate) => (photos[candidate.id] ? `Photos\\${nameOf(candidate)}.png` : '');

/** Who has more than a resume here. An empty path belongs to a document that was lost. */
const papers: Record<number, Omit<CandidateAttachments, 'ResumePath'>> = {
  704: {
    SalaryPath: 'Ottavio Lindenmayer\\Salary slip January.pdf',
    OfferAcceptancePath: null,
    OfferLetterPath: 'Ottavio Lindenmayer\\Offer.pdf',
  },
  753: { SalaryPath: 'Benedikt Oostergaard\\Salary slip.pdf', OfferAcceptancePath: null, OfferLetterPath: null },
};
const kinds = [
  ['SalaryPath', 'OfferLetter'],
  ['OfferAcceptancePath', 'OfferAcceptanceLetter'],
  ['OfferLetterPath', 'CandidateOfferLetter'],
] as const;

const keepAll = perFirm((firm: Firm) => {
  for (const application of applications(firm)) {
    const { candidate, id } = application;
    if (photos[candidate.id]) {
      const picture = readFileSync(join(__dirname, `../pictures/people/${photos[candidate.id]}.png`));
      keepFile(firm, 'CandidateShortlisting', photoOf(candidate), picture, (me) =>
        applications(firm).some((one) => one.candidate === candidate && mayReadCandidate(firm, me, one)),
      );
    }
    for (const [field, kind] of kinds) {
      const path = papers[id]?.[field];
      if (path) keepFile(firm, kind, path, `${kind}: ${nameOf(candidate)}`, (me) => mayReadPay(firm, me, application));
    }
  }
  return true;
});

node.get('recruitment/getCandidateImage', ({ firm, me, query }) => {
  keepAll(firm);
  const [{ candidate }] = applicationsOf(firm, me, query.candidateId);
  return [{ photoPath: photoOf(candidate) }];
});

node.get('recruitment/getCandidateAttachments', ({ firm, me, query }): CandidateAttachments[] => {
  keepAll(firm);
  const own = applicationsOf(firm, me, query.candidateid);
  const application = own.find(({ shortlist }) => String(shortlist?.id) === query.shortlistId) ?? own[0];
  const none = { SalaryPath: null, OfferAcceptancePath: null, OfferLetterPath: null };
  const others = mayReadPay(firm, me, application) ? papers[application.id] : none;
  return [{ ResumePath: application.resume, ...none, ...others }];
});
