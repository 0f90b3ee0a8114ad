import { StyleSheet } from 'react-native';

import { Field } from '@/component/basic/Field';
import { CommentBox } from '@/component/request/CommentBox';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { DateField } from '@/controls/DateField';
import { LookupField } from '@/controls/LookupField';
import { SideChoice } from '@/controls/SideChoice';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { useForm } from '@/core/useForm';
import { useList } from '@/core/useList';

import { GetTravelMode } from '../services';
import {
  classesOf,
  emptySchedule,
  itemOf,
  modesIn,
  scheduleChecks,
  scheduleFrom,
  scheduleToChange,
  withClass,
  withMode,
  withPlace,
  type ScheduleForm,
} from './schedule';
import { isOverseas } from './travelRequest';

/** A journey from one place to another, and back if wanted. */
export function AddTravelScheduleScreen({ route }: Given<'ADD_TRAVEL_SCHEDULE'>) {
  const { schedule, travellers, travelTypeId, callBack } = route.params;
  const isAbroad = isOverseas({ TravelTypeId: travelTypeId });
  const items = useList(GetTravelMode);
  const choices = modesIn(items.rows);

  const given = schedule ? scheduleToChange(schedule) : emptySchedule;
  const { form, change, passes, reset, text, value } = useForm<ScheduleForm>(given);
  const isReturn = form.BookReturnTicket === 'Y';

  const onPressAddSchedule = () => {
    if (!passes(scheduleChecks(choices, isAbroad, travellers))) return;
    callBack?.(scheduleFrom(form, choices, schedule));
    reset();
    RootNavigation.goBack();
  };

  const title = schedule ? 'Update Schedule' : 'Add Schedule';
  const typed = { autoCorrect: false, autoCapitalize: 'none', mandatory: true } as const;
  /** In half a row there is no place for both a caption and what stands in the empty field. */
  const day = (field: 'DepartOn' | 'ArriveOn' | 'ReturnDepartOn' | 'ReturnArriveOn') =>
    ({ format: 'YYYY-MM-DD', caption: !!form[field], ...value(field) }) as const;
  const modes = { mandatory: true, items: choices.modes, onPressEmpty: items.failure && items.reload };
  return (
    <FormScreen header_title={title} button={{ title, onPress: onPressAddSchedule }}>
      <SideChoice
        label="Ticket Booking Preference"
        options={[
          ['1', 'Booking Required'],
          ['2', 'Self'],
        ]}
        {...value('BookingPrefId')}
      />
      <FieldRow>
        <Field
          label="Source"
          {...typed}
          {...text('LeavingFrom')}
          onChangeText={(place) => change((now) => withPlace(now, 'LeavingFrom', place))}
        />
        <Field
          label="Destination"
          {...typed}
          {...text('LeavingTo')}
          onChangeText={(place) => change((now) => withPlace(now, 'LeavingTo', place))}
        />
      </FieldRow>
      <FieldRow>
        <DateField label="Depart On" placeholder="Select Depart On" mandatory {...day('DepartOn')} />
        <DateField label="Arrive On" placeholder="Select Arrive On" {...day('ArriveOn')} />
      </FieldRow>
      <FieldRow>
        <LookupField
          label="Travel Mode"
          placeholder="Select Travel Mode"
          {...modes}
          {...value('TravelModeId')}
          onChange={(mode) => change(withMode(form, mode))}
        />
        <LookupField
          label="Travel Class"
          placeholder="Select Travel Class"
          mandatory
          items={itemOf(choices.modes, form.TravelModeId) ? classesOf(choices, form.TravelModeId) : choices.classes}
          {...value('TravelClassId')}
          onChange={(id) => change(withClass(form, id))}
        />
      </FieldRow>
      <SideChoice
        label="Book Return Ticket"
        options={[
          ['Y', 'Yes'],
          ['N', 'No'],
        ]}
        {...value('BookReturnTicket')}
        style={styles.wayBack}
      />
      {isReturn && (
        <>
          <FieldRow>
            <Field label="Return Source" {...typed} {...text('ReturnLeavingFrom')} />
            <Field label="Return Destination" {...typed} {...text('ReturnLeavingTo')} />
          </FieldRow>
          <FieldRow>
            <DateField label="Return Depart On" mandatory {...day('ReturnDepartOn')} />
            <DateField label="Return Arrive On" {...day('ReturnArriveOn')} />
          </FieldRow>
          <FieldRow>
            <LookupField
              label="Return Travel Mode"
              {...modes}
              {...value('ReturnTravelModeId')}
              onChange={(mode) => change({ ReturnTravelModeId: mode, ReturnTravelClassId: 0 })}
            />
            <LookupField
              label="Return Travel Class"
              mandatory
              items={classesOf(choices, form.ReturnTravelModeId)}
              {...value('ReturnTravelClassId')}
            />
          </FieldRow>
        </>
      )}
      <CommentBox placeholder="Comments" spellCheck {...text('Reason')} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ wayBack: { paddingTop: 10, borderTopWidth: 1, borderColor: look.hairline } });
