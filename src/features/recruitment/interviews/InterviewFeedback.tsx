import { RecordView } from '@/component/list/RecordView';
import { Screen } from '@/component/screen/Screen';
import type { Given } from '@/core/routes';
import { useRecord } from '@/core/useRecord';

import { FeedbackForm } from './FeedbackForm';
import { FeedbackToRead } from './FeedbackToRead';
import { loadFeedback } from './loadFeedback';

/** What was found in an interview: to write for the panel, to read and decide on for recruiters. */
export function InterviewFeedback({ route }: Given<'TECHNICAL_INTERVIEW_FEEDBACK'>) {
  const { item } = route.params;
  const loading = useRecord(() => loadFeedback(item), { of: item.Interviewid });
  return (
    <Screen header_title={`Panel Feedback [${loading.record?.interview.LEVEL ?? ''}]`}>
      <RecordView of={loading}>
        {(loaded) => {
          const Feedback = loaded.rights.isReadOnly ? FeedbackToRead : FeedbackForm;
          return <Feedback loaded={loaded} shown={loading} />;
        }}
      </RecordView>
    </Screen>
  );
}
