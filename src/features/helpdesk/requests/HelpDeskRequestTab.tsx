import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { CommentBox } from '@/component/request/CommentBox';
import { FormScreen } from '@/component/screen/FormScreen';
import { AttachmentPicker } from '@/controls/documents/AttachmentPicker';
import { arrDocumentExts } from '@/controls/documents/attachments';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import AppConstants from '@/core/AppConstants';
import { flashWords, showFlashMessage } from '@/core/messages';
import { isUnanswered, statusOf, wordsOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useSendOrAsk } from '@/core/sending/useSendOrAsk';
import { useForm } from '@/core/useForm';
import { useList } from '@/core/useList';

import { emptyRequest, isOther, requestChecks, requestedFor, requestTypes } from './helpDeskRequest';
import { GetHelpDeskCategory, insertRequestHelpDesk } from './services';

const failed = 'Help Desk request failed';
/** Employees cannot look up what they have sent. */
const lost = 'No answer came: HR may have your request all the same. Please ask before you send it again.';

/** An employee asks HR for something, complains or suggests. */
export function HelpDeskRequestTab() {
  const { form, change, reset, passes, text, value, choice } = useForm(emptyRequest);
  const { type, category, document } = form;
  const categories = useList(() => GetHelpDeskCategory(type), { of: type, isQuiet: true, isUnseen: true });
  const hasNone = !categories.isLoading && !categories.rows.length;

  const sendOrAsk = useSendOrAsk('sending', 'HR may have your request already.');
  const [submit, isSending] = useAction(async () => {
    if (!passes(requestChecks)) return;
    const send = () =>
      insertRequestHelpDesk(requestedFor(form), form.details, type, category!.CategoryId, document?.data ?? '');
    try {
      if (!(await sendOrAsk(send, `${type} ${category!.CategoryId}`))) return;
    } catch (refusal) {
      const isConflict = statusOf(refusal) === AppConstants.ErrorCodes.requestAlreadyDone;
      return flashWords(refusal, isUnanswered(refusal) ? lost : isConflict ? wordsOf(refusal, failed) : failed);
    }
    reset();
    showFlashMessage('Request Submitted Successfully');
    categories.reloadAfterChange();
  });

  return (
    <FormScreen button={{ title: 'SUBMIT', onPress: submit, disabled: isSending }}>
      <View style={styles.heading}>
        <Icon name="headset" size={AppConstants.ScaledPixel[32]} color={AppConstants.buttonColor} />
        <Text role="heading" kind="title">
          Request
        </Text>
      </View>
      <AnchoredDropdown
        heading="Type"
        noCaption
        options={requestTypes}
        selected={type}
        onSelectItem={(picked) => {
          if (picked === type) return;
          change({ category: null, other: '' });
          value('type').onChange(picked);
        }}
        rowKeyExtractor={String}
        rowValueExtractor={String}
      />
      {hasNone ? (
        <View style={styles.none}>
          <Text style={styles.words}>Something went wrong!!</Text>
          <Text style={styles.words}> Please try again after sometime.</Text>
          <Button small kind="plain" button_title="Try again" onPress={categories.reload} />
        </View>
      ) : (
        <AnchoredDropdown
          {...choice('category')}
          defaultText="Select Category"
          noCaption
          options={categories.rows}
          rowKeyExtractor={(row) => row.CategoryId}
          rowValueExtractor={(row) => String(row.CategoryName ?? '')}
        />
      )}
      {isOther(category) && (
        <Field label="Enter Other Category" {...text('other')} autoCorrect={false} autoCapitalize="none" />
      )}
      <CommentBox label="Enter Details" placeholder="" {...text('details')} />
      <AttachmentPicker
        allowedExts={arrDocumentExts}
        fileName={document?.name ?? 'Support Document'}
        onSelect={(picked) => change({ document: picked })}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
  none: { alignItems: 'center', paddingVertical: 6 },
  words: { fontSize: AppConstants.inputSize, textAlign: 'center' },
});
