import { useState } from 'react';
import { Keyboard } from 'react-native';

import { DetailColumns } from '@/component/request/DetailColumns';
import { sectionIcon } from '@/component/screen/sectionIcon';
import { showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { statusOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useSending } from '@/core/sending/useSending';
import { useForm } from '@/core/useForm';
import type { Changed } from '@/core/useList';

import type { Verdict } from '../feedback';
import { FeedbackButtons } from '../FeedbackButtons';
import { FeedbackLayout } from '../FeedbackLayout';
import { firstUnanswered } from '../questions';
import { VerdictFields } from '../Verdict';
import { hrFaults, type HRFault, type HRForm, type ShownFault } from './hrForm';
import { HRSectionFields } from './HRSectionFields';
import type { LoadedHRFeedback } from './loadHRFeedback';
import { createHRSaving } from './saveHRFeedback';
import { hrSections, type SectionKey } from './sections';

const questionSections = ['personalityTraits', 'miscellaneous', 'panelFeedback'] as const;

interface HRFeedbackFormProps {
  loaded: LoadedHRFeedback;
  /** How it is loaded. */
  shown: Changed<{ rights: { canDecide: boolean } } | undefined>;
}

/** Where who held the HR interview writes down all that was said. */
export function HRFeedbackForm({ loaded, shown }: HRFeedbackFormProps) {
  const { sections, scale, rejection } = loaded;
  const [given, setGiven] = useState({ form: loaded.stored, verdict: loaded.verdict });
  const [isHandedIn, setHandedIn] = useState(false);
  const { form, change, reset } = useForm<HRForm>(given.form, { asksToLeave: !isHandedIn });
  const verdict = useForm<Verdict>(given.verdict, { asksToLeave: !isHandedIn });
  const [comments, setComments] = useState(loaded.comments);
  const [saving, begin] = useSending('saving', () => createHRSaving(loaded));
  const [open, setOpen] = useState<readonly (string | number)[]>([]);
  const [fault, setFault] = useState<ShownFault>();

  /** Whether nothing is wrong; else it is told, and the first section opens in which something is. */
  const passes = (faults: HRFault[]) => {
    const [first] = faults;
    if (first) showFlashMessage(first.words);
    setFault(first && { ...first, mark: {} });
    if (first && !open.includes(first.section)) setOpen([...open, first.section]);
    return !first;
  };

  const isComplete = () => {
    const unanswered = questionSections
      .filter((section) => sections.includes(section))
      .flatMap((section): HRFault[] => {
        const missing = firstUnanswered(form[section]);
        return missing ? [{ section, words: `Please answer for question ${missing.question}` }] : [];
      });
    return (
      passes([...hrFaults(form, sections), ...unanswered]) &&
      verdict.passes(({ ratingDetailId }) => [['ratingDetailId', !Number(ratingDetailId), 'Rating value is required']])
    );
  };
  /** A rating without its skill would be stored where nobody sees it. */
  const isNamed = () =>
    passes(
      hrFaults(
        form,
        sections.filter((section) => section === 'hrSoftSkillsDetails'),
      ),
    );

  const [store, isStoring] = useAction(async (isSubmit: boolean) => {
    if (!(isSubmit ? isComplete() : isNamed())) return;
    Keyboard.dismiss();
    await begin();
    let now = form;
    const keep = (stored: HRForm, earlier: typeof comments) => {
      now = stored;
      change(stored);
      setComments(earlier);
    };
    // Also between the calls, so that nobody leaves in the middle.
    await whileBusy(() => saving.store(loaded, form, verdict.form, isSubmit, keep)).catch((refusal) => {
      if (statusOf(refusal) === 409) shown.reloadAfterChange();
      setHandedIn(saving.isHandedIn());
      throw refusal;
    });
    showFlashMessage(`Interview feedback ${isSubmit ? 'submitted' : 'saved'} successfully`);
    setGiven({ form: now, verdict: verdict.form });
    reset();
    verdict.reset();
    if (isSubmit) RootNavigation.goBack();
  });

  // One function for all sections: what is typed in one draws no other anew.
  const fill = (section: SectionKey, part: Partial<HRForm>) => {
    setFault((shown) => (shown?.section === section ? undefined : shown));
    change(part);
  };
  const sectionOf = (section: SectionKey) => ({
    key: section,
    title: hrSections[section].title,
    left: sectionIcon(hrSections[section].icon),
    hasFault: fault?.section === section,
    render: () => (
      <HRSectionFields
        {...{ section, loaded, form, comments }}
        fault={fault?.section === section ? fault : undefined}
        onChange={fill}
      />
    ),
  });

  return (
    <FeedbackLayout
      isHR
      {...{ loaded, open }}
      isBusy={isStoring || isHandedIn}
      form={verdict.form}
      sections={sections.map(sectionOf)}
      onChange={setOpen}
      bar={<FeedbackButtons {...{ store, isStoring }} submitOnly={isHandedIn} />}
    >
      <VerdictFields isHR fields={verdict} scale={scale} />
      {!!rejection && <DetailColumns items={[['Interview Feedback Rejection Reason:', rejection, 'long']]} />}
    </FeedbackLayout>
  );
}
