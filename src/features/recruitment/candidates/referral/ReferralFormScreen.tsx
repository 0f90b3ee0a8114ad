import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { AttachmentPicker } from '@/controls/documents/AttachmentPicker';
import AppConstants from '@/core/AppConstants';
import type { Given } from '@/core/routes';
import { withoutGaps } from '@/core/text/digits';

import { FloatingLabelSingleLineInput } from '../../FloatingLabelSingleLineInput';
import { positionIn, type Friend } from './referral';
import { ReferralRow } from './ReferralRow';
import { useReferral } from './useReferral';

const allowed = ['doc', 'docx', 'pdf'];

/** Refers a friend for one of the firm's positions, or for whatever comes. */
export function ReferralFormScreen({ route }: Given<'REFERRAL_FORM'>) {
  const position = route.params?.jobData ?? {};
  const { fields, pick, submit, isSubmitting, isHalfDone, referrals } = useReferral(position);
  const title = positionIn(position.RRSTitle);
  const fileName = fields.form.resume?.name ?? 'Support Document';

  const input = (field: Exclude<keyof Friend, 'resume'>, labelText: string) => {
    const { value, onChangeText, fault } = fields.text(field);
    return {
      id: field,
      labelText,
      showMandatory: true,
      inputText: value,
      onChangeText: (_: string, text: string) => onChangeText(field === 'mobile' ? withoutGaps(text) : text),
      fault,
      editable: !isHalfDone || field !== 'email', // by it the firm's referral is found again
    };
  };

  return (
    <Screen header_title="Refer a Friend">
      <KeyboardScroll showsVerticalScrollIndicator={false}>
        <View style={styles.form}>
          <Text role="heading" kind="title">
            Add your friends details
          </Text>
          {!!title && (
            <View style={styles.position}>
              <Icon name="briefcase" color={AppConstants.buttonColor} />
              <Text kind="name" style={styles.positionTitle}>
                {title}
              </Text>
            </View>
          )}
          <View style={styles.names}>
            <FloatingLabelSingleLineInput {...input('firstName', 'First Name')} style={styles.name} />
            <FloatingLabelSingleLineInput {...input('lastName', 'Last Name')} style={styles.name} />
          </View>
          <FloatingLabelSingleLineInput {...input('email', 'Email')} keyboardType="email-address" />
          <FloatingLabelSingleLineInput {...input('mobile', 'Mobile Number')} keyboardType="number-pad" />
          <AttachmentPicker allowedExts={allowed} fileName={fileName} onSelect={pick} />
          <Button button_title="SUBMIT" disabled={isSubmitting} onPress={submit} buttonStyle={styles.submit} />
        </View>
        {referrals.length > 0 && (
          <View style={styles.referrals}>
            <Text role="heading" kind="title">
              Your Referral
            </Text>
            <ReferralRow items={referrals} keyExtractor={(_, index) => String(index)} />
          </View>
        )}
      </KeyboardScroll>
    </Screen>
  );
}

const styles = StyleSheet.create({
  form: { padding: 16, gap: 10, backgroundColor: AppConstants.whiteColor },
  position: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingBottom: 2 },
  positionTitle: { flex: 1, minWidth: 0 },
  names: { flexDirection: 'row', gap: 10 },
  name: { flex: 1, minWidth: 0 },
  submit: { marginTop: 4 },
  referrals: { padding: 16, paddingTop: 12, gap: 12 },
});
