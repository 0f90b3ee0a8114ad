import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import type { CameraFault } from '@/platform/camera';

import { FaceCamera } from './FaceCamera';
import { NoCamera } from './NoCamera';

export interface Picture {
  /** The JPEG. */
  base64: string;
}

/** Takes a picture of the user's face for whoever has opened the screen. */
export function CameraScreen({ route }: Given<'CAMERA'>) {
  const callBack = route.params?.callBack;
  const picture = useRef<Picture>(null);
  const [fault, setFault] = useState<CameraFault>();
  const isInView = useIsFocused();

  // Many ways lead back, the device's own button among them. Whichever it is, the answer comes.
  useEffect(() => () => callBack?.(picture.current), [callBack]);

  const close = (base64: string) => {
    picture.current = { base64 };
    RootNavigation.goBack();
  };

  return (
    <Screen white header_title="">
      {fault ? (
        <NoCamera fault={fault} onRetry={() => setFault(undefined)} />
      ) : (
        isInView && <FaceCamera onPicture={close} onFault={setFault} />
      )}
    </Screen>
  );
}
