import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import type { CameraFault, CameraProps } from './camera';

export const openCameraSettings = undefined;

/** The browser asks for the permission. It has no light for the face. */
export function Camera({ ref, onReady, onFault }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const fail = useEffectEvent((fault: CameraFault) => onFault(fault));
  useEffect(() => {
    let isOver = false;
    let stream: MediaStream | undefined;
    const stop = () => stream?.getTracks().forEach((track) => track.stop());
    const open = async () => {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'user' } });
      if (isOver) stop();
      else video.current!.srcObject = stream;
    };
    open().catch((error) => {
      if (!isOver) fail(!isSecureContext ? 'insecure' : error.name === 'NotAllowedError' ? 'denied' : 'missing');
    });
    return () => {
      isOver = true;
      stop();
    };
  }, []);

  useImperativeHandle(ref, () => ({
    async takePicture() {
      const { videoWidth, videoHeight } = video.current!;
      const canvas = Object.assign(document.createElement('canvas'), { width: videoWidth, height: videoHeight });
      canvas.getContext('2d')!.drawImage(video.current!, 0, 0);
      const [, base64] = canvas.toDataURL('image/jpeg', 0.5).split(',');
      if (!base64) throw new Error('The camera gave no picture');
      return base64;
    },
  }));

  return <video ref={video} autoPlay muted playsInline onLoadedData={onReady} style={mirrored} />;
}

const mirrored = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
  transform: 'scaleX(-1)',
} as const;
