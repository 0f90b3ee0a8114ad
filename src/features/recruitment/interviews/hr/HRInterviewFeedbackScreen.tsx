import { RecordView } from '@/component/list/RecordView';
import { Screen } from '@/component/screen/Screen';
import type { Given } from '@/core/routes';
import { useRecord } from '@/core/useRecord';

import { HRFeedbackForm } from './HRFeedbackForm';
import { HRFeedbackToRead } from './HRFeedbackToRead';
import { loadHRFeedback } from './loadHRFeedback';

/** What HR has found out about a candidate: to write for who held the interview, to read and decide on for recruiters. */
export function HRInterviewFeedbackScreen({ route }: Given<'HR_INTERVIEW_FEEDBACK'>) {
  const { data } = route.params;
  const loading = useRecord(() => loadHRFeedback(data), { of: data.Interviewid });
  return (
    <Screen header_title="HR-Interview Feedback">
      <RecordView of={loading}>
        {(loaded) => {
          const Feedback = loaded.rights.isReadOnly ? HRFeedbackToRead : HRFeedbackForm;
          return <Feedback loaded={loaded} shown={loading} />;
        }}
      </RecordView>
    </Screen>
  );
}
