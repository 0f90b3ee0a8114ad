import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { isFromFirm, messageOf } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';
import { toldInPlace, type Loading } from '@/core/useList';
import { useLongWait } from '@/core/useLongWait';

import { Button } from '../basic/Button';
import { Picture } from '../basic/Picture';
import { Text } from '../basic/Text';
import { useBusyTitle } from '../overlay/BusyOverlay';

interface EmptyListProps {
  text?: string;
  /** What was loaded, by `useList` or `useRecord`: as long as it is on its way, or when it failed, that is shown. */
  list?: Pick<Loading, 'isLoading' | 'failure' | 'reload'>;
}

/** Fills the place of a list that has nothing to show. */
export function EmptyList({ text = 'No records to display', list }: EmptyListProps) {
  const failure = list?.failure;
  useEffect(() => {
    if (failure) toldInPlace.add(failure);
  }, [failure]);
  if (list?.isLoading) return <Waiting />;
  return (
    <View style={styles.list}>
      <View style={styles.disc}>
        <Picture
          source={failure ? require('@/images/failed-list.png') : require('@/images/empty-list.png')}
          size={40}
        />
      </View>
      <Text style={styles.text}>{failure ? reasonOf(failure) : text}</Text>
      {failure && (
        <Button small kind="outline" button_title="Try again" onPress={list.reload} buttonStyle={styles.retry} />
      )}
    </View>
  );
}

/** That the device is offline, a message has told. */
const reasonOf = (failure: ServiceResult) => {
  const words = 'This could not be loaded.';
  return isFromFirm(failure) ? messageOf(failure, words) : words;
};

/** The sign of a wait that is long enough to be noticed, unless the whole app shows one. */
function Waiting() {
  const isCovered = !!useBusyTitle();
  const isLong = useLongWait();
  return (
    <View style={styles.list}>
      {isLong && !isCovered && <ActivityIndicator aria-label="Loading" color={AppConstants.buttonColor} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, gap: 16 },
  disc: {
    width: 88,
    height: 88,
    borderRadius: 44,
    backgroundColor: AppConstants.whiteColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  retry: { marginTop: 4, paddingHorizontal: 24 },
  text: { fontSize: AppConstants.inputSize, textAlign: 'center' },
});
