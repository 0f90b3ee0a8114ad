import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';

export interface VideoHandle {
  play(): void;
  pause(): void;
  /** Fills the screen with the video, or gives it back. A browser does the first only right after a press. */
  fill(isFull: boolean): void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  /** Another address, cookie or start needs a `key` of its own. */
  address: string;
  /** What the stream wants to see of the user. */
  cookie: string;
  /** In seconds. */
  startAt?: number;
  /** The device's own controls, with which one can go to any place in the video. */
  hasControls?: boolean;
  /** Told each second, also while the video is paused; both in seconds. The length is 0 until it is known. */
  onProgress?: (position: number, length: number) => void;
  onPlaying?: (isPlaying: boolean) => void;
  /** Whether it has to wait for the stream. */
  onWaiting?: (isWaiting: boolean) => void;
  onEnd?: (length: number) => void;
  /** The stream was refused, or broke. */
  onFailure?: () => void;
}

/** A video from one of the firm's services, paused at first. It fills its parent. */
export function Video({ ref, address, cookie, startAt = 0, hasControls = false, ...rest }: VideoProps) {
  const view = useRef<VideoView>(null);
  const player = useVideoPlayer({ uri: address, headers: { cookie } }, (created) => {
    created.bufferOptions = { minBufferForPlayback: 1.5, preferredForwardBufferDuration: 5 };
    created.currentTime = startAt;
    created.timeUpdateEventInterval = 1;
  });

  const told = useEffectEvent((event: 'progress' | 'playing' | 'paused' | 'loading' | 'ready' | 'end' | 'error') => {
    const length = player.duration || 0;
    if (event === 'progress') {
      rest.onWaiting?.(player.status === 'loading'); // it may have been ready before anybody listened
      rest.onProgress?.(player.currentTime, length);
    }
    if (event === 'playing' || event === 'paused') rest.onPlaying?.(event === 'playing');
    if (event === 'loading' || event === 'ready') rest.onWaiting?.(event === 'loading');
    if (event === 'end') rest.onEnd?.(length);
    if (event === 'error') rest.onFailure?.();
  });
  useEffect(() => {
    const states = { loading: 'loading', readyToPlay: 'ready', error: 'error', idle: undefined } as const;
    const subscriptions = [
      player.addListener('playingChange', ({ isPlaying }) => told(isPlaying ? 'playing' : 'paused')),
      player.addListener('playToEnd', () => told('end')),
      player.addListener('timeUpdate', () => player.playing && told('progress')),
      player.addListener('statusChange', ({ status }) => states[status] && told(states[status])),
    ];
    // While a video fills an Android screen, the app's own clock stands still; the player's may while it is paused.
    const timer = setInterval(() => player.playing || told('progress'), 1000);
    return () => {
      clearInterval(timer);
      subscriptions.forEach((subscription) => subscription.remove());
    };
  }, [player]);

  useImperativeHandle(ref, () => ({
    // At its end a video would stay there, while a browser begins anew.
    play: () => (player.duration && player.currentTime >= player.duration - 0.1 ? player.replay() : player.play()),
    pause: () => player.pause(),
    fill: (isFull) => void (isFull ? view.current?.enterFullscreen() : view.current?.exitFullscreen())?.catch(() => {}),
  }));

  return (
    <VideoView
      ref={view}
      player={player}
      contentFit="contain"
      nativeControls={hasControls}
      requiresLinearPlayback={!hasControls}
      fullscreenOptions={{ enable: hasControls }}
      style={StyleSheet.absoluteFill}
    />
  );
}
