import { StyleSheet } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { ListHeading } from '@/component/screen/ListHeading';
import { sectionIcon } from '@/component/screen/sectionIcon';
import { Sections } from '@/component/screen/Sections';
import { SideChoice, yesOrNo } from '@/controls/SideChoice';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import type { FormFields } from '@/core/useForm';

import { StayDetails } from '../details/requestSections';
import type { TravelAccommodation, TravelRequestDetails } from '../types';
import { stayFault } from './accommodation';
import { EntryButtons } from './EntryButtons';
import { RequestOwner } from './RequestOwner';
import { needsStay, withEntry } from './travelRequest';

/** Where the travellers stay, if the firm is to see to that. */
export function AccommodationStep({ request: { form, change } }: { request: FormFields<TravelRequestDetails> }) {
  const open = (accommodation?: TravelAccommodation) =>
    RootNavigation.navigate(Routes.AddAccommodation, {
      of: [form.TravelRequestId, form.ListTravelAccommodation.indexOf(accommodation!)],
      accommodation,
      travelData: form,
      callBack: (row) =>
        change((now) => ({ ListTravelAccommodation: withEntry(now.ListTravelAccommodation, row, 'AccommodationId') })),
    });
  const remove = (row: TravelAccommodation) =>
    change((now) => ({ ListTravelAccommodation: now.ListTravelAccommodation.filter((one) => one !== row) }));

  return (
    <KeyboardScroll contentContainerStyle={styles.content}>
      <RequestOwner request={form} />
      <SideChoice
        label="Accommodation Required"
        options={yesOrNo}
        value={needsStay(form)}
        onChange={(IsAccomodationRequired) => change({ IsAccomodationRequired })}
      />
      {needsStay(form) && (
        <>
          <ListHeading title="Accommodations" mandatory addTitle="Add Accommodation" onAdd={() => open()} />
          {!form.ListTravelAccommodation.length && <EmptyList />}
          <Sections
            sections={form.ListTravelAccommodation.map((row) => ({
              key: row.AccommodationId!,
              title: row.StayPlace,
              line: stayFault(row, form.ListTravelSchedule),
              hasFault: !!stayFault(row, form.ListTravelSchedule),
              left: sectionIcon('home'),
              render: () => (
                <>
                  <StayDetails stay={row} />
                  <EntryButtons
                    what="Accommodation"
                    question="Do you want to delete this accommodation?"
                    onEdit={() => open(row)}
                    onDelete={() => remove(row)}
                  />
                </>
              ),
            }))}
          />
        </>
      )}
    </KeyboardScroll>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: 16, gap: 12 } });
