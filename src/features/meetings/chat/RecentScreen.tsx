import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Picture } from '@/component/basic/Picture';
import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { useStore } from '@/core/store';

import { ConversationRow } from './ConversationRow';
import { presenceOf } from './presence';
import { useConversations } from './useConversations';

interface RecentScreenProps {
  /** Shows another page beside this one, where there is one. */
  changeTab?: (index: number) => void;
}

/** The user's conversations. */
export function RecentScreen({ changeTab }: RecentScreenProps) {
  const conversations = useConversations();
  const me = useStore((state) => state.userInfo?.EmployeeID ?? 0);
  const hasNone = !conversations.rows.length && !conversations.isLoading && !conversations.failure;
  if (hasNone) return <NobodyYet onStart={changeTab && (() => changeTab(1))} />;
  return (
    <SearchableAccordionList
      list={conversations}
      keyword="Employeeid"
      usePagination={false}
      renderHeader={(row) => <ConversationRow data={row} employeeId={me} />}
      onPressRow={(row) =>
        RootNavigation.navigate('CHAT_ROOM', { data: { ...row, Presence: presenceOf(row.Employeeid, row.Presence) } })
      }
      rowStyle={styles.row}
      viewStyles={conversations.rows.length > 0 && styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const NobodyYet = ({ onStart }: { onStart?: () => void }) => (
  <View style={styles.nobody}>
    <View style={styles.disc}>
      <Picture source={require('@/images/chats.png')} size={88} />
    </View>
    <Text style={styles.invitation}>A fun new way to communicate!</Text>
    {onStart && <Button button_title="Start Chat" onPress={onStart} buttonStyle={styles.start} />}
  </View>
);

const styles = StyleSheet.create({
  list: { backgroundColor: AppConstants.whiteColor },
  content: { paddingHorizontal: 0, paddingTop: 0 },
  row: { marginBottom: 0, borderRadius: 0, boxShadow: 'none' },
  nobody: {
    flex: 1,
    padding: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppConstants.whiteColor,
  },
  disc: {
    width: 168,
    height: 168,
    borderRadius: 84,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: look.paleViolet,
  },
  invitation: {
    marginTop: 24,
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.ScaledPixel[22],
    lineHeight: AppConstants.ScaledPixel[28],
    textAlign: 'center',
  },
  start: { marginTop: 24, alignSelf: 'stretch' },
});
