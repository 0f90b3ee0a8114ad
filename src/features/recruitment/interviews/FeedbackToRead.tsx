import { useState } from 'react';

import { sectionIcon } from '@/component/screen/sectionIcon';
import type { Changed } from '@/core/useList';

import { skillGroups } from '../skillGroups';
import type { LoadedFeedback } from './loadFeedback';
import { oneGroup, questionsKey } from './oneGroup';
import { ReadFeedback } from './ReadFeedback';
import { RatedSkills } from './SkillSection';
import { TemplateQuestionsForm } from './TemplateQuestionsForm';

interface FeedbackToReadProps {
  loaded: LoadedFeedback;
  /** How it is loaded. */
  shown: Changed<{ rights: { canDecide: boolean } } | undefined>;
}

/** What the panel has found, to read. */
export function FeedbackToRead({ loaded, shown }: FeedbackToReadProps) {
  const { scale, questions, stored } = loaded;
  const [open, setOpen] = useState<readonly (string | number)[]>([]);
  const skills = skillGroups.map(({ type, title, icon }) => ({
    key: type as string,
    title,
    left: sectionIcon(icon),
    render: () => <RatedSkills rows={stored[type]} scale={scale} />,
  }));
  const answers = {
    key: questionsKey,
    title: 'Panel Interview Feedback',
    left: sectionIcon('clipboard-text'),
    render: () => <TemplateQuestionsForm questions={questions} answers={stored.answers} />,
  };
  return (
    <ReadFeedback
      loaded={loaded}
      verdict={stored}
      sections={questions.length ? [...skills, answers] : skills}
      open={open}
      onChange={(keys) => setOpen(oneGroup(keys))}
      shown={shown}
    />
  );
}
