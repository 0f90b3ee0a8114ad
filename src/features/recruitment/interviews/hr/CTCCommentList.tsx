import { ScrollView, StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { formatDate } from '@/core/dates';

import { isMissing } from '../../isMissing';
import type { HRRecord } from './hrTemplates';

interface CTCCommentListProps {
  modalVisible: boolean;
  savedCommentData: HRRecord[];
  close: () => void;
}

/** What others have said about a salary, and when. */
export const CTCCommentList = ({ modalVisible, savedCommentData, close }: CTCCommentListProps) => (
  <PopupFrame visible={modalVisible} title="Comments - CTC & Recommendations" onClose={close}>
    <ScrollView style={styles.list} contentContainerStyle={styles.comments}>
      {savedCommentData
        .filter(({ comment }) => !isMissing(comment.value))
        .map(({ comment, cratedUserName, designation, department, createddate }, index) => (
          <View key={index}>
            <Text kind="value">{comment.value}</Text>
            {!isMissing(cratedUserName.value) && (
              <>
                <Text kind="small">{`${cratedUserName.value}  [${designation.value}-${department.value}]`}</Text>
                <Text kind="caption">{formatDate(createddate.value, 'DD-MMM-YYYY, h:mm A', 'UTC')}</Text>
              </>
            )}
            <DashedLine />
          </View>
        ))}
    </ScrollView>
  </PopupFrame>
);

const styles = StyleSheet.create({ list: { flexShrink: 1 }, comments: { padding: 16, gap: 12 } });
