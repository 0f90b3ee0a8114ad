import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { LookupField } from '@/controls/LookupField';
import { SideChoice } from '@/controls/SideChoice';
import AppConstants from '@/core/AppConstants';
import { showFlashMessage } from '@/core/messages';
import type { FormFields } from '@/core/useForm';

import { meetingTypes, type Choices, type RoomForm } from './bookRoom';
import { isOffered, readLogin } from './online';
import { providers, type Provider } from './providers';

interface MeetingTypeFieldsProps {
  fields: FormFields<RoomForm>;
  choices: Choices;
  /** Whether the form began with a booking. */
  isOld: boolean;
  askLogin: (provider: Provider) => Promise<boolean>;
}

/** Whether it is in a room or online, and with whom. */
export function MeetingTypeFields({ fields, choices, isOld, askLogin }: MeetingTypeFieldsProps) {
  const { form, change, value } = fields;
  const provider = providers.find(({ id }) => id === form.provider);
  /** Whether the user has an account there that can be changed. */
  const [hasLogin, setHasLogin] = useState(isOld && !!provider?.loginKey);

  const pickProvider = async (id: number) => {
    const picked = providers.find((one) => one.id === id);
    setHasLogin(false);
    if (!picked || !(await isOffered(picked))) {
      change({ provider: null });
      return showFlashMessage(AppConstants.ApplicationMessages.noConferenceRoomConfig);
    }
    change({ provider: id });
    if (!picked.loginKey) return;
    if (await readLogin(picked)) setHasLogin(true);
    else await logIn(picked);
  };
  const logIn = async (to: Provider) => {
    const isLoggedIn = await askLogin(to);
    setHasLogin(isLoggedIn);
    if (!isLoggedIn) change({ provider: null });
  };

  const isOnline = form.meetingType !== meetingTypes.room && form.meetingType !== meetingTypes.none;
  return (
    <>
      {choices.meetingTypes.length > 0 && (
        <SideChoice
          labelAbove
          label="Meeting Type"
          options={choices.meetingTypes.map(({ LookupId, LookupText }) => [LookupId, LookupText] as const)}
          {...value('meetingType')}
          onChange={(meetingType) => {
            if (meetingType === form.meetingType) return; // its provider stays
            change({ meetingType, provider: null });
            setHasLogin(false);
          }}
        />
      )}
      {isOnline && (
        <View style={styles.row}>
          <View style={styles.provider}>
            <LookupField
              label="Virtual Room"
              placeholder="Virtual Room"
              items={choices.providers}
              {...value('provider')}
              onChange={pickProvider}
            />
          </View>
          {hasLogin && (
            <IconButton
              icon="edit"
              label="Change login"
              color={AppConstants.buttonColor}
              onPress={() => provider && logIn(provider)}
            />
          )}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  provider: { flex: 1 },
});
