import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Pressable } from '@/component/basic/Pressable';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useAction } from '@/core/sending/useAction';
import { Camera, type CameraFault, type CameraHandle } from '@/platform/camera';

interface FaceCameraProps {
  onPicture: (base64: string) => void;
  onFault: (fault: CameraFault) => void;
}

/** What the front camera sees, with a place for the face. */
export function FaceCamera({ onPicture, onFault }: FaceCameraProps) {
  const camera = useRef<CameraHandle>(null);
  const [isReady, setReady] = useState(false);
  const [flash, setFlash] = useState(false);
  const [takePicture] = useAction(async () => {
    const base64 = await camera.current!.takePicture();
    if (camera.current) onPicture(base64); // else the user has left meanwhile
  });

  return (
    <View style={styles.preview}>
      <Camera ref={camera} flash={flash} onReady={() => setReady(true)} onFault={onFault} />
      <View style={styles.face} />
      <IconButton
        label={flash ? 'Flash is on' : 'Flash is off'}
        icon="lightning-fill"
        color={flash ? '#ffd60a' : '#c9c9d4'}
        style={styles.flash}
        onPress={() => setFlash(!flash)}
      />
      <Pressable
        role="button"
        aria-label="Take a picture"
        disabled={!isReady}
        onPress={takePicture}
        style={({ pressed }) => [styles.shutter, pressed && styles.pressed]}
      >
        <Icon name="camera-fill" size={ScaledPixel[36]} color={AppConstants.whiteColor} />
      </Pressable>
    </View>
  );
}

const { ScaledPixel, whiteColor } = AppConstants;
const styles = StyleSheet.create({
  preview: { flex: 1, alignItems: 'center', overflow: 'hidden', backgroundColor: AppConstants.headerColor },
  /** Its shadow dims what lies around the face. */
  face: {
    position: 'absolute',
    top: '15%',
    height: '58%',
    aspectRatio: 0.7,
    borderRadius: '50%',
    borderWidth: 3,
    borderColor: whiteColor,
    boxShadow: '0 0 0 2000px rgba(0, 0, 0, 0.5)',
  },
  flash: { position: 'absolute', top: 16, right: 16, borderRadius: 22, backgroundColor: 'rgba(29, 29, 41, 0.7)' },
  shutter: {
    position: 'absolute',
    bottom: 32,
    width: ScaledPixel[80],
    height: ScaledPixel[80],
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ScaledPixel[40],
    borderWidth: 4,
    borderColor: whiteColor,
    backgroundColor: AppConstants.buttonColor,
  },
  pressed: { backgroundColor: look.pressed },
});
