import { Image, StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useRecord } from '@/core/useRecord';

import { cancelled, enrolmentStatus, offersOf } from './card';
import { GetTrainingThumbnail } from './services';
import type { TrainingActions } from './TrainingActions';
import { Status, TrainingCardFrame } from './TrainingCardFrame';
import type { TrainingRecord } from './types';

interface TrainingCardProps {
  menuData: TrainingRecord;
  /** For the user's own trainings. Without them the card tells how it stands with a place. */
  actions?: TrainingActions;
  onPressViewDetail: () => void;
}

export function TrainingCard({ menuData, actions, onPressViewDetail }: TrainingCardProps) {
  const { TrainingName, TrainingFullyCompleted, IsThumbnailSelected, DocumentId, IsTrainingThumbnail } = menuData;
  const thumbnail = useRecord(
    IsThumbnailSelected && DocumentId ? () => GetTrainingThumbnail(DocumentId, IsTrainingThumbnail) : null,
    { of: DocumentId, isQuiet: true },
  );
  const canPlay = !!actions && offersOf(menuData).play;
  return (
    <TrainingCardFrame
      menuData={menuData}
      isMyTraining={!!actions}
      onPressViewDetail={onPressViewDetail}
      mark={!!TrainingFullyCompleted && <Icon name="check-circle-fill" color="#1abc9c" label="Completed" />}
      footer={
        actions ? <ActionFooter training={menuData} actions={actions} /> : <Status status={enrolmentStatus(menuData)} />
      }
    >
      {thumbnail.record ? (
        <Image source={{ uri: thumbnail.record }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <Text numberOfLines={canPlay ? 2 : 3} aria-hidden style={styles.title}>
          {String(TrainingName ?? '').toUpperCase()}
        </Text>
      )}
      {canPlay && (
        <Pressable
          role="button"
          aria-label={`Play ${TrainingName}`}
          onPress={() => actions.play(menuData)}
          style={({ pressed }) => [styles.play, pressed && styles.pressed]}
        >
          <Icon name="play" color={AppConstants.buttonColor} />
        </Pressable>
      )}
    </TrainingCardFrame>
  );
}

function ActionFooter({ training, actions }: { training: TrainingRecord; actions: TrainingActions }) {
  if (training.IsCancelled) return <Status status={cancelled} />;
  const offers = offersOf(training);
  const { CNST_PRE_ASSESSMENT_TYPE, CNST_POST_ASSESSMENT_TYPE } = AppConstants;
  const button = { color: AppConstants.buttonColor };
  return (
    <View style={styles.actions}>
      {offers.preAssessment && (
        <IconButton
          {...button}
          icon="sticky-note-o"
          label="Pre-Assessment"
          onPress={() => actions.assess(training, CNST_PRE_ASSESSMENT_TYPE)}
        />
      )}
      {offers.postAssessment && (
        <IconButton
          {...button}
          icon="sticky-note"
          label="Post-Assessment"
          onPress={() => actions.assess(training, CNST_POST_ASSESSMENT_TYPE)}
        />
      )}
      {offers.waiver && (
        <IconButton {...button} icon="flag-o" label="Training Waiver" onPress={() => actions.explain(training)} />
      )}
    </View>
  );
}

const playSize = AppConstants.ScaledPixel[56];

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: 24,
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.ScaledPixel[18],
    lineHeight: AppConstants.ScaledPixel[24],
    letterSpacing: 0.5,
    textAlign: 'center',
    color: AppConstants.buttonColor,
  },
  play: {
    width: playSize,
    height: playSize,
    borderRadius: playSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.floatingShadow,
  },
  pressed: { opacity: 0.7 },
  /** The first icon stands at the edge, with its target around it. */
  actions: { flexDirection: 'row', gap: 4, marginLeft: -10 },
});
