import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { StatusDot } from '@/component/basic/StatusDot';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { hasVideos } from './card';
import type { TrainingRecord } from './types';

interface TrainingCardFrameProps {
  menuData: TrainingRecord;
  /** For somebody's own trainings: the corner tells whether it is mandatory. */
  isMyTraining?: boolean;
  /** After the name. */
  mark?: ReactNode;
  /** Over the pattern of the middle. */
  children: ReactNode;
  footer: ReactNode;
  onPressViewDetail: () => void;
}

/** The card of a training: what it is, a wide picture, and what can be done. */
export const TrainingCardFrame = ({
  menuData,
  isMyTraining,
  mark,
  children,
  footer,
  ...rest
}: TrainingCardFrameProps) => (
  <View role="group" aria-label={menuData.TrainingName} style={styles.card}>
    <View style={styles.header}>
      <Icon
        name={hasVideos(menuData) ? 'video-camera' : 'user'}
        color={AppConstants.buttonColor}
        label={hasVideos(menuData) ? 'Online' : 'Classroom'}
      />
      <View style={styles.names}>
        <Text kind="name">{menuData.TrainingName}</Text>
        <Text kind="small" style={styles.trainers}>
          Trainers - {menuData.Trainers}
        </Text>
      </View>
      {mark}
    </View>
    {isMyTraining && (
      <View
        role="img"
        aria-label={menuData.IsMandatory ? 'Mandatory' : 'Optional'}
        style={[styles.corner, !!menuData.IsMandatory && styles.mandatory]}
      />
    )}
    <View style={styles.picture}>
      <View style={[styles.ring, styles.upperRing]} />
      <View style={[styles.ring, styles.lowerRing]} />
      {children}
    </View>
    <View style={styles.footer}>
      {footer}
      <IconButton
        icon="eye"
        label={`View ${menuData.TrainingName}`}
        color={AppConstants.buttonColor}
        onPress={rest.onPressViewDetail}
        style={styles.view}
      />
    </View>
  </View>
);

/** In a card's footer, how it stands with a place in the training. */
export const Status = ({ status }: { status?: { label: string; color: string } }) =>
  status && (
    <View style={styles.status}>
      <StatusDot color={status.color} />
      <Text kind="small" style={styles.label}>
        {status.label}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  card: {
    marginBottom: 12,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  header: { flexDirection: 'row', gap: 12, padding: 14, paddingRight: 24 },
  names: { flex: 1, minWidth: 0 },
  trainers: { color: look.secondaryText },
  /** A triangle: the left one of two borders is not seen. */
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    borderTopWidth: 20,
    borderLeftWidth: 20,
    borderTopColor: '#fcaf3c',
    borderLeftColor: 'transparent',
  },
  mandatory: { borderTopColor: '#c81e32' },
  picture: {
    height: AppConstants.ScaledPixel[156],
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: '#efe9ff',
  },
  ring: { position: 'absolute', borderRadius: 100, borderWidth: 26, borderColor: '#e1d7ff' },
  upperRing: { width: 150, height: 150, left: -46, top: -62 },
  lowerRing: { width: 180, height: 180, right: -50, top: 60, borderWidth: 90 },
  footer: { minHeight: 48, paddingLeft: 14, paddingRight: 4, flexDirection: 'row', alignItems: 'center' },
  view: { marginLeft: 'auto' },
  status: { flexDirection: 'row', alignItems: 'center' },
  label: { fontFamily: AppConstants.mediumFont },
});
