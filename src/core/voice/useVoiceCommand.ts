import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import AppConstants from '../AppConstants';
import { onEvent } from '../events';

/** Hears what the user says, in small letters, while the screen is in front. */
export function useVoiceCommand(onCommand: (spoken: string) => void) {
  const isFocused = useIsFocused();
  const hear = useEffectEvent(onCommand);

  useEffect(() => {
    if (!isFocused) return;
    return onEvent<{ voiceCommand: string }>(
      AppConstants.EVENT_EMITTER_KEYS.VoiceCommandBroadcaster,
      ({ voiceCommand }) => voiceCommand && hear(voiceCommand),
    );
  }, [isFocused]);
}
