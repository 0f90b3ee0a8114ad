/*
 * Lists the providers of the chosen organisations and lets the user search, approve, reject and
 * remove them. The choice becomes a text of ids, which the request for the providers takes; the
 * rows that answer it pass through the search into an accordion, where each opens to its
 * allocation table. Approving, rejecting and removing share one change function bound to that
 * list, and each brings a check that tells from the rows whether it has taken effect.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { SearchBar } from '@/component/list/SearchBar';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { SelectAllDropdown } from '@/controls/dropdown/SelectAllDropdown';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { confirm } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { ifAnswered } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useStore } from '@/core/store';
import { findRows } from '@/core/text/findRows';
import { useList } from '@/core/useList';

import { AllocationTable } from './AllocationTable';
import { picked } from './pickedOrganizations';
import { approveRejectProvider, getOrganizations, getResourceAllocationDetails, removeProvider } from './services';
import type { GlobalAccessEmployer, ResourceAllocationProvider } from './types';

/** Who may lend people to projects, in the organisations that the user manages. */
export function ManageAccessScreen() {
  const own = useStore(({ userInfo }) => userInfo?.Employerid);
  const organizations = useList(getOrganizations, { onFocus: true, isQuiet: true });
  // Starts with what was picked on an earlier visit. As long as it is undefined, the user has
  // chosen nothing, which is not the same as an empty list.
  const [chosen, setChosen] = useState(picked.organizations);
  // Before any choice, the user's own organisation is shown as selected, provided that it is among
  // the loaded rows.
  const selected = chosen ?? organizations.rows.filter(({ Employerid }) => sameId(Employerid, own));
  // Organisations 4 and 7 give "4,7". Without a choice this stays undefined, and the service
  // function then puts in the user's own Employerid, in keeping with what the dropdown shows.
  const ids = chosen && chosen.map(({ Employerid }) => Employerid).join();
  const providers = useList(() => getResourceAllocationDetails(ids), { of: ids, onFocus: true, clearOnFailure: true });
  const [searchText, setSearchText] = useState<string>();
  // An empty search text leaves all rows in place, just as a closed search does.
  const shown = searchText ? findRows(providers.rows, ['FullName'], searchText) : providers.rows;

  // The state redraws this screen, while picked keeps the choice for the next time it is mounted.
  // A search text is emptied but not set to undefined, so the search bar stays open; a closed
  // search is not touched, because an empty text would open it.
  const select = (list: GlobalAccessEmployer[]) => {
    picked.organizations = list;
    setChosen(list);
    if (searchText) setSearchText('');
  };

  const change = useChange(providers);
  // The row spells the organisation Employerid and the decision EmployerId, so it is renamed here.
  const [decide] = useAction(({ EmployeeId, Employerid }: ResourceAllocationProvider, IsApproved: 1 | 2) =>
    change(approveRejectProvider({ EmployeeId, EmployerId: Employerid, IsApproved }).then(ifAnswered), {
      done: `Provider ${IsApproved === 1 ? 'approved' : 'rejected'} successfully!!!`,
      failed: 'Failled!!!',
      // The provider must still be listed and carry the new decision. Number() lets a "1" sent as
      // text count as 1.
      isDone: (now) => now.some((one) => sameId(one.EmployeeId, EmployeeId) && Number(one.IsApproved) === IsApproved),
    }),
  );
  const [remove] = useAction(async ({ EmployeeId }: ResourceAllocationProvider) => {
    // Declining ends the action before removeProvider is called, so nothing is sent.
    if (!(await confirm('Confirm Delete', 'Warning! Do you want to delete the selected record?'))) return;
    await change(removeProvider(EmployeeId).then(ifAnswered), {
      done: 'Provider deleted successfully!!!',
      failed: 'Failled to delete!!!',
      // The reverse of the check for a decision: here it is the absence of the row that proves
      // success.
      isDone: (now) => !now.some((one) => sameId(one.EmployeeId, EmployeeId)),
    });
  });

  // Undefined means closed, and an empty text means open with nothing typed. Testing for
  // truthiness instead would hide the bar whenever the user clears it.
  const isSearching = searchText !== undefined;
  return (
    <Screen
      header_title="Manage Access"
      rightIcon={isSearching ? undefined : 'search'}
      onPressRight={() => setSearchText('')}
    >
      {isSearching && (
        <SearchBar
          value={searchText}
          onChangeText={setSearchText}
          buttons={
            <IconButton
              icon="times"
              label="Close search"
              color={look.delete}
              size={AppConstants.ScaledPixel[20]}
              onPress={() => setSearchText(undefined)}
            />
          }
        />
      )}
      {organizations.rows.length > 0 && (
        <View style={[styles.picker, isSearching && styles.belowSearch]}>
          <SelectAllDropdown
            options={organizations.rows}
            selectedItems={selected}
            defaultText="Select Organization"
            summaryOf={(list) => list.map(({ EmployerName }) => EmployerName ?? '').join(', ')}
            rowKeyExtractor={({ Employerid }) => String(Employerid)}
            rowValueExtractor={({ EmployerName }) => EmployerName ?? ''}
            onSelectItem={select}
          />
        </View>
      )}
      <SearchableAccordionList
        list={providers}
        sections={shown}
        emptyText="No record to display"
        renderHeader={({ EmployeeId, FullName, Designation, IsApproved }) => (
          <RequestCard
            employeeId={EmployeeId}
            name={FullName}
            lines={[Designation]}
            note={Number(IsApproved) === 0 ? 'Status : Pending Approval' : undefined}
          />
        )}
        renderButtons={(row) => (
          <>
            {Number(row.IsApproved) === 0 && (
              // Side by side, they would leave names no room.
              <View>
                <IconButton
                  icon="thumbs-up"
                  label={`Approve ${row.FullName}`}
                  color={AppConstants.buttonColor}
                  {...small}
                  onPress={() => decide(row, 1)}
                />
                <IconButton
                  icon="thumbs-down"
                  label={`Reject ${row.FullName}`}
                  color={look.delete}
                  {...small}
                  onPress={() => decide(row, 2)}
                />
              </View>
            )}
            <IconButton
              icon="times"
              label={`Remove ${row.FullName}`}
              color={look.secondaryText}
              {...small}
              onPress={() => remove(row)}
            />
          </>
        )}
        renderContent={({ RAData }) => <AllocationTable columns={RAData ?? []} />}
      />
    </Screen>
  );
}

const small = { size: AppConstants.ScaledPixel[20] };

/**
 * While the search bar is open, belowSearch comes after picker in the style array and so replaces
 * its top margin of 12 with 0.
 */
const styles = StyleSheet.create({
  picker: { marginHorizontal: 16, marginTop: 12 },
  belowSearch: { marginTop: 0 },
});
