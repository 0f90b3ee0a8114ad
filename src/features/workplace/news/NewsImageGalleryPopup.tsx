import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { EmptyList } from '@/component/list/EmptyList';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useList } from '@/core/useList';
import { useRecord } from '@/core/useRecord';

import { GetNewsEventImages } from '../services';
import type { NewsEventItem } from '../types';
import { loadPicture } from './useNews';

interface NewsImageGalleryPopupProps {
  DocumentGroupId: NewsEventItem['DocumentGroupId'];
  onClose: () => void;
}

/** The pictures of an item, to leaf through. */
export function NewsImageGalleryPopup({ DocumentGroupId, onClose }: NewsImageGalleryPopupProps) {
  const images = useList(Number(DocumentGroupId ?? 0) === 0 ? null : () => GetNewsEventImages(DocumentGroupId!));
  const [index, setIndex] = useState(0);
  const current = images.rows[index];
  const picture = useRecord(current ? () => loadPicture(current) : null, { of: index, after: images });

  const step = (icon: 'chevron-left' | 'chevron-right', label: string, to: number) => (
    <IconButton
      icon={icon}
      label={label}
      disabled={!images.rows[to]}
      color={images.rows[to] ? AppConstants.headerColor : AppConstants.lightGrayColor}
      onPress={() => setIndex(to)}
    />
  );
  return (
    <PopupFrame title="" label="Pictures" onClose={onClose}>
      <View style={[styles.frame, !!picture.record && styles.dark]}>
        {picture.record ? (
          <Image
            source={{ uri: picture.record }}
            resizeMode="contain"
            role="img"
            aria-label={`Picture ${index + 1} of ${images.rows.length}`}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <EmptyList text="No Image" list={picture} />
        )}
      </View>
      <View style={styles.steps}>
        {step('chevron-left', 'Previous picture', index - 1)}
        {step('chevron-right', 'Next picture', index + 1)}
      </View>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  frame: { aspectRatio: 1, borderTopWidth: 1, borderColor: look.hairline },
  dark: { backgroundColor: '#1d1d29' },
  steps: { flexDirection: 'row', justifyContent: 'space-between', padding: 6 },
});
