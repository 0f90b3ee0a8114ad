import { useState, type ReactNode } from 'react';

import AppConstants from '@/core/AppConstants';
import { log } from '@/core/log';
import { showAlert, showFlashMessage, whileBusy } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { isRefused } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import { recordsIn } from '@/core/useList';

import { AssessmentPopup } from './assess/AssessmentPopup';
import { UnsentAnswers } from './assess/UnsentAnswers';
import { GetSessionWaiverDetails, GetTrainingAssessmentList } from './services';
import type { AssessmentQuestion, SessionWaiverDetails, TrainingRecord } from './types';
import { readUnsent, send, sendAgain, type AnsweredTest } from './unsent';
import { trainingsChanged } from './useTrainings';
import { SessionWaiverPopup } from './waiver/SessionWaiverPopup';
import { TrainingVideoPlayer } from './watch/TrainingVideoPlayer';

/** What people do with their own trainings, from the buttons of a card. */
export interface TrainingActions {
  /** Opens the player. */
  play: (training: TrainingRecord) => void;
  /** Opens the test: `CNST_PRE_ASSESSMENT_TYPE` or `CNST_POST_ASSESSMENT_TYPE`. */
  assess: (training: TrainingRecord, type: number) => void;
  /** Opens the form for missed sessions. */
  explain: (training: TrainingRecord) => void;
}

interface Opened {
  training: TrainingRecord;
  /** One of these; without any, the player. */
  test?: { type: number; questions: AssessmentQuestion[] };
  unsent?: AnsweredTest;
  waiver?: SessionWaiverDetails;
}

/** `const [actions, popups] = useTrainingActions()`, with `{popups}` below the list. */
export function useTrainingActions(): [TrainingActions, ReactNode] {
  const [opened, setOpened] = useState<Opened>();
  const close = () => setOpened(undefined);

  async function showTest(training: TrainingRecord, type: number) {
    const { payload } = await GetTrainingAssessmentList(training.TrainingId, type);
    if (payload) setOpened({ training, test: { type, questions: recordsIn(payload) } });
  }

  const [handIn] = useAction(async (training: TrainingRecord, test: AnsweredTest, post: typeof sendAgain = send) => {
    close();
    try {
      await whileBusy(() => post(test), 'Please wait...');
    } catch (failure) {
      if (isRefused(failure)) throw failure;
      return setOpened({ training, unsent: test });
    }
    await showTest(training, test.type).catch((failure) => {
      log('The result of a test could not be loaded', failure);
      showFlashMessage('Your answers have been sent, but the result could not be loaded.');
    });
  });

  const [assess] = useAction(async (training: TrainingRecord, type: number) => {
    const isThis = (one: object): one is AnsweredTest =>
      'answers' in one &&
      'type' in one &&
      one.type === type &&
      sameId((one as AnsweredTest).trainingId, training.TrainingId);
    const waiting = (await readUnsent()).find(isThis);
    if (waiting) void handIn(training, waiting, sendAgain);
    else await showTest(training, type);
  });

  const [explain] = useAction(async (training: TrainingRecord) => {
    const { payload } = await GetSessionWaiverDetails(training.TrainingId);
    if (payload) setOpened({ training, waiver: payload });
  });

  const actions: TrainingActions = {
    play: (training) => setOpened({ training }),
    assess: (training, type) => void assess(training, type),
    explain: (training) => void explain(training),
  };
  return [actions, opened && <Popup opened={opened} onClose={close} onHandIn={handIn} />];
}

interface PopupProps {
  opened: Opened;
  onClose: () => void;
  onHandIn: (training: TrainingRecord, test: AnsweredTest, post?: typeof sendAgain) => void;
}

function Popup({ opened: { training, test, unsent, waiver }, onClose, onHandIn }: PopupProps) {
  const lookup = useStore((state) => state.trainingLookup);
  if (unsent) {
    return (
      <UnsentAnswers
        trainingName={training.TrainingName}
        onTryAgain={() => onHandIn(training, unsent, sendAgain)}
        onClose={onClose}
      />
    );
  }
  if (test) {
    const { type, questions } = test;
    return (
      <AssessmentPopup
        type={type}
        assessments={questions}
        trainingObj={training}
        onClose={onClose}
        onPressSubmit={(answers) =>
          onHandIn(training, {
            kind: 'test',
            trainingId: training.TrainingId,
            trainingName: training.TrainingName,
            assignmentId: questions[0].AssignmentID,
            type,
            answers,
          })
        }
      />
    );
  }
  if (waiver) {
    const isReason = ({ LookupParentId, SubParentId }: (typeof lookup)[number]) =>
      Number(LookupParentId) === AppConstants.CNST_WAIVER_REASON && Number(SubParentId) === 0;
    return (
      <SessionWaiverPopup
        trainingId={training.TrainingId}
        arrCategory={lookup.filter(isReason)}
        sessionObj={waiver}
        onClose={onClose}
      />
    );
  }
  return (
    <TrainingVideoPlayer
      trainingObj={training}
      onClose={onClose}
      onPlaybackFinished={() => {
        onClose();
        if (training.PostAssesmentRequired) setTimeout(offerPostAssessment, 1000);
      }}
    />
  );
}

const offerPostAssessment = () =>
  showAlert(
    'Training',
    'Post assessment available for the training you just completed. Please attempt the assessment.',
    'Ok',
    undefined,
    undefined,
    trainingsChanged,
  );
