import { StyleSheet } from 'react-native';

import { Pressable } from '@/component/basic/Pressable';
import AppConstants from '@/core/AppConstants';
import { unbroken } from '@/platform/unbroken';

import { Text } from '@/component/basic/Text';

interface DetailLinkProps {
  /** What is read, in the place of a value. */
  title: string | number | null | undefined;
  onPress: () => void;
  /** The words of a link can be marked on the page, as an address has to be; those of a button can't. */
  role?: 'button' | 'link';
}

/** A value among details that leads somewhere: `['RRS ID', <DetailLink key="rrs" title={…} onPress={…} />]`. */
export function DetailLink({ title, onPress, role = 'button' }: DetailLinkProps) {
  const words = String(title ?? '');
  return (
    <Pressable
      role={role}
      aria-label={words}
      onPress={onPress}
      hitSlop={13}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      {/* Titles made of parts break between them, names only between their words. */}
      <Text style={styles.title}>{unbroken(words.replaceAll('_', '_\u200b').replaceAll('-', '-\u2060'))}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', maxWidth: '100%' },
  pressed: { opacity: 0.5 },
  title: {
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.infoSize,
    lineHeight: AppConstants.ScaledPixel[18],
    color: AppConstants.buttonColor,
    textDecorationLine: 'underline',
  },
});
