import { DetailColumns } from '@/component/request/DetailColumns';
import { formatDate } from '@/core/dates';
import { showAlert, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { dial } from '@/core/text/contact';
import { openURL } from '@/core/text/links';

import { DetailLink } from '../DetailLink';
import { isMissing } from '../isMissing';
import { fileNameIn, openResume } from './documents';
import type { CandidateInterview } from './types';

interface InterviewFactsProps {
  interview: CandidateInterview;
  isHR?: boolean;
  /** Where there is other feedback to compare with. */
  onViewFeedback?: () => void;
}

const clock = (time: string) => formatDate(time, 'hh:mm A', 'UTC');

const join = ({ InterviewStatus, MeetingLink }: CandidateInterview) =>
  InterviewStatus === 'Cancelled'
    ? showAlert('Interview is Cancelled', '', 'OK')
    : openURL(MeetingLink!).catch(() => showFlashMessage('Can not open this url'));

/** HR's form has its own words, and parts several numbers with a comma. */
const words = {
  panel: { colon: ':', rrs: 'RRS', between: '/', wait: 'Downloading' },
  hr: { colon: ' :', rrs: 'RRS Details', between: ',', wait: 'Loading' },
};

/** Who is interviewed, for what, when and by whom. */
export function InterviewFacts({ interview, isHR, onViewFeedback }: InterviewFactsProps) {
  const { FirstName, LastName, Contactno, ResumePath, MeetingLink, Comments } = interview;
  const { colon, rrs, between, wait } = words[isHR ? 'hr' : 'panel'];
  const [phone] = String(Contactno ?? '').split(between);
  const name = [FirstName, LastName].filter(Boolean).join(' ');
  const hours = `${clock(interview.Fromtime)} - ${clock(interview.Totime)}`;
  const [resume] = useAction(() => openResume(interview, wait));
  // The panel is told why it cannot join; HR is shown no link.
  const isJoinShown = !isMissing(MeetingLink) && !(isHR && interview.InterviewStatus === 'Cancelled');
  const viewRequisition = () => RootNavigation.navigate(Routes.CreateRRS, { mode: 'vw', rrsId: interview.RRSId });
  return (
    <DetailColumns
      isLast
      items={[
        ['Candidate Name:', isHR ? name : <DetailLink key="" title={name} onPress={resume} />],
        !isMissing(phone) && [
          'Contact Number:',
          <DetailLink key="" role="link" title={phone.trim()} onPress={() => dial(phone)} />,
        ],
        [
          `Resume${colon}`,
          isMissing(ResumePath) ? '-' : <DetailLink key="" title={fileNameIn(ResumePath)} onPress={resume} />,
        ],
        onViewFeedback && [`Feedback${colon}`, <DetailLink key="" title="View Feedback" onPress={onViewFeedback} />],
        [`${rrs}${colon}`, <DetailLink key="" title={interview.RRSTitle} onPress={viewRequisition} />],
        [`Date${colon}`, formatDate(interview.Interviewdate, 'DD-MMM-YYYY', 'written')],
        [`Time${colon}`, isHR ? `${hours} ${interview.timeZone ?? ''}`.trim() : hours],
        [`Interview Mode${colon}`, interview.ModeOfInterview],
        isJoinShown && [
          `Meeting Details${colon}`,
          <DetailLink key="" title="Join" onPress={() => void join(interview)} />,
        ],
        [`Interview Panel${colon}`, interview.InterviewPanelName],
        !isMissing(Comments) && [isHR ? 'Recruiter Comments' : 'Recruiter Comments:', Comments, 'wide'],
      ]}
    />
  );
}
