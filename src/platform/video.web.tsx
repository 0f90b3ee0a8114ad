import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import { exchangeFile } from './http';
import type { VideoProps } from './video';

/** A page can send no header with the request of a video. */
export function Video({ ref, address, cookie, startAt = 0, hasControls = false, ...rest }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  const tellProgress = useEffectEvent(({ currentTime, duration }: HTMLVideoElement) =>
    rest.onProgress?.(currentTime, duration || 0),
  );
  const fail = useEffectEvent(() => rest.onFailure?.());

  useEffect(() => {
    const element = video.current!;
    const timer = setInterval(() => tellProgress(element), 1000);
    let isOver = false;
    const open = (source: string) => {
      if (!isOver) element.src = startAt ? `${source}#t=${startAt}` : source;
    };
    const close = address.startsWith(`${location.origin}/`)
      ? openWithCookie(address, cookie, open)
      : openFetched(address, cookie, open, () => !isOver && fail());
    return () => {
      isOver = true;
      clearInterval(timer);
      element.removeAttribute('src');
      element.load(); // else it goes on loading, and playing, by itself
      close();
    };
  }, [address, cookie, startAt]);

  useImperativeHandle(ref, () => ({
    play: () => void video.current?.play().catch(() => rest.onPlaying?.(false)), // `onError` tells of a refused stream
    pause: () => video.current?.pause(),
    fill: (isFull) => {
      const isFilled = document.fullscreenElement === video.current;
      if (isFull !== isFilled)
        void (isFull ? video.current?.requestFullscreen?.() : document.exitFullscreen())?.catch(() => {});
    },
  }));

  return (
    <video
      ref={video}
      playsInline
      controls={hasControls}
      disablePictureInPicture
      onPlay={() => rest.onPlaying?.(true)}
      onPause={() => rest.onPlaying?.(false)}
      onLoadStart={() => rest.onWaiting?.(true)}
      onWaiting={() => rest.onWaiting?.(true)}
      onLoadedMetadata={() => rest.onWaiting?.(false)}
      onPlaying={() => rest.onWaiting?.(false)}
      onEnded={(event) => rest.onEnd?.(event.currentTarget.duration)}
      onError={() => rest.onFailure?.()}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}

/** On the page's own origin: the browser sends a cookie that lies on the path of the stream. */
function openWithCookie(address: string, cookie: string, open: (source: string) => void) {
  const place = `${cookie}; path=${new URL(address).pathname}; samesite=strict`;
  document.cookie = place;
  open(address);
  return () => {
    document.cookie = `${place}; max-age=0`;
  };
}

/** Elsewhere: loads all of it before it begins. */
function openFetched(address: string, cookie: string, open: (source: string) => void, fail: () => void) {
  let source = '';
  const load = async () => {
    const { status, content } = await exchangeFile({ method: 'GET', url: address, headers: { cookie } });
    if (status !== 200) throw new Error(`The video was answered with ${status}`);
    source = URL.createObjectURL(new Blob([content], { type: 'video/mp4' }));
    open(source);
  };
  load().catch(fail);
  return () => URL.revokeObjectURL(source);
}
