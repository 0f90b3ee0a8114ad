import { Field } from '@/component/basic/Field';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { DateField } from '@/controls/DateField';
import { arrDocumentExts } from '@/controls/documents/attachments';
import { DocumentField } from '@/controls/documents/DocumentField';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { LookupField } from '@/controls/LookupField';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { isAccepted } from '@/core/sending/result';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { Id } from '@/core/types';
import { useForm } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';
import { useToday } from '@/core/useToday';

import { DeleteTravelDocument, GetRelationType, GetVisaType } from '../services';
import { itemsOf } from './itemsOf';
import { itemOf } from './schedule';
import { emptyTraveller, genders, travellerChecks, travellerFrom, travellerToChange, visaTypesFor } from './traveller';
import { isOverseas, noVisa } from './travelRequest';

async function loadRelations() {
  const relations = await itemsOf(GetRelationType)();
  return relations.length ? [{ LookupId: 1, LookupText: 'Self' }, ...relations] : [];
}

async function loadVisaTypes() {
  const { payload } = await GetVisaType();
  return [...recordsIn(payload), { LookupId: noVisa, LookupText: 'Visa Not Required' }];
}

/** One of those who travel, with passport and visa. */
export function AddTravelPersonScreen({ route }: Given<'ADD_TRAVEL_PERSON'>) {
  const { traveller, callBack, onDocumentDeleted, ...request } = route.params;
  const isAbroad = isOverseas(request);
  const isVisaRequired = useStore(getTNEConfig).Visa.Validations.Required;
  const today = useToday();
  const relations = useList(loadRelations);
  const visaTypes = useList(loadVisaTypes);
  const choices = { relations: relations.rows, visaTypes: visaTypesFor(visaTypes.rows, traveller) };

  const given = traveller ? travellerToChange(traveller) : emptyTraveller;
  const { form, passes, reset, text, value, choice } = useForm(given);

  const onPressAddTraveller = () => {
    if (!passes(travellerChecks(choices, { isAbroad, isVisaRequired, today }))) return;
    callBack?.(travellerFrom(form, choices, traveller));
    reset();
    RootNavigation.goBack();
  };
  const deleteDocument = async (documentId: Id) => {
    const answer = await DeleteTravelDocument(documentId);
    if (isAccepted(answer) && answer.payload) onDocumentDeleted?.(documentId);
    return answer;
  };

  const title = traveller ? 'Update Traveller' : 'Add Traveller';
  const day = { format: 'YYYY-MM-DD' };
  const visaNeeded = isAbroad && isVisaRequired;
  return (
    <FormScreen header_title={title} button={{ title, onPress: onPressAddTraveller }}>
      <LookupField
        label="Relation"
        placeholder="Select Relation"
        mandatory
        items={relations.rows}
        onPressEmpty={relations.failure && relations.reload}
        {...value('RelationId')}
      />
      <Field label="Name" mandatory autoCorrect={false} {...text('FullName')} />
      <DateField label="Date of Birth" placeholder="Select Birth Date" mandatory {...day} {...value('BirthDate')} />
      <AnchoredDropdown
        heading="Gender"
        defaultText="Select Gender"
        showManatory
        options={genders}
        {...choice('Gender')}
        rowKeyExtractor={(one) => one}
        rowValueExtractor={(one) => one}
      />
      <Field label="Passport No." mandatory={isAbroad} autoCorrect={false} {...text('PassportNumber')} />
      <DateField
        label="Passport Expiry"
        placeholder="Passport Expiry Date"
        mandatory={isAbroad}
        {...day}
        {...value('PassportExpiryDate')}
      />
      <FieldRow>
        <LookupField
          label="Visa Type"
          placeholder="Select Visa Type"
          mandatory={visaNeeded}
          items={visaTypes.rows}
          onPressEmpty={visaTypes.failure && visaTypes.reload}
          {...value('VisaTypeId')}
          text={itemOf(choices.visaTypes, form.VisaTypeId)?.LookupText}
        />
        <DateField
          label="Visa Expiry"
          placeholder="Visa Expiry Date"
          mandatory={visaNeeded}
          {...day}
          {...value('VisaExpiryDate')}
        />
      </FieldRow>
      <Field label="Nationality" mandatory={isAbroad} {...text('Nationality')} />
      <DocumentField
        base="TravelAndExpenseURL"
        label="Supporting Documents / Receipts"
        allowedExts={arrDocumentExts}
        maxSizeInMB={4}
        remove={deleteDocument}
        asksToDelete={false}
        {...value('ListDocumentInfo')}
      />
    </FormScreen>
  );
}
