import { outside, perFirm } from './kit';
import type { Firm } from './state';

interface Mail {
  to: string;
  subject: string;
  text: string;
}

/** What the firm has sent. Nothing leaves the machine: GET /practice/mails shows all of it. */
const mails = perFirm((): Mail[] => []);

export const sendMail = (firm: Firm, mail: Mail) => void mails(firm).push(mail);

outside('practice').get('mails', ({ state }) => state.firms.flatMap(mails));
