import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { SearchBar } from '@/component/list/SearchBar';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { OrganizationPicker } from '@/controls/OrganizationPicker';
import AppConstants from '@/core/AppConstants';
import { findRows } from '@/core/text/findRows';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useList } from '@/core/useList';

import { useChosenOrganization } from '../../useChosenOrganization';
import { getShortListingDashboard } from './services';
import type { ShortlistingItem } from './types';

const searchBy = ['STATUS', 'JobTitle', 'CandidateName', 'TotalExperience'] as const;

/** The candidates on whom the user has to decide. */
export function CandidateShortlistingScreen() {
  const { employerId, picker } = useChosenOrganization();
  const list = useList(
    () =>
      getShortListingDashboard({
        EmployerId: employerId,
        candidateStatus: null,
        rRSTitle: null,
        candidateName: null,
        notificationId: 1,
      }),
    { of: employerId, onFocus: true },
  );
  const [text, setText] = useState('');
  /** A search holds for the rows in which it was made. */
  const [search, setSearch] = useState<{ rows: ShortlistingItem[]; text: string }>();
  const shown = search?.rows === list.rows ? findRows(list.rows, searchBy, search.text) : list.rows;

  return (
    <Screen header_title="Pending For Shortlisting">
      <OrganizationPicker
        {...picker}
        onSelectItem={(organization) => {
          setText('');
          picker.onSelectItem(organization);
        }}
      />
      <SearchBar
        placeholder="Search by Name, Experience, Role"
        value={text}
        onChangeText={setText}
        onSearch={() => setSearch({ rows: list.rows, text })}
        onReset={() => {
          setText('');
          setSearch(undefined);
        }}
      />
      {(list.isLoading || list.failure || shown.length > 0) && (
        <SearchableAccordionList
          list={list}
          sections={shown}
          keyword="Shortlistid"
          showSearch={false}
          contentContainerStyle={styles.belowSearch}
          onPressRow={view}
          renderHeader={(row) => (
            <RequestCard
              name={row.CandidateName}
              isOpen={false}
              lines={[
                <Line key="title" label="Job Title: " value={row.JobTitle} />,
                <Line key="experience" label="Total Experience: " value={row.TotalExperience} />,
                <Line key="status" label="Status: " value={row.STATUS} />,
              ]}
            />
          )}
        />
      )}
    </Screen>
  );
}

const view = ({ Shortlistid, Candidateid, CandidateMappingID, HiringMGREmployeeID }: ShortlistingItem) =>
  RootNavigation.navigate(Routes.CandidateDetails, {
    paramData: { ShortListId: Shortlistid, CandidateId: Candidateid, CandidateMappingID, HiringMGREmployeeID },
  });

const Line = ({ label, value }: { label: string; value: string | number }) => (
  <>
    {label}
    <Text style={styles.value}>{value}</Text>
  </>
);

const styles = StyleSheet.create({
  belowSearch: { paddingTop: 0 },
  value: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
});
