/*
 * Draws the head of an offer's card: photo, name, rating and experience, with two buttons that
 * hand the mail address and the phone number to writeMail and dial. It keeps no state; what it
 * shows comes from the record, but for the photo, which goes by candidateId.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { dial, writeMail } from '@/core/text/contact';
import { look } from '@/core/look';
import type { Id } from '@/core/types';

import { isMissing } from '../../isMissing';
import { CandidateImage } from '../CandidateImage';
import type { HiringApprovalDetails } from './types';

interface CandidateCardProps {
  /**
   * A rating that isMissing rejects takes its star away with it, so no star stands there without a
   * number.
   */
  record: HiringApprovalDetails;
  /** Whose photo is shown; without one, a picture stands for everybody. */
  candidateId?: Id;
}

/** Who is to be hired, and how to reach them. */
export const CandidateCard = ({ record, candidateId }: CandidateCardProps) => (
  <View style={styles.card}>
    <CandidateImage CandidateId={candidateId} />
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text kind="title" role="heading" style={styles.name}>
          {record.CandidateName}
        </Text>
        {!isMissing(record.Rating) && (
          <View role="img" aria-label={`Rating ${record.Rating}`} style={styles.rating}>
            <Icon name="star-fill" size={AppConstants.ScaledPixel[16]} color="#ff4e53" />
            <Text style={styles.value}>{record.Rating}</Text>
          </View>
        )}
      </View>
      <Text kind="small" style={styles.years}>
        {record.TotalItExperience1}
      </Text>
    </View>
    <View style={styles.icons}>
      <IconButton icon="envelope-simple" label="Mail" {...icon} onPress={() => writeMail(record.Emailid)} />
      <IconButton icon="phone" label="Call" {...icon} onPress={() => dial(record.Contactno)} />
    </View>
  </View>
);

/**
 * These constants may stand below the component because its body first runs at render, when the
 * module has been read to its end. Reading them while the module still loads would throw.
 */
const { ScaledPixel } = AppConstants;
/**
 * One object for both buttons, so that size and colour stay alike.
 */
const icon = { size: ScaledPixel[22], color: AppConstants.buttonColor };

/**
 * The zero minWidth lets the column of texts shrink below the length of the name, so a long name
 * wraps and the buttons keep their place.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingBottom: 8 },
  texts: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  name: { flexShrink: 1 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  value: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.infoSize },
  years: { color: look.secondaryText },
  icons: { flexDirection: 'row', marginRight: -11 },
});
