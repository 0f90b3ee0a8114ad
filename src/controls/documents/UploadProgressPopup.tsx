import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import AppConstants from '@/core/AppConstants';

interface UploadProgressPopupProps {
  title: string;
  isVisible: boolean;
  /** In per cent. */
  progress: number;
}

/** How far something has come that the user has to wait for; it cannot be closed. */
export function UploadProgressPopup({ title, isVisible, progress }: UploadProgressPopupProps) {
  const percent = `${progress || 0}%` as const;
  return (
    <PopupFrame visible={isVisible} label={title} onClose={() => {}} style={styles.popup}>
      <Text kind="value">{title}</Text>
      <View role="progressbar" aria-label={title} aria-valuenow={progress || 0} style={styles.bar}>
        <View style={[styles.done, { width: percent }]} />
      </View>
      <Text kind="name" style={styles.percent}>
        {percent}
      </Text>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  popup: { padding: 16, gap: 12 },
  bar: {
    height: AppConstants.ScaledHeight[30],
    borderWidth: 1,
    borderColor: AppConstants.buttonColor,
    borderRadius: 7,
    overflow: 'hidden',
  },
  done: { flex: 1, backgroundColor: AppConstants.buttonColor },
  percent: { textAlign: 'center' },
});
