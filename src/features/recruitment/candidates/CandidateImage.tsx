import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import type { Id } from '@/core/types';
import { useRecord } from '@/core/useRecord';

import { documentType, getCandidateImage, getFileInBytes } from './services';

/** The bytes of a photo; empty when there is none. */
async function loadPhoto(candidateId: Id) {
  const root = (await documentType('CandidateShortlisting')).payload?.[0]?.DocumentPath;
  if (!root) return '';
  const path = (await getCandidateImage(candidateId)).payload?.[0]?.photoPath;
  if (!path) return '';
  const { payload } = await getFileInBytes({ filePath: root + path });
  return typeof payload === 'string' ? payload : '';
}

/** The photo of a candidate, who has none in the firm's directory. */
export function CandidateImage({ CandidateId }: { CandidateId: Id | undefined }) {
  const photo = useRecord(CandidateId ? () => loadPhoto(CandidateId) : null, {
    of: CandidateId,
    isQuiet: true,
  });
  return (
    <View style={styles.frame}>
      {photo.isLoading ? (
        <ActivityIndicator aria-label="Loading" color={AppConstants.buttonColor} />
      ) : (
        <Image
          source={photo.record ? { uri: `data:image/jpeg;base64,${photo.record}` } : require('@/images/user.png')}
          style={styles.photo}
        />
      )}
    </View>
  );
}

const size = AppConstants.ScaledPixel[40];

const styles = StyleSheet.create({
  frame: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: size / 2,
  },
  photo: { width: size, height: size },
});
