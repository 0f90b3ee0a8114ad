import { useState } from 'react';
import { Keyboard } from 'react-native';

import { DetailColumns } from '@/component/request/DetailColumns';
import { sectionIcon } from '@/component/screen/sectionIcon';
import { showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { statusOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useForm } from '@/core/useForm';
import type { Changed } from '@/core/useList';
import { useMarked } from '@/core/useMarked';
import { getUserInfo } from '@/core/user';

import { skillGroups } from '../skillGroups';
import { feedbackChecks, type Feedback } from './feedback';
import { FeedbackButtons } from './FeedbackButtons';
import { FeedbackLayout } from './FeedbackLayout';
import { withPaper, type LoadedFeedback } from './loadFeedback';
import { oneGroup, questionsKey } from './oneGroup';
import { firstUnanswered } from './questions';
import { createSaving } from './saveFeedback';
import { missingSkill, rowFault, skillFaults } from './skillRows';
import { SkillSection } from './SkillSection';
import { TemplateQuestionsForm } from './TemplateQuestionsForm';
import { VerdictFields } from './Verdict';

interface FeedbackFormProps {
  loaded: LoadedFeedback;
  /** How it is loaded. */
  shown: Changed<{ rights: { canDecide: boolean } } | undefined>;
}

/** Where the panel, or the recruiter in its place, writes down what was found. */
export function FeedbackForm({ loaded, shown }: FeedbackFormProps) {
  const { rights, scale, choices, questions, rejection } = loaded;
  const [isHandedIn, setHandedIn] = useState(false);
  const fields = useForm<Feedback>(loaded.stored, { asksToLeave: !isHandedIn });
  const { form, change, passes, reset } = fields;
  const [saving] = useState(createSaving);
  const [open, setOpen] = useState<readonly (string | number)[]>([]);
  /** The sections in which what is missing is marked. */
  const [checked, setChecked] = useState<readonly string[]>([]);
  const faults = skillFaults(form, choices);
  const unanswered = firstUnanswered(form.answers);
  /** The answer that the last "Submit" has asked for; it is shown when nothing else is missing. */
  const [asked, setAsked] = useState<{ answer?: typeof unanswered; isShown?: boolean }>({});

  const { mark: leadTo, faultOf } = useMarked<'row'>();
  const mark = (keys: readonly string[]) => {
    setChecked(keys);
    if (keys.length && keys[0] !== questionsKey) leadTo(keys[0], 'row');
    setOpen(oneGroup([...open, ...keys.toReversed()]));
  };

  /** A row without a skill would not be stored. */
  const isNamed = () => {
    const missing = missingSkill(form);
    if (!missing) return true;
    showFlashMessage(missing.words);
    mark([missing.type]);
    return false;
  };

  const isComplete = ({ interview }: LoadedFeedback) => {
    if (!isNamed()) return false;
    const [first] = faults;
    if (first) showFlashMessage(first.words); // the others are marked
    const attachment = rights.isFillIn ? (interview.RecruiterAttachment ?? null) : undefined;
    const isWhole = !first && passes((now) => feedbackChecks(now, attachment));
    if (unanswered) showFlashMessage(`Please answer for question ${unanswered.question}`);
    setAsked({ answer: unanswered, isShown: isWhole });
    mark([...faults.map(({ type }) => type), ...(unanswered ? [questionsKey] : [])]);
    return isWhole && !unanswered;
  };

  const [store, isStoring] = useAction(async (isSubmit: boolean) => {
    const now = isSubmit && rights.isFillIn ? await withPaper(loaded) : loaded;
    if (!(isSubmit ? isComplete(now) : isNamed())) return;
    Keyboard.dismiss();
    await (isSubmit ? saving.submit : saving.save)(now, form, getUserInfo()!).catch((refusal) => {
      if (statusOf(refusal) === 409) shown.reloadAfterChange();
      setHandedIn(saving.isHandedIn());
      throw refusal;
    });
    showFlashMessage(`Interview feedback ${isSubmit ? 'submitted' : 'saved'} successfully`);
    reset();
    RootNavigation.goBack();
  });

  const sections = skillGroups.map((group) => {
    const { type, title, icon } = group;
    const isChecked = checked.includes(type);
    return {
      key: type,
      title,
      left: sectionIcon(icon),
      hasFault: isChecked && (form[type].some(rowFault) || faults.some((fault) => fault.type === type)),
      render: () => (
        <SkillSection
          {...{ group, scale, isChecked }}
          fault={faultOf(type, 'row')}
          rows={form[type]}
          choices={choices[type]}
          onChange={(rows) => change({ [type]: rows })}
        />
      ),
    };
  });
  const questionSection = {
    key: questionsKey,
    title: 'Panel Interview Feedback',
    left: sectionIcon('clipboard-text'),
    hasFault: checked.includes(questionsKey) && !!unanswered,
    render: () => (
      <TemplateQuestionsForm
        questions={questions}
        answers={form.answers}
        onChange={(answers) => change({ answers })}
        missing={asked.answer}
        fault={asked.isShown ? asked : undefined}
      />
    ),
  };

  return (
    <FeedbackLayout
      {...{ loaded, form, open }}
      isBusy={isStoring || isHandedIn}
      sections={questions.length ? [...sections, questionSection] : sections}
      onChange={(keys) => setOpen(oneGroup(keys))}
      bar={<FeedbackButtons {...{ store, isStoring }} submitOnly={rights.isFillIn || isHandedIn} />}
    >
      <VerdictFields fields={fields} scale={scale} />
      {!!rejection && <DetailColumns items={[['Interview Feedback Rejection Reason', rejection, 'long']]} />}
    </FeedbackLayout>
  );
}
