import { StyleSheet, View } from 'react-native';

import { PresenceDot } from '@/component/basic/PresenceDot';
import { Text } from '@/component/basic/Text';
import { Screen } from '@/component/screen/Screen';
import { NotesList } from '@/controls/NotesList';
import AppConstants from '@/core/AppConstants';
import { sendLineAgain } from '@/core/chat/chatOutbox';
import { look } from '@/core/look';
import type { Given } from '@/core/routes';
import { useToday } from '@/core/useToday';

import { isAvailable, lineTime, otherOf, shownName } from './conversation';
import { usePresence } from './presence';
import { useRoom } from './useRoom';

/** The conversation with one colleague. */
export function ChatRoomScreen({ route }: Given<'CHAT_ROOM'>) {
  const other = otherOf(route.params);
  const room = useRoom(other.id, route.params.data.Time);
  const isThere = isAvailable(usePresence(other.id, route.params.data.Presence));
  const today = useToday();
  const { loading, lines } = room;
  return (
    <Screen
      header_title={shownName(other.name)}
      headerTitleExtension={other.unit && `\u00a0(${other.unit})`}
      headerTitleExtensionStyle={styles.unit}
    >
      <View style={styles.presence}>
        <PresenceDot isIn={isThere} />
        <Text kind="small">{isThere ? 'Available' : 'Offline'}</Text>
      </View>
      <NotesList
        list={{
          ...loading,
          rows: lines,
          isLoadingMore: loading.isLoading,
          hasFailed: !!loading.failure,
          loadMore: loading.failure ? loading.reload : undefined,
        }}
        noteOf={({ id, by, text, time, state }) => ({ id, by, name: '', date: time, text, state })}
        emptyText="No messages yet"
        placeholder="Type a new message here"
        send={async (text) => {
          void room.write(text); // and what is typed next stays
          return false;
        }}
        talk={{
          me: room.me,
          other: other.id,
          when: (time) => lineTime(time, today),
          sendAgain: (id) => void sendLineAgain(String(id)),
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  unit: { marginLeft: 0, fontSize: AppConstants.titleSize },
  presence: {
    minHeight: 25,
    paddingBottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderBottomWidth: 1,
    borderColor: look.hairline,
    backgroundColor: AppConstants.whiteColor,
  },
});
