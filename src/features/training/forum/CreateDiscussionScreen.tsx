import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { DateField } from '@/controls/DateField';
import { arrDocumentExts, arrImageExts, arrVideoExts } from '@/controls/documents/attachments';
import { DocumentField } from '@/controls/documents/DocumentField';
import { SelectAllDropdown } from '@/controls/dropdown/SelectAllDropdown';
import { RichTextEditor } from '@/controls/richText/RichTextEditor';
import { showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import type { Lookup } from '@/core/sending/known';
import { statusOf } from '@/core/sending/result';
import { useSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import { useNote } from '@/core/sending/useSending';
import type { ServiceResult } from '@/core/types';
import { useForm } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { DeleteTrainingDocument } from '../assignments/services';
import { GetEmployeeDetails } from '../services';
import { discussionChecks, isSameDiscussion, toForm, type DiscussionForm, type Participant } from './discussion';
import { DeleteDiscussionDocument, GetDiscussionList, PostCreateDiscussion } from './services';
import type { DiscussionRecord, DiscussionToSave } from './types';

const allowedExts = [...arrDocumentExts, ...arrImageExts, ...arrVideoExts];

/** Starts a discussion, or changes one. */
export function CreateDiscussionScreen({ route }: Given<'CREATE_DISCUSSION'>) {
  const { createMode, discussionData } = route.params;
  const stored: Partial<DiscussionRecord> = createMode === 'edit' ? discussionData : {};
  const id = stored.TTrainingDiscussionID ?? 0;
  const title = id ? 'Update Discussion' : 'Create Discussion';

  const employees = useList<Participant>(() => GetEmployeeDetails('A', -1), { isQuiet: true });
  const form = useForm<DiscussionForm>(toForm(stored, employees.rows));
  const steps = useSteps(id ? null : 'sending');
  useNote(() => !id && steps.note('discussion', newest), form.form);

  const [save, isSaving] = useAction(async () => {
    if (employees.failure) {
      employees.reload();
      return showFlashMessage('The employees could not be loaded. Please try again.');
    }
    if (!form.passes(discussionChecks)) return;
    const { title: DiscussionTitle, description, documents, participants, start, end } = form.form;
    const user = getUserInfo()!;
    const discussion = {
      TTrainingDiscussionID: id,
      EmployerId: user.Employerid,
      DiscussionTitle,
      Description: description,
      DiscussionDocuments: documents,
      EmployeeIds: participants.map(({ EmployeeId }) => EmployeeId).join(','),
      StartDate: start,
      EndDate: end,
      Loginuserid: user.EmployeeID,
    };
    const store = (found?: Partial<DiscussionRecord>) =>
      PostCreateDiscussion({ ...discussion, TTrainingDiscussionID: found?.TTrainingDiscussionID ?? id });
    await steps.do<any>('discussion', discussion, store, id ? undefined : newest);
    form.reset();
    RootNavigation.goBack();
  });

  return (
    <FormScreen header_title={title} button={{ title, onPress: save, disabled: isSaving }}>
      <Field label="Topic Title" mandatory autoCorrect={false} autoCapitalize="none" {...form.text('title')} />
      <RichTextEditor
        enableInput
        mandatory
        label="Topic Description"
        placeholder="Enter Description"
        {...form.html('description')}
      />
      <DocumentField
        base="TrainingURL"
        label="Upload File"
        allowedExts={allowedExts}
        maxSizeInMB={4}
        maxVideoSize={100}
        remove={(documentId) => removeFrom(stored, documentId)}
        {...form.value('documents')}
      />
      {employees.failure && !employees.rows.length ? (
        <View style={styles.missing}>
          <Text kind="small" style={styles.words}>
            The employees could not be loaded.
          </Text>
          <Button small kind="outline" button_title="Try again" onPress={employees.reload} />
        </View>
      ) : (
        employees.rows.length > 0 && (
          <SelectAllDropdown
            canSearch
            mandatory
            defaultText="Select Employees"
            options={employees.rows}
            rowKeyExtractor={({ EmployeeId }) => EmployeeId}
            rowValueExtractor={({ FullName }) => String(FullName ?? '')}
            {...form.choices('participants')}
          />
        )
      )}
      <FieldRow>
        <DateField label="Start Date" mandatory {...form.value('start')} />
        <DateField label="End Date" mandatory {...form.value('end')} />
      </FieldRow>
    </FormScreen>
  );
}

/** For a new discussion: the first page has it. An older one only gets there by a comment. */
const newest: Lookup<DiscussionRecord, DiscussionToSave, DiscussionRecord> = {
  rows: async () => recordsIn((await accepted(GetDiscussionList(1, 20))).payload),
  id: ({ TTrainingDiscussionID }) => TTrainingDiscussionID,
  find: (added, sent) =>
    added.find((one) => one.CanEditDiscussion && !Number(one.CommentCount) && isSameDiscussion(one, sent)),
};

/**
 * Deletes a document and, where the stored discussion has it, its entry there. A document that is gone already, since
 * only the second call failed the last time, is no hindrance.
 */
async function removeFrom({ TTrainingDiscussionDocuments }: Partial<DiscussionRecord>, documentId: string | number) {
  const isStored = recordsIn(TTrainingDiscussionDocuments).some(({ DocumentId }) => sameId(DocumentId, documentId));
  if (!isStored) return DeleteTrainingDocument(documentId);
  await accepted(DeleteTrainingDocument(documentId)).catch((refusal: ServiceResult) => {
    if (statusOf(refusal) !== 404) throw refusal;
  });
  return DeleteDiscussionDocument(documentId);
}

const styles = StyleSheet.create({
  missing: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
});
