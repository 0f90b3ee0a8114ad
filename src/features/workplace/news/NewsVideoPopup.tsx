import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import AppConstants from '@/core/AppConstants';
import { processURL } from '@/core/client/processURL';
import { look } from '@/core/look';
import { at } from '@/core/sending/call';
import { failure } from '@/core/sending/result';
import { getUserInfo } from '@/core/user';
import { useRecord } from '@/core/useRecord';
import { Video, type VideoHandle } from '@/platform/video';

import { GetNewsEvents } from '../services';

interface NewsVideoPopupProps {
  DocumentId: string | null;
  onClose: () => void;
}

const addressOf = (id: NewsVideoPopupProps['DocumentId']) =>
  processURL(AppConstants.BaseURL + at`video/StreamVideo/${id}`);

/** The video of an item. It asks for the user's credential when it opens, since an older one may have ended. */
export function NewsVideoPopup({ DocumentId, onClose }: NewsVideoPopupProps) {
  const [hasFailed, setFailed] = useState(false);
  const stream = useRecord(async () => {
    if (hasFailed) await GetNewsEvents(); // a dead session is renewed by any call, but not by a video
    const address = await addressOf(DocumentId);
    setFailed(false);
    return { address, cookie: getUserInfo()!.Authorization };
  });

  const video = useRef<VideoHandle>(null);
  const hasStarted = useRef(false);
  const start = (isWaiting: boolean) => {
    if (isWaiting || hasStarted.current) return;
    hasStarted.current = true;
    video.current?.play();
    video.current?.fill(true);
  };
  return (
    <PopupFrame title="" label="Video" onClose={onClose}>
      <View style={styles.frame}>
        {stream.record && !hasFailed ? (
          <Video
            ref={video}
            hasControls
            {...stream.record}
            onWaiting={start}
            onEnd={() => video.current?.fill(false)} // back to where it can be closed
            onFailure={() => {
              hasStarted.current = false;
              setFailed(true);
            }}
          />
        ) : (
          <EmptyList list={hasFailed ? { ...stream, isLoading: stream.isRefreshing, failure: failure(0) } : stream} />
        )}
      </View>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  frame: { aspectRatio: 16 / 9, marginBottom: 12, backgroundColor: look.hairline },
});
