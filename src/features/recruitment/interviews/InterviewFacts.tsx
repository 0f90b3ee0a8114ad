import { DetailColumns } from '@/component/request/DetailColumns';
import { DetailLink } from '@/component/request/DetailLink';
import { dial } from '@/core/contact';
import { formatDate } from '@/core/dates';
import { openURL } from '@/core/links';
import { showAlert, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useAction } from '@/core/useAction';

import { isMissing } from '../isMissing';
import { fileNameIn, openResume } from './documents';
import type { CandidateInterview } from './types';

interface InterviewFactsProps {
  interview: CandidateInterview;
  /** Where there is other feedback to compare with. */
  onViewFeedback?: () => void;
}

const clock = (time: string) => formatDate(time, 'hh:mm A', 'UTC');

const join = ({ InterviewStatus, MeetingLink }: CandidateInterview) =>
  InterviewStatus === 'Cancelled'
    ? showAlert('Interview is Cancelled', '', 'OK')
    : openURL(MeetingLink!).catch(() => showFlashMessage('Can not open this url'));

/** Who is interviewed, for what, when and by whom. */
export function InterviewFacts({ interview, onViewFeedback }: InterviewFactsProps) {
  const { FirstName, LastName, Contactno, ResumePath, MeetingLink, Comments } = interview;
  const [phone] = String(Contactno ?? '').split('/');
  const [resume] = useAction(() => openResume(interview));
  const viewRequisition = () => RootNavigation.navigate(Routes.CreateRRS, { mode: 'vw', rrsId: interview.RRSId });
  return (
    <DetailColumns
      isLast
      items={[
        !!FirstName &&
          !!LastName && ['Candidate Name:', <DetailLink key="" title={`${FirstName} ${LastName}`} onPress={resume} />],
        !isMissing(phone) && [
          'Contact Number:',
          <DetailLink key="" title={phone.trim()} onPress={() => dial(phone)} />,
        ],
        ['Resume:', <DetailLink key="" title={fileNameIn(ResumePath)} onPress={resume} />],
        onViewFeedback && ['Feedback:', <DetailLink key="" title="View Feedback" onPress={onViewFeedback} />],
        ['RRS:', <DetailLink key="" title={interview.RRSTitle} onPress={viewRequisition} />],
        ['Date:', formatDate(interview.Interviewdate, 'DD-MMM-YYYY', 'written')],
        ['Time:', `${clock(interview.Fromtime)} - ${clock(interview.Totime)}`],
        ['Interview Mode:', interview.ModeOfInterview],
        !isMissing(MeetingLink) && [
          'Meeting Details:',
          <DetailLink key="" title="Join" onPress={() => void join(interview)} />,
        ],
        ['Interview Panel:', interview.InterviewPanelName],
        !isMissing(Comments) && ['Recruiter Comments:', Comments, 'wide'],
      ]}
    />
  );
}
