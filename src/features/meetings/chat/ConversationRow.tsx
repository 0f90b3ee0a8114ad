import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useToday } from '@/core/useToday';

import { Colleague } from './Colleague';
import { listTime, markOf, shownName } from './conversation';
import { readable } from './lines';
import { usePresence } from './presence';
import type { ChatConversation } from './types';

interface ConversationRowProps {
  data: ChatConversation;
  /** The user's own id. */
  employeeId: number | string;
}

/** Who one has talked to, and what was said last. */
export function ConversationRow({ data, employeeId }: ConversationRowProps) {
  const today = useToday();
  const presence = usePresence(data.Employeeid, data.Presence);
  const { isOwn, isUnread } = markOf(data, employeeId);
  return (
    <View style={styles.row}>
      <View style={styles.place}>{isUnread && <View role="img" aria-label="Unread" style={styles.mark} />}</View>
      <Colleague
        id={data.Employeeid}
        name={shownName(data.EmployeeName)}
        presence={presence}
        unit={data.BusinessUnitName}
        line={`${isOwn ? 'You: ' : ''}${readable(data.Message)}`}
        nameStyle={isUnread && styles.unreadName}
        lineStyle={isUnread && styles.unreadLine}
        right={
          <Text kind="caption" style={[styles.time, isUnread && styles.unreadTime]}>
            {listTime(data.Time, today)}
          </Text>
        }
      />
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 12, paddingRight: 16 },
  place: { width: 24, height: 48, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 10, height: 10, borderRadius: 5, backgroundColor: AppConstants.buttonColor },
  /** Begins under the name. */
  line: { position: 'absolute', left: 84, right: 16, bottom: 0, height: 1, backgroundColor: look.hairline },
  time: { lineHeight: AppConstants.ScaledPixel[22] },
  unreadName: { fontFamily: AppConstants.boldFont },
  unreadLine: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
  unreadTime: { fontFamily: AppConstants.mediumFont, color: AppConstants.buttonColor },
});
