import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { Video, type VideoHandle } from '@/platform/video';

import type { TrainingRecord } from '../types';
import { QuizOverlay } from './QuizOverlay';
import { usePlayer } from './usePlayer';

interface TrainingVideoPlayerProps {
  trainingObj: TrainingRecord;
  onClose: () => void;
  /** The last video was watched, and the firm knows it. */
  onPlaybackFinished: () => void;
}

/** The videos of a training. One can skip through a video only once it was watched. */
export function TrainingVideoPlayer({ trainingObj, onClose, onPlaybackFinished }: TrainingVideoPlayerProps) {
  const video = useRef<VideoHandle>(null);
  const player = usePlayer(trainingObj, video, onClose, onPlaybackFinished);
  const { loaded, shown, current, isCompleted, isPlaying, isWaiting, progress, problem, quiz } = player;
  const navigation = useNavigation();
  const leave = useEffectEvent(onClose);
  useEffect(() => navigation.addListener('blur', () => leave()), [navigation]); // it would begin anew afterwards
  const count = loaded?.videos.length ?? 0;
  const canPlay = !!shown && !loaded?.isBlocked;
  return (
    <PopupFrame title={trainingObj.TrainingName} onClose={onClose} style={[styles.frame, !!quiz && styles.tall]}>
      {loaded?.isBlocked && (
        <Text kind="small" style={styles.notice}>
          You are required to complete your pre-assessment before taking up this training.
        </Text>
      )}
      <View style={!!quiz && styles.quiz}>
        <View style={styles.screen}>
          {shown && (
            <Video
              key={`${shown.TrainingDocumentId} ${current.attempt}`}
              ref={video}
              address={loaded!.address + shown.DocumentId}
              cookie={loaded!.cookie}
              startAt={current.startAt}
              hasControls={isCompleted && canPlay}
              {...player.events}
            />
          )}
          {canPlay && !isCompleted && (
            <Pressable
              role="button"
              aria-label={isPlaying ? 'Pause' : 'Play'}
              onPress={player.press}
              style={[StyleSheet.absoluteFill, styles.middle]}
            >
              {!isPlaying && !isWaiting && <Disc />}
              {progress.position > 0 && <Bar isPlaying={isPlaying} {...progress} />}
            </Pressable>
          )}
          {canPlay && isCompleted && !isPlaying && !isWaiting && (
            <Pressable role="button" aria-label="Play" onPress={player.press}>
              <Disc />
            </Pressable>
          )}
          {loaded?.isBlocked && <View style={StyleSheet.absoluteFill} />}
          {shown && isWaiting && !problem && (
            <View style={[StyleSheet.absoluteFill, styles.middle, styles.untouched]}>
              <ActivityIndicator size="large" color={AppConstants.grayColor} aria-label="Loading" />
            </View>
          )}
          {problem && (
            <View role="alert" style={[StyleSheet.absoluteFill, styles.middle, styles.problem]}>
              <Text kind="name" style={styles.problemText}>
                {problem.text}
              </Text>
              <Button
                small
                button_title="Try again"
                onPress={() => player.tryAgain(problem)}
                buttonStyle={styles.again}
              />
            </View>
          )}
        </View>
        {count > 1 && (
          <View style={styles.footer}>
            <Step
              icon="chevron-left"
              label="Previous video"
              isEnd={current.index === 0}
              onPress={() => player.move(-1)}
            />
            <Text kind="name">{`${current.index + 1}/${count}`}</Text>
            <Step
              icon="chevron-right"
              label="Next video"
              isEnd={current.index === count - 1}
              onPress={() => player.move(1)}
            />
          </View>
        )}
        {quiz && (
          <QuizOverlay
            currentQuiz={quiz.checkpoint}
            trainingObj={trainingObj}
            quizQuestions={quiz.questions}
            onResume={player.resume}
          />
        )}
      </View>
    </PopupFrame>
  );
}

const Disc = () => (
  <View style={styles.disc}>
    <Icon name="play" size={AppConstants.ScaledPixel[36]} color={AppConstants.buttonColor} />
  </View>
);

const timeText = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

/** How far a video is that is watched for the first time. */
const Bar = ({ isPlaying, position, length }: { isPlaying: boolean; position: number; length: number }) => (
  <View style={styles.bar}>
    <Icon
      name={isPlaying ? 'pause-fill' : 'play'}
      size={AppConstants.ScaledPixel[16]}
      color={AppConstants.whiteColor}
    />
    <View style={styles.track}>
      <View style={[styles.played, { width: `${length ? Math.min(100, (100 * position) / length) : 0}%` }]} />
    </View>
    <Text kind="caption" style={styles.time}>{`${timeText(position)} / ${timeText(length)}`}</Text>
  </View>
);

interface StepProps {
  icon: 'chevron-left' | 'chevron-right';
  label: string;
  isEnd: boolean;
  onPress: () => void;
}

const Step = ({ isEnd, ...rest }: StepProps) => (
  <IconButton {...rest} disabled={isEnd} color={isEnd ? AppConstants.lightGrayColor : AppConstants.headerColor} />
);

const discSize = AppConstants.ScaledPixel[80];

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  tall: { height: AppConstants.ScaledPixel[660] },
  /** Tall enough for the questions, which lie over the video. */
  quiz: { flex: 1 },
  notice: {
    margin: 16,
    marginTop: 6,
    padding: 12,
    borderRadius: 7,
    borderWidth: 1,
    borderColor: '#faebcc',
    color: '#8a6d3b',
    backgroundColor: '#fcf8e3',
  },
  screen: {
    aspectRatio: 16 / 9,
    marginTop: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: look.hairline,
  },
  middle: { alignItems: 'center', justifyContent: 'center' },
  untouched: { pointerEvents: 'none' },
  disc: {
    width: discSize,
    height: discSize,
    borderRadius: discSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.floatingShadow,
  },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 12,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    backgroundColor: 'rgba(29, 29, 41, 0.75)',
  },
  track: { flex: 1, height: 3, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.35)' },
  played: { height: 3, borderRadius: 2, backgroundColor: AppConstants.whiteColor },
  time: { color: AppConstants.whiteColor },
  problem: { gap: 14, padding: 16, backgroundColor: 'rgba(255, 255, 255, 0.94)' },
  problemText: { textAlign: 'center' },
  again: { paddingHorizontal: 24 },
  footer: {
    padding: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
