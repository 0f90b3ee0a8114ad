import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';

import AppConstants from '@/core/AppConstants';
import { processURL } from '@/core/client/processURL';
import { log } from '@/core/log';
import { flashFailure, flashWords } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { failure, isRefused } from '@/core/sending/result';
import { formatToDateTime } from '@/core/text/format';
import { recordsIn } from '@/core/useList';
import { credentialOf, getUserInfo } from '@/core/user';
import { lockOrientation, unlockAllOrientation } from '@/platform/orientation';
import type { VideoHandle } from '@/platform/video';

import { getQuizQuestions, GetQuizTrainingCompletionDetails, GetTrainingCompletionDetails } from '../services';
import type { QuizCheckpoint, QuizQuestion, TrainingRecord, TrainingVideo } from '../types';
import { readUnsent, send, sendUnsent } from '../unsent';
import { beginning, inOrder, isBlocked, nextVideo, passedQuiz, reportAt, without, type Report } from './playlist';

interface Loaded {
  videos: TrainingVideo[];
  isBlocked: boolean;
  /** Of the stream, without the video. */
  address: string;
  cookie: string;
}

/** What keeps the video from going on. */
interface Problem {
  text: string;
  /** The next try loads the training again, and then does this. */
  goOn?: (now: Loaded) => void;
  /** The next try tells the firm again that the video was watched, which has this length. */
  length?: number;
}

const detailsFailed = 'Error in getting video completion details';

async function load({ TrainingId }: TrainingRecord): Promise<Loaded> {
  await sendUnsent();
  const { payload } = await GetTrainingCompletionDetails(TrainingId);
  if (payload?.CompletionDetails === undefined) throw failure(0);
  const watched = (await readUnsent()).flatMap((one) => (one.kind === 'video' ? one.trainingDocumentId : []));
  const base = await processURL(AppConstants.TrainingURL);
  return {
    videos: recordsIn(payload.CompletionDetails).map((video) => ({
      ...video,
      IsCompleted: video.IsCompleted || watched.some((id) => sameId(id, video.TrainingDocumentId)),
    })),
    isBlocked: isBlocked(payload),
    address: `${base.replace('/api/', '')}/videoStream/api/video/streamvideo?id=`,
    cookie: credentialOf(getUserInfo()!, 'secure').cookie,
  };
}

const questionsOf = async (training: TrainingRecord['TrainingId'], { QuizNumber }: QuizCheckpoint) =>
  recordsIn((await getQuizQuestions(training, QuizNumber)).payload);

