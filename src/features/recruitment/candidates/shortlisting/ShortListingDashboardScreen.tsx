/*
 * Lists shortlisting candidates of the chosen organization as searchable, expandable cards. The
 * organization picker, the route's filter and the user's role together decide what is asked of the
 * server. An open card shows the row's details, a bar for notes and attachments, and a button that
 * hands the whole row on to the candidate's page.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { DetailColumns } from '@/component/request/DetailColumns';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { OrganizationPicker } from '@/controls/OrganizationPicker';
import { getBuLabel } from '@/core/access';
import { formatDate } from '@/core/dates';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';

import { NotesAttachmentsBar } from '../../interviews/NotesAttachmentsBar';
import { useChosenOrganization } from '../../useChosenOrganization';
import { searchBy, trimmed } from '../boardRows';
import { getShortListingDashboard } from './dashboardServices';
import { statusToAsk } from './statusToAsk';
import type { ShortlistingItem } from './types';

/** The candidates in one state of the shortlisting. */
export function ShortListingDashboardScreen({ route }: Given<'SHORTLISTING_DASHBOARD'>) {
  // The user may be absent: the id then falls back to an empty text, and the role is passed on as
  // undefined, which `statusToAsk` accepts.
  const user = useStore(({ userInfo }) => userInfo);
  const buLabel = useStore(getBuLabel);
  // One hook gives both the id for the query and the props of the picker, so the list and the
  // picker speak of the same organization.
  const { employerId, picker } = useChosenOrganization();
  // The chosen organization is part of the query and is also named as what the list is `of`. The
  // three null fields leave the search unrestricted by title, name and notification.
  const list = useList(
    () =>
      getShortListingDashboard({
        employerid: employerId,
        employeeid: user?.EmployeeID ?? '',
        candidateStatus: statusToAsk(route.params?.filter, user?.RoleName),
        rRSTitle: null,
        candidateName: null,
        notificationId: null,
      }),
    { of: employerId },
  );

  // The card's line is built from number and title, and empty parts are filtered out before the
  // join, so a row without a title shows the number with no dangling dash.
  return (
    <Screen header_title="Shortlisting Dashboard">
      <OrganizationPicker hidesEmpty {...picker} />
      <SearchableAccordionList
        list={list}
        emptyText="No records found."
        keyword="Shortlistid"
        searchBy={searchBy}
        renderHeader={(row, _, isOpen) => (
          <RequestCard
            cutsLines
            name={row.CandidateName}
            lines={[[row.RRSNumber, row.JobTitle].map(trimmed).filter(Boolean).join(' - ')]}
            isOpen={isOpen}
          />
        )}
        renderContent={(row) => (
          <View style={styles.details}>
            <View>
              <DashedLine />
              <DetailColumns items={detailsOf(row, buLabel)} />
            </View>
            <NotesAttachmentsBar
              SourceId={null}
              showStatus
              allData={row}
              Shortlistid={row.Shortlistid}
              showAddComment
              candidateId={row.Candidateid}
            />
            <Button button_title="Candidate Details" onPress={() => view(row)} />
          </View>
        )}
      />
    </Screen>
  );
}

/** Nobody decides from here, whoever the hiring manager is. */
const view = (row: ShortlistingItem) =>
  RootNavigation.navigate(Routes.CandidateDetails, {
    paramData: { ...row, ShortListId: row.Shortlistid, CandidateId: row.Candidateid, HiringMGREmployeeID: 0 },
  });

const day = (date: string) => formatDate(date, 'DD-MMM-YYYY', 'device');

/**
 * Pairs of label and text in display order. The status "Submitted" is shown as "Ready For
 * Process", the same pair of words that `statusToAsk` translates in the other direction; other
 * descriptions appear as they came. The label of the business unit is passed in because it comes
 * from the store.
 */
const detailsOf = (row: ShortlistingItem, buLabel: string) =>
  (
    [
      ['RRS ID', row.RRSNumber],
      ['Job Title', row.JobTitle],
      [buLabel, row.BusinessUnit],
      ['Skills', row.SkillName],
      ['Total Experience', row.TotalExperience],
      ['Shortlisting Approver', row.ApprovedBy],
      ['Shortlisting Status', row.Description === 'Submitted' ? 'Ready For Process' : row.Description],
      ['Source Date', day(row.SourceDate)],
      ['Source', row.SourceName],
      ['Submitted Date', day(row.SubmittedDate)],
      ['Approved Date', day(row.ApprovedDate)],
      ['Recruiter', row.RecruiterName],
    ] as const
  ).map(([label, value]) => [label, trimmed(value)] as const);

const styles = StyleSheet.create({
  details: { paddingHorizontal: 12, paddingBottom: 12, gap: 4 },
});
