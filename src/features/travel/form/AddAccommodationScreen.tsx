import { Field } from '@/component/basic/Field';
import { CommentBox } from '@/component/request/CommentBox';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { DateField } from '@/controls/DateField';
import { LookupField } from '@/controls/LookupField';
import { SideChoice } from '@/controls/SideChoice';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { useForm } from '@/core/useForm';
import { useList } from '@/core/useList';

import { GetAccommodationType, GetCityCategory } from '../services';
import { emptyStay, stayChecks, stayFrom, stayToChange, type StayForm } from './accommodation';
import { itemsOf } from './itemsOf';

/** A stay at a place of the journey. */
export function AddAccommodationScreen({ route }: Given<'ADD_ACCOMMODATION'>) {
  const { accommodation, travelData, callBack } = route.params;
  const categories = useList(itemsOf(GetCityCategory));
  const types = useList(itemsOf(GetAccommodationType));
  const choices = { categories: categories.rows, types: types.rows };

  const given = accommodation ? stayToChange(accommodation) : emptyStay;
  const { form, passes, reset, text, value } = useForm<StayForm>(given);

  const onPressAddAccommodation = () => {
    if (!passes(stayChecks(choices, travelData.ListTravelSchedule))) return;
    callBack?.(stayFrom(form, choices, accommodation));
    reset();
    RootNavigation.goBack();
  };

  const title = accommodation ? 'Update Accommodation' : 'Add Accommodation';
  return (
    <FormScreen header_title={title} button={{ title, onPress: onPressAddAccommodation }}>
      <Field label="City" mandatory autoCorrect={false} autoCapitalize="none" {...text('StayPlace')} />
      <FieldRow>
        <DateField label="From" placeholder="From Date" mandatory format="YYYY-MM-DD" {...value('StayFrom')} />
        <DateField label="To" placeholder="To Date" mandatory format="YYYY-MM-DD" {...value('StayTo')} />
      </FieldRow>
      <LookupField
        label="City Category"
        placeholder="Select City Category"
        mandatory
        items={categories.rows}
        onPressEmpty={categories.failure && categories.reload}
        {...value('CityCategoryId')}
      />
      <LookupField
        label="Accommodation Type"
        placeholder="Select Accommodation Type"
        mandatory
        items={types.rows}
        onPressEmpty={types.failure && types.reload}
        {...value('StayTypeId')}
      />
      <SideChoice
        label="Booking Preference"
        options={[
          [1, 'Booking Required'],
          [2, 'Self'],
        ]}
        {...value('BookingPrefId')}
      />
      <CommentBox placeholder="Accommodation Preference" spellCheck {...text('StayPrefDesc')} />
    </FormScreen>
  );
}
