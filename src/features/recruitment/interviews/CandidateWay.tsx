import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';

import { DetailLink } from '../DetailLink';
import type { Step } from './board';

interface CandidateWayProps {
  steps: Step[];
  onPressLevel: (level: string) => void;
}

/** How far a candidate has come: interviews and approvals along a line. */
export const CandidateWay = ({ steps, onPressLevel }: CandidateWayProps) => (
  <View style={styles.way}>
    {steps.map((step, index) => (
      <View key={step.label} style={[styles.step, step.isToCome && styles.toCome]}>
        {index > 0 && <View style={[styles.line, styles.before]} />}
        {index < steps.length - 1 && <View style={[styles.line, styles.after]} />}
        <View style={styles.mark}>{step.isToCome ? <View style={styles.ring} /> : <StatusDisc step={step} />}</View>
        <View style={styles.texts}>
          <Text kind={step.isToCome ? 'small' : 'caption'} style={styles.label}>
            {step.label.trim()}
          </Text>
          {step.level ? (
            <DetailLink title={step.value} onPress={() => onPressLevel(step.level!)} />
          ) : (
            !!step.value && <Text style={styles.value}>{step.value}</Text>
          )}
        </View>
        {step.info && (
          <IconButton
            icon="info-circle"
            label={`About ${step.label.replace(' :', '').trim()}`}
            size={AppConstants.ScaledPixel[20]}
            color={AppConstants.buttonColor}
            onPress={() => showFlashMessage(step.info!)}
          />
        )}
      </View>
    ))}
  </View>
);

const StatusDisc = ({ step: { status, look: disc } }: { step: Step }) => (
  <View role="img" aria-label={status || 'No status'} style={[styles.disc, { backgroundColor: disc.color }]}>
    {disc.sign && (
      <Icon
        name={disc.sign}
        size={AppConstants.ScaledPixel[14]}
        color={disc.isLight ? '#10131a' : AppConstants.whiteColor}
      />
    )}
  </View>
);

const size = AppConstants.ScaledPixel[24];

const styles = StyleSheet.create({
  way: { paddingVertical: 8 },
  step: { minHeight: AppConstants.ScaledHeight[46], flexDirection: 'row', alignItems: 'center', gap: 12 },
  toCome: { minHeight: AppConstants.ScaledHeight[34] },
  /** Behind the marks, from one to the next. */
  line: { position: 'absolute', left: size / 2 - 1, width: 2, backgroundColor: look.dashedLine },
  before: { top: 0, bottom: '50%' },
  after: { top: '50%', bottom: 0 },
  mark: { width: size, alignItems: 'center' },
  disc: { width: size, height: size, borderRadius: size / 2, alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: '#b9b9c6',
    backgroundColor: AppConstants.whiteColor,
  },
  texts: { flex: 1, minWidth: 0 },
  label: { color: look.secondaryText },
  value: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.infoSize },
});
