import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/component/basic/Card';
import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { Field } from '@/component/basic/Field';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { CommentBox } from '@/component/request/CommentBox';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { ListHeading } from '@/component/screen/ListHeading';
import { AmountInput } from '@/controls/AmountInput';
import { DateField, emptyText } from '@/controls/DateField';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { getBuLabel } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { confirm, flashRefusal, showFlashMessage, whileBusy } from '@/core/messages';
import { isUnanswered } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useSendOrAsk } from '@/core/sending/useSendOrAsk';
import { useStore } from '@/core/store';
import { useForm } from '@/core/useForm';
import { useList } from '@/core/useList';
import { GetCostCenterDetails } from '@/features/expense/services';
import type { CostCenterItem } from '@/features/expense/types';

import { GetEmployeeDetails, GetUserSetupDetails } from '../services';
import { AddTrainerPopup } from './AddTrainerPopup';
import { employeeField } from './fields';
import { PostSubmitTrainingRequest } from './services';
import {
  emptyRequest,
  isExternal,
  nameOf,
  newTrainer,
  requestChecks,
  toRequest,
  typeOf,
  withTrainer,
  type Choice,
  type Employee,
  type RequestedTrainer,
} from './trainingRequest';

const skillLevels = 4500;
const courseTypes = 8000;

const lost = 'No answer came: the request may be stored all the same. Please ask before you send it again.';

/** Asks for a training that nobody offers yet. */
export function RequestTrainingScreen() {
  const buLabel = useStore(getBuLabel);
  const lookup = useStore((state) => state.trainingLookup);
  const setup = useList(GetUserSetupDetails);
  const below = (parent: number) => lookup.filter(({ LookupParentId }) => Number(LookupParentId) === parent);
  const employees = useList<Employee>(() => GetEmployeeDetails('A', -1));
  const units = useList(GetCostCenterDetails);

  // The trainers of the last request stay for the next one.
  const [trainers, setTrainers] = useState(emptyRequest.trainers);
  const fields = useForm({ ...emptyRequest, trainers });
  const { form, change, text, value, choice } = fields;
  const [edited, setEdited] = useState<RequestedTrainer>();
  const sendOrAsk = useSendOrAsk('sending', 'your request may be there already.');

  const [submit, isSending] = useAction(async () => {
    if (!fields.passes(requestChecks(buLabel))) return;
    const request = toRequest(form);
    try {
      if (!(await sendOrAsk(() => whileBusy(() => PostSubmitTrainingRequest(request))))) return;
    } catch (refusal) {
      return flashRefusal(refusal, isUnanswered(refusal) ? lost : 'Ad-Hoc training request failed.');
    }
    setTrainers(form.trainers);
    fields.reset();
    showFlashMessage('Ad-Hoc training details are added successfully.');
  });
  const remove = async (trainer: RequestedTrainer) => {
    if (!(await confirm('Confirm?', '\nAre you sure you want to delete the selected trainer?'))) return;
    change((now) => ({ trainers: now.trainers.filter(({ AddTrainerID }) => AddTrainerID !== trainer.AddTrainerID) }));
  };

  const people = { options: employees.rows, onPressEmpty: employees.failure && employees.reload, ...employeeField };
  const one = { ...people, mandatory: true, canRemove: true };
  const pick = (field: 'skill' | 'course') => ({
    ...extractors,
    ...choice(field),
    inputTextStyle: !form[field].LookupId && emptyText,
    onPressEmpty: setup.failure && setup.reload,
    showManatory: true,
  });
  return (
    <FormScreen
      header_title="Ad-Hoc Training Request."
      button={{ title: 'Submit', onPress: submit, disabled: isSending }}
    >
      <Field label="Training Name" mandatory autoCorrect={false} {...text('name')} />
      <AnchoredDropdown<Choice> heading="Skill Level" options={below(skillLevels)} {...pick('skill')} />
      <AnchoredDropdown<Choice> heading="Course Type" options={below(courseTypes)} {...pick('course')} />
      <FieldRow>
        <DateField label="Proposed Start Date" mandatory {...value('start')} />
        <DateField label="Proposed End Date" mandatory {...value('end')} />
      </FieldRow>

      <ListHeading title="Trainer Info" addTitle="Add Trainer" onAdd={() => setEdited(newTrainer)} />
      {form.trainers.length ? (
        form.trainers.map((trainer) => (
          <TrainerRow
            key={trainer.AddTrainerID}
            trainer={trainer}
            onEdit={() => setEdited(trainer)}
            onDelete={() => remove(trainer)}
          />
        ))
      ) : (
        <Text kind="small" style={styles.none}>
          No records to display
        </Text>
      )}
      {isExternal(form) && (
        <>
          <Field label="External Vendor Name" mandatory autoCorrect={false} {...text('vendor')} />
          <AmountInput label="Estimated Budget" mandatory {...text('budget')} />
        </>
      )}

      <SearchSelectField<CostCenterItem>
        several
        mandatory
        label={buLabel}
        placeholder={`Enter ${buLabel} name to search`}
        options={units.rows.filter(({ CostCenterId }) => Number(CostCenterId) !== 0)}
        onPressEmpty={units.failure && units.reload}
        uniqueKey="CostCenterId"
        searchKey="CostCenterName"
        valueExtractor={({ CostCenterName, ParentUnitName }) => `${CostCenterName} (${ParentUnitName})`}
        {...value('units')}
      />
      <SearchSelectField label="Requested By" {...one} {...value('requester')} />
      <SearchSelectField label="Approved By" {...one} {...value('approver')} />
      <SearchSelectField<Employee>
        several
        label="List of Participants"
        mandatory
        {...people}
        {...value('participants')}
      />
      <CommentBox label="Requested Course Outline" placeholder="" mandatory spellCheck {...text('outline')} />
      <AddTrainerPopup
        trainer={edited}
        employees={employees.rows}
        onPressEmpty={people.onPressEmpty}
        onClose={() => setEdited(undefined)}
        onSave={(trainer) => {
          change((now) => ({ trainers: withTrainer(now.trainers, trainer) }));
          setEdited(undefined);
        }}
      />
    </FormScreen>
  );
}

const extractors = {
  rowKeyExtractor: ({ LookupId }: Choice) => LookupId,
  rowValueExtractor: ({ LookupText }: Choice) => String(LookupText ?? ''),
};

interface TrainerRowProps {
  trainer: RequestedTrainer;
  onEdit: () => void;
  onDelete: () => void;
}

const TrainerRow = ({ trainer, onEdit, onDelete }: TrainerRowProps) => (
  <Card style={styles.trainer}>
    <EmployeePhoto employeeId={trainer.trainerList?.EmployeeId} style={styles.photo} />
    <Text kind="value" style={styles.name}>
      {`${typeOf(trainer)} - ${nameOf(trainer)}`}
    </Text>
    <IconButton
      icon="pencil-simple"
      label={`Edit ${nameOf(trainer)}`}
      size={AppConstants.ScaledPixel[22]}
      color={AppConstants.buttonColor}
      onPress={onEdit}
    />
    <IconButton
      icon="trash"
      label={`Delete ${nameOf(trainer)}`}
      size={AppConstants.ScaledPixel[22]}
      color={look.delete}
      onPress={onDelete}
    />
  </Card>
);

const photoSize = AppConstants.ScaledPixel[40];

const styles = StyleSheet.create({
  none: { paddingVertical: 6, textAlign: 'center', color: look.secondaryText },
  trainer: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingVertical: 8 },
  photo: { width: photoSize, height: photoSize, borderRadius: photoSize / 2 },
  name: { flex: 1, minWidth: 0, marginLeft: 12 },
});
