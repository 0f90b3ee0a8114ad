import { Keyboard, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { emptyText } from '@/controls/DateField';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { randomString } from '@/core/text/format';
import { useForm } from '@/core/useForm';

import { employeeField } from './fields';
import {
  isFromOutside,
  trainerChecks,
  trainerTypes,
  type Choice,
  type Employee,
  type RequestedTrainer,
} from './trainingRequest';

interface AddTrainerPopupProps {
  /** The trainer to change, or a new one; nothing while the popup is closed. */
  trainer: RequestedTrainer | undefined;
  employees: Employee[];
  /** Loads them again, for as long as that has failed. */
  onPressEmpty?: (() => void) | null;
  onClose: () => void;
  onSave: (trainer: RequestedTrainer) => void;
}

export const AddTrainerPopup = ({ trainer, onClose, ...rest }: AddTrainerPopupProps) => (
  <PopupFrame visible={!!trainer} title="Add Trainer" onClose={onClose}>
    {trainer && <TrainerForm trainer={trainer} {...rest} />}
  </PopupFrame>
);

interface TrainerFormProps extends Omit<AddTrainerPopupProps, 'onClose'> {
  trainer: RequestedTrainer;
}

function TrainerForm({ trainer, employees, onPressEmpty, onSave }: TrainerFormProps) {
  const { form, change, passes, text, value } = useForm(trainer, { name: null });
  const save = () => {
    Keyboard.dismiss();
    if (!passes(trainerChecks, 'Error')) return;
    onSave({ ...form, AddTrainerID: form.AddTrainerID || randomString(16, 'aA') });
  };
  return (
    <View style={styles.form}>
      <AnchoredDropdown<Choice>
        heading="Trainer Type"
        showManatory
        options={trainerTypes}
        selected={trainerTypes[form.trainerTypeId]}
        inputTextStyle={!form.trainerTypeId && emptyText}
        onSelectItem={({ LookupId }) => change({ trainerTypeId: LookupId })}
        rowKeyExtractor={({ LookupId }) => LookupId}
        rowValueExtractor={({ LookupText }) => LookupText}
        fault={value('trainerTypeId').fault}
      />
      {isFromOutside(form) ? (
        <Field label="Trainer" mandatory autoCorrect={false} {...text('trainerName')} />
      ) : (
        <SearchSelectField
          label="Trainer"
          mandatory
          canRemove
          options={employees}
          onPressEmpty={onPressEmpty}
          {...employeeField}
          {...value('trainerList')}
        />
      )}
      <Button button_title="Save" onPress={save} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { paddingHorizontal: 16, paddingBottom: 16, gap: 10 } });
