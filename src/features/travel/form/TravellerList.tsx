import { Text } from '@/component/basic/Text';
import { ListHeading } from '@/component/screen/ListHeading';
import { sectionIcon } from '@/component/screen/sectionIcon';
import { Sections } from '@/component/screen/Sections';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';
import type { FormFields } from '@/core/useForm';

import { TravellerDetails } from '../details/requestSections';
import type { Traveller, TravelRequestDetails } from '../types';
import { EntryButtons } from './EntryButtons';
import { withEntry } from './travelRequest';

/** Those who travel, with their papers. */
export function TravellerList({ request: { form, change } }: { request: FormFields<TravelRequestDetails> }) {
  const changeList = (list: (now: Traveller[]) => Traveller[]) =>
    change((now) => ({ ListTravellers: list(now.ListTravellers) }));

  const open = (traveller?: Traveller) =>
    RootNavigation.navigate(Routes.AddTravelPerson, {
      of: [form.TravelRequestId, form.ListTravellers.indexOf(traveller!)],
      traveller,
      TravelTypeId: form.TravelTypeId,
      callBack: (entry) => changeList((list) => withEntry(list, entry, 'TravellerId')),
      onDocumentDeleted: (documentId) => changeList((list) => list.map((one) => withoutDocument(one, documentId))),
    });

  return (
    <>
      <ListHeading title="Traveller List" addTitle="Add Traveller" onAdd={() => open()} />
      {!form.ListTravellers.length && <Text kind="small">No records to display</Text>}
      <Sections
        sections={form.ListTravellers.map((one) => ({
          key: one.TravellerId,
          title: one.FullName,
          left: sectionIcon('user'),
          render: () => (
            <>
              <TravellerDetails traveller={one} isInForm />
              <EntryButtons
                what="Traveller"
                question="Do you want to delete the selected traveller details?"
                onEdit={() => open(one)}
                onDelete={() => changeList((list) => list.filter((other) => other !== one))}
              />
            </>
          ),
        }))}
      />
    </>
  );
}

function withoutDocument(traveller: Traveller, id: Id) {
  const documents = traveller.ListDocumentInfo ?? [];
  const left = documents.filter(({ DocumentId }) => !sameId(DocumentId, id));
  return left.length === documents.length ? traveller : { ...traveller, ListDocumentInfo: left };
}
