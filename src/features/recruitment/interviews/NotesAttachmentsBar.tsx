import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import type { Id } from '@/core/types';
import type { IconName } from '@/images/icons';

import type { ScrollableMenuParams } from './types';

interface NotesAttachmentsBarProps {
  candidateId: Id;
  /** The candidate's row. */
  allData: NonNullable<ScrollableMenuParams['data']['details']>;
  Shortlistid?: Id | null;
  SourceId?: Id | null;
  /** Whether one may add a note there. */
  showAddComment?: boolean;
  /** Whether the way of the candidate is shown there too. */
  showStatus?: boolean;
}

const buttons: { title: string; icon: IconName; tab: 'attachments' | 'notes'; initialPage: number }[] = [
  { title: 'Attachments', icon: 'paperclip', tab: 'attachments', initialPage: 1 },
  { title: 'Notes', icon: 'chat-circle-dots', tab: 'notes', initialPage: 0 },
];

/** The ways to what others have written about a candidate, and to their documents. */
export const NotesAttachmentsBar = ({ candidateId, allData, ...rest }: NotesAttachmentsBarProps) => (
  <View style={styles.bar}>
    {buttons.map(({ title, icon, tab, initialPage }) => (
      <Pressable
        key={tab}
        role="button"
        onPress={() =>
          RootNavigation.navigate(Routes.ScrollableMenu, {
            data: {
              tab,
              details: allData,
              showStatus: rest.showStatus,
              shortlistid: rest.Shortlistid ?? null,
              showAddComment: rest.showAddComment ?? false,
              SourceId: rest.SourceId ?? null,
            },
            initialPage,
            candidateId,
            of: [candidateId, rest.Shortlistid],
          })
        }
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Icon name={icon} size={AppConstants.ScaledPixel[20]} color={AppConstants.buttonColor} />
        <Text kind="caption" style={styles.title}>
          {title}
        </Text>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: {
    minWidth: 88,
    minHeight: AppConstants.ScaledHeight[56],
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  pressed: { opacity: 0.5 },
  title: { fontFamily: AppConstants.boldFont, color: AppConstants.buttonColor },
});
