import { Image, StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { useToday } from '@/core/useToday';

import type { NewsEventItem } from '../types';
import { kindOf } from './kindOf';

interface NewsCardProps {
  menuData: NewsEventItem;
  /** The address of its picture, once that has come. */
  imageData?: string;
  onImagePress: () => void;
  onCardPress: () => void;
}

/** What a press on the picture opens. */
const signs = { image: 'images-fill', video: 'play', html: null } as const;
const names = { image: 'Pictures', video: 'Video', html: 'Text' };

export function NewsCard({ menuData, imageData, onImagePress, onCardPress }: NewsCardProps) {
  const today = useToday();
  const kind = kindOf(menuData);
  const sign = kind && signs[kind];
  const title = String(menuData.NewsEventHeader ?? '');
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-label={`${kind ? names[kind] : 'Picture'}: ${title}`}
        disabled={!kind}
        onPress={onImagePress}
        style={({ pressed }) => [styles.picture, pressed && styles.pressed]}
      >
        {imageData ? (
          <Image source={{ uri: imageData }} resizeMode="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <Picture source={require('@/images/home/news.png')} size={AppConstants.ScaledPixel[40]} />
        )}
        {sign && (
          <View style={styles.sign}>
            <Icon name={sign} size={AppConstants.ScaledPixel[16]} color={AppConstants.whiteColor} />
          </View>
        )}
      </Pressable>
      <Pressable role="button" onPress={onCardPress} style={({ pressed }) => [styles.texts, pressed && styles.pressed]}>
        <Text style={styles.title}>{title}</Text>
        <Text kind="caption">{formatDate(menuData.CreatedDate || today, 'DD-MMM-YYYY', 'device')}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: AppConstants.ScaledHeight[96],
    flexDirection: 'row',
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  picture: {
    width: AppConstants.ScaledWidth[116],
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
    backgroundColor: '#efe9ff',
  },
  pressed: { opacity: 0.5 },
  sign: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: 'rgba(29, 29, 41, 0.75)',
  },
  texts: { flex: 1, minWidth: 0, justifyContent: 'center', gap: 4, paddingHorizontal: 14, paddingVertical: 12 },
  title: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[20],
  },
});