/** Plays the videos of a training one after the other, stops them for quizzes, and tells the firm what was watched. */
export function usePlayer(
  training: TrainingRecord,
  video: RefObject<VideoHandle | null>,
  onClose: () => void,
  onPlaybackFinished: () => void,
) {
  const { TrainingId, TrainingName, TrainingTypeCD } = training;
  const isOpen = useRef(true);
  const [loaded, setLoaded] = useState<Loaded>();
  const [current, setCurrent] = useState({ index: 0, startAt: 0, attempt: 0 });
  const [isPlaying, setPlaying] = useState(false);
  const [isWaiting, setWaiting] = useState(true);
  const [isReporting, setReporting] = useState(false);
  const [progress, setProgress] = useState({ position: 0, length: 0 });
  const [problem, setProblem] = useState<Problem>();
  const [quiz, setQuiz] = useState<{ checkpoint: QuizCheckpoint; questions: QuizQuestion[] }>();

  const pending = useRef<QuizCheckpoint[]>([]);
  const last = useRef<Report>(beginning);
  /** A quiz whose questions are on their way, or could not be loaded. */
  const due = useRef<{ checkpoint: QuizCheckpoint; hasFailed: boolean }>(undefined);
  /** The length of a video that has ended, as long as a quiz at its end is open. */
  const ended = useRef<number>(undefined);

  const shown = loaded?.videos[current.index];
  const isCompleted = !!shown?.IsCompleted;

  function show(index: number, startAt = 0) {
    last.current = { ...beginning, position: startAt - 1 };
    ended.current = undefined;
    setCurrent(({ attempt }) => ({ index, startAt, attempt: attempt + 1 }));
    setProgress({ position: startAt, length: 0 });
    setWaiting(true);
    setPlaying(false);
    setProblem(undefined);
  }

  const start = useEffectEvent(() => load(training));
  const begin = useEffectEvent(async (first: Loaded) => {
    if (Number(TrainingTypeCD) === AppConstants.CNST_TRAINING_TYPE_QUIZ) {
      const quizzes = GetQuizTrainingCompletionDetails(TrainingId).then(({ payload }) => inOrder(recordsIn(payload)));
      pending.current = await quizzes.catch((failure) => {
        log('The quizzes of a training could not be loaded', failure); // the videos play all the same
        return [];
      });
    }
    setLoaded(first);
    show(nextVideo(first.videos));
  });
  const giveUp = useEffectEvent((failure: unknown) => {
    log(detailsFailed, failure);
    if (!isOpen.current) return;
    flashWords(failure, detailsFailed);
    onClose();
  });
  useEffect(() => {
    isOpen.current = true;
    start().then(begin).catch(giveUp);
    return () => {
      isOpen.current = false;
    };
  }, []);

  // After "Try again" it goes on by itself.
  useEffect(() => {
    if (current.startAt) video.current?.play();
  }, [current, video]);

  useEffect(() => {
    if (!isCompleted) return;
    unlockAllOrientation();
    return () => lockOrientation();
  }, [isCompleted]);

  /** Asks how far the user is, which renews a dead session as well, and goes on from there. */
  async function reload(goOn: (now: Loaded) => void) {
    setProblem(undefined);
    try {
      const now = await load(training);
      setLoaded(now);
      goOn(now);
    } catch (failure) {
      log(detailsFailed, failure);
      setProblem({ text: detailsFailed, goOn });
    }
  }

  async function report(length: number) {
    const { videos } = loaded!;
    const { index } = current;
    const { TrainingDocumentId } = videos[index];
    setProblem(undefined);
    setReporting(true);
    try {
      await send({
        kind: 'video',
        trainingId: TrainingId,
        trainingName: TrainingName,
        trainingDocumentId: TrainingDocumentId,
        duration: formatToDateTime(length),
      });
    } catch (failure) {
      setReporting(false);
      log('A watched video could not be reported', failure);
      if (isRefused(failure)) return flashFailure(failure);
      const isThis = (one: TrainingVideo) => one.TrainingDocumentId === TrainingDocumentId;
      setLoaded({ ...loaded!, videos: videos.map((one) => (isThis(one) ? { ...one, IsCompleted: true } : one)) });
      setProblem({ text: 'Error in submitting playback details', length });
      return;
    }
    setReporting(false);
    if (!isOpen.current) return;
    if (index === videos.length - 1) onPlaybackFinished();
    else await reload((now) => show(nextVideo(now.videos, index)));
  }

  function complete(length: number) {
    if (!isCompleted) return void report(length);
    const next = nextVideo(loaded!.videos, current.index);
    if (next !== current.index) show(next);
  }

  function goOn() {
    due.current = undefined;
    if (ended.current === undefined) video.current?.play();
    else complete(ended.current);
    ended.current = undefined;
  }

  async function ask(checkpoint: QuizCheckpoint) {
    const isSecondTry = !!due.current;
    due.current = { checkpoint, hasFailed: false };
    let questions: QuizQuestion[];
    try {
      questions = await questionsOf(TrainingId, checkpoint);
    } catch (failure) {
      log('The questions of a quiz could not be loaded', failure);
      if (isSecondTry) return goOn();
      due.current = { checkpoint, hasFailed: true };
      return flashWords(failure, 'The questions could not be loaded. Press play to try again.');
    }
    if (!questions.length) return goOn();
    video.current?.fill(false); // the quiz would lie under it
    setQuiz({ checkpoint, questions });
  }

  /** Whether the video has come to a quiz, which then begins. */
  function stopsAt(position: number) {
    if (due.current) return true;
    const now = { position, time: Date.now() };
    const checkpoint = passedQuiz(pending.current, last.current, now);
    last.current = checkpoint ? reportAt(checkpoint, now.time) : now;
    if (!checkpoint) return false;
    pending.current = without(pending.current, checkpoint);
    video.current?.pause();
    void ask(checkpoint);
    return true;
  }

  return {
    loaded,
    shown,
    current,
    isCompleted,
    isPlaying,
    isWaiting: isWaiting || isReporting,
    progress,
    problem,
    quiz,
    move: (step: number) => show(current.index + step),
    tryAgain: ({ goOn, length }: Problem) => void (goOn ? reload(goOn) : report(length!)),
    press: () => {
      if (isPlaying) return video.current?.pause();
      if (due.current?.hasFailed) return void ask(due.current.checkpoint);
      if (due.current || isReporting) return;
      video.current?.play();
      if (isCompleted) video.current?.fill(true);
    },
    resume: () => {
      setQuiz(undefined);
      goOn();
    },
    /** For the video itself. */
    events: {
      onPlaying: setPlaying,
      onWaiting: setWaiting,
      onProgress: (position: number, length: number) => {
        setProgress({ position, length });
        if (position > 0 && !ended.current) stopsAt(position);
      },
      onEnd: (length: number) => {
        setProgress({ position: length, length });
        ended.current = length;
        if (stopsAt(Math.ceil(length))) return;
        ended.current = undefined;
        complete(length);
      },
      onFailure: () =>
        setProblem({
          text: 'The video could not be played.',
          goOn: () => show(current.index, progress.position),
        }),
    },
  };
}
