import { sectionIcon } from '@/component/screen/sectionIcon';
import type { Changed } from '@/core/useList';

import { isOpen } from '../feedbackTemplates';
import { ReadFeedback } from '../ReadFeedback';
import { AlternateOffer } from './AlternateOffer';
import { HRSectionFacts } from './HRSectionFacts';
import type { LoadedHRFeedback } from './loadHRFeedback';
import { hrSections } from './sections';

interface HRFeedbackToReadProps {
  loaded: LoadedHRFeedback;
  /** How it is loaded. */
  shown: Changed<{ rights: { canDecide: boolean } } | undefined>;
}

/** What HR has found out, to read. */
export function HRFeedbackToRead({ loaded, shown }: HRFeedbackToReadProps) {
  const { interview, rights, sections, stored, lists, scale, comments, questions, verdict } = loaded;
  return (
    <ReadFeedback
      isHR
      loaded={loaded}
      verdict={verdict}
      hasOpenTexts={isOpen(interview) && !rights.isForRecruiter}
      shown={shown}
      sections={sections.map((section) => ({
        key: section,
        title: hrSections[section].title,
        left: sectionIcon(hrSections[section].icon),
        render: () => (
          <>
            <HRSectionFacts {...{ section, lists, scale, comments, questions }} form={stored} />
            {section === 'ctcDetails' && (
              <AlternateOffer loaded={loaded} path={stored.ctcDetails[0].alternateofferDocPath.value} />
            )}
          </>
        ),
      }))}
    />
  );
}
