import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import AppConstants from '@/core/AppConstants';
import { emitEvent } from '@/core/events';
import { showAlert, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { store, useStore } from '@/core/store';
import { canRecognizeSpeech } from '@/platform/speech';

import { understand } from './voice/commands';
import { listen } from './voice/listen';
import { ListeningPanel } from './voice/ListeningPanel';

/** The microphone in the middle of the tab bar. */
export function VoiceCommandButton() {
  const isSignedIn = useStore((state) => Boolean(state.userInfo?.UserID));
  return isSignedIn && canRecognizeSpeech() ? <Microphone /> : null;
}

function Microphone() {
  /** Undefined while nobody listens. */
  const [heard, setHeard] = useState<string>();
  const stopListening = useRef(() => {});
  useEffect(() => () => stopListening.current(), []);

  const start = () => {
    stopListening.current();
    setHeard('');
    stopListening.current = listen({
      onText: setHeard,
      onEnd: (sentence) => {
        setHeard(undefined);
        obey(sentence);
      },
      onFailure: (isForbidden) => {
        setHeard(undefined);
        showFlashMessage(isForbidden ? 'Please allow Quorvane to use the microphone.' : ErrorMessage.failed);
      },
    });
  };
  const stop = () => {
    stopListening.current();
    setHeard(undefined);
  };

  return (
    <>
      <Pressable
        role="button"
        aria-label="Voice command"
        style={({ pressed }) => [styles.place, pressed && styles.pressed]}
        onPress={start}
      >
        <View style={styles.ring}>
          <View style={styles.disc}>
            <Picture source={require('@/images/voice-start.png')} size={ScaledPixel[35]} />
          </View>
        </View>
      </Pressable>
      {heard !== undefined && <ListeningPanel text={heard} onStop={stop} />}
    </>
  );
}

function obey(sentence: string) {
  const command = understand(sentence, store.getState());
  if (command === 'back') RootNavigation.goBack();
  else if (command === 'refused') showAlert('Quorvane', 'Sorry!\nYou do not have access to this module.', 'OK');
  else if (command) RootNavigation.navigate(command.route, command.params);
  // The form that is open takes what is said to it, whatever came of it here.
  emitEvent(EVENT_EMITTER_KEYS.VoiceCommandBroadcaster, { voiceCommand: sentence });
}

const { ErrorMessage, EVENT_EMITTER_KEYS, ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  ring: {
    width: ScaledPixel[40],
    height: ScaledPixel[40],
    borderRadius: ScaledPixel[20],
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    backgroundColor: AppConstants.whiteColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: {
    width: ScaledPixel[35],
    height: ScaledPixel[35],
    borderRadius: ScaledPixel[18],
    backgroundColor: AppConstants.whiteColor,
    boxShadow: '0 1px 4px rgba(40, 24, 90, 0.2)',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
