import { Camera as SystemCamera, CameraView } from 'expo-camera';
import { File } from 'expo-file-system';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { PermissionsAndroid, Platform, StyleSheet } from 'react-native';

import { openAppSettings } from './links';

export interface CameraHandle {
  /** Resolves to a JPEG as Base64 text, which is kept nowhere; rejects when there is none. */
  takePicture: () => Promise<string>;
}

/**
 * Why there is nothing to see: the user does not allow it, the device has no camera that is free, or the page came over
 * http.
 */
export type CameraFault = 'denied' | 'missing' | 'insecure';

export interface CameraProps {
  ref: Ref<CameraHandle>;
  /** Lights the face when the picture is taken. */
  flash: boolean;
  onReady: () => void;
  onFault: (fault: CameraFault) => void;
}

/** Where the user can allow it after all; a browser opens its settings for nobody else. */
export const openCameraSettings: (() => void) | undefined = openAppSettings;

/** What the front camera sees. Asks for the permission when it needs to. */
export function Camera({ ref, flash, onReady, onFault }: CameraProps) {
  const view = useRef<CameraView>(null);
  const [isAllowed, setAllowed] = useState(false);
  const settle = useEffectEvent((allowed: boolean) => (allowed ? setAllowed(true) : onFault('denied')));
  useEffect(() => {
    let isOver = false;
    void askForCamera().then((allowed) => !isOver && settle(allowed));
    return () => {
      isOver = true;
    };
  }, []);

  useImperativeHandle(ref, () => ({
    async takePicture() {
      const picture = await view.current?.takePictureAsync({ base64: true, quality: 0.5 });
      if (picture) new File(picture.uri).delete(); // the system leaves each picture in the app's folder
      if (!picture?.base64) throw new Error('The camera gave no picture');
      return picture.base64;
    },
  }));

  if (!isAllowed) return null;
  return (
    <CameraView
      ref={view}
      facing="front"
      flash={flash ? 'screen' : 'off'}
      onCameraReady={onReady}
      onMountError={() => onFault('missing')}
      style={StyleSheet.absoluteFill}
    />
  );
}

async function askForCamera() {
  if (Platform.OS !== 'android') return (await SystemCamera.requestCameraPermissionsAsync()).granted;
  const answer = await PermissionsAndroid.request('android.permission.CAMERA', {
    title: 'Permission to use camera',
    message: 'We need your permission to use your camera',
    buttonPositive: 'OK',
    buttonNegative: 'Cancel',
  });
  return answer === 'granted';
}
