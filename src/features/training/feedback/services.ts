import type { AnswerEntry } from '@/controls/answers/types';
import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import { trainingAlone } from '../services';
import type { Flag } from '../types';
import type { TrainingFeedbackForm } from './types';

export const GetFeedbackQuestions = (trainingId: Id) =>
  call<TrainingFeedbackForm>({
    base: 'TrainingURL',
    as: 'main',
    get: '/training/getTrainingFeedbackQList',
    query: ({ EmployeeID }) => ({ trid: trainingId, eid: EmployeeID }),
    overlay: true,
  });

export const PostSubmitFeedback = (trainingId: Id, isTrainer: Flag, answers: readonly AnswerEntry[]) =>
  call({
    ...trainingAlone,
    post: 'training/submitFeedbackDetails',
    body: ({ EmployeeID, Employerid }) => ({
      trainingId,
      employeeId: EmployeeID,
      employerId: Employerid,
      isTrainer,
      options: answers,
    }),
    overlay: true,
  });
