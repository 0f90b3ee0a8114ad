/*
 * Loads one HR interview and shows its sections and verdict for reading only. The interview comes
 * first, because the choice of sections, the ids for loading them and the verdict are all taken
 * from it. The sections are then narrowed to what the reader may see, loaded, and stripped of
 * unwritten entries before anything is drawn. The history that was loaded beforehand is passed in
 * and used twice, for loading the sections and for telling whether jobs and educations exist.
 */
import { StyleSheet, View } from 'react-native';

import { RecordView } from '@/component/list/RecordView';
import { Sections } from '@/component/screen/Sections';
import { sectionIcon } from '@/component/screen/sectionIcon';
import type { Id } from '@/core/types';
import { useRecord } from '@/core/useRecord';

import { verdictOf } from '../feedback';
import type { HRForm } from '../hr/hrForm';
import { HRSectionFacts } from '../hr/HRSectionFacts';
import { idsFor, loadSections, type loadHistory } from '../hr/loadHRFeedback';
import { hrSections, sectionsOf } from '../hr/sections';
import { getHrSectionList } from '../hr/services';
import { rowsOf } from '../loadFeedback';
import type { TemplateAnswerEntry } from '../questions';
import { getCandidateInterview } from '../services';
import { VerdictFacts } from '../Verdict';

interface HRSectionsViewProps {
  interviewId: Id;
  candidateMappingID: Id;
  /**
   * The sets of loadHistory, in its order: the second holds the jobs and the third the educations.
   */
  sectionContent: Awaited<ReturnType<typeof loadHistory>>;
  /** Whether one comes from an interview of HR's, or from an offer: others see no section that HR alone has filled. */
  isForHR: boolean;
}

/** Only what was written: no blank rows, and no question without its answer. */
function writtenIn(stored: HRForm, [, jobs, educations]: HRSectionsViewProps['sectionContent']): HRForm {
  // An empty or null answer is dropped together with its question. Jobs and educations are judged
  // by the history instead: if its set is missing or empty, whatever rows the stored form has are
  // left out.
  const answered = (answers: TemplateAnswerEntry[]) => answers.filter(({ answer }) => answer);
  return {
    ...stored,
    employmentDetails: jobs?.length ? stored.employmentDetails : [],
    educationalDetails: educations?.length ? stored.educationalDetails : [],
    personalityTraits: answered(stored.personalityTraits),
    miscellaneous: answered(stored.miscellaneous),
    panelFeedback: answered(stored.panelFeedback),
  };
}

/** What HR has found out, to read. Nothing stands here before it is there, a salary least of all. */
export function HRSectionsView({ interviewId, candidateMappingID, sectionContent, isForHR }: HRSectionsViewProps) {
  const loading = useRecord(async () => {
    const [interview] = await rowsOf(getCandidateInterview(interviewId, candidateMappingID, true));
    // Without an interview there is nothing to derive sections or ids from, so the loading ends
    // here with null.
    if (!interview) return null;
    // Only readers from HR cause this request; for others sectionsOf gets an empty list and has
    // just the interview to go by.
    const listed = isForHR ? await rowsOf(getHrSectionList(interview.CandidateId)) : [];
    // This has to happen before loadSections, which is given the narrowed list. Filtering only
    // when drawing would still load the section for readers who are not to see it.
    const sections = sectionsOf(listed, interview).filter((key) => isForHR || key !== 'otherInformation');
    const shown = await loadSections(interview, sectionContent, sections, idsFor(interview), true, true);
    return { ...shown, stored: writtenIn(shown.stored, sectionContent), sections, verdict: verdictOf(interview) };
  });
  return (
    <RecordView of={loading}>
      {({ stored, lists, scale, comments, sections, verdict }) => (
        <View style={styles.view}>
          <Sections
            isLow
            style={styles.sections}
            sections={sections.map((section) => ({
              key: section,
              title: hrSections[section].title,
              left: sectionIcon(hrSections[section].icon),
              render: () => <HRSectionFacts isCompared {...{ section, lists, scale, comments }} form={stored} />,
            }))}
          />
          <VerdictFacts isHR isCompared form={verdict} scale={scale} />
        </View>
      )}
    </RecordView>
  );
}

const styles = StyleSheet.create({ view: { paddingVertical: 8 }, sections: { gap: 10 } });
