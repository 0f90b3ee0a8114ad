import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { DetailColumns } from '@/component/request/DetailColumns';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { OrganizationPicker } from '@/controls/OrganizationPicker';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { useList } from '@/core/useList';

import { DetailLink } from '../DetailLink';
import { NotesAttachmentsBar } from '../interviews/NotesAttachmentsBar';
import { getCandidateDetails, getShortlistId } from '../interviews/services';
import { useChosenOrganization } from '../useChosenOrganization';
import { searchBy, trimmed } from './boardRows';
import type { CandidateListItem } from './types';

/** All candidates of an organisation, each for one requisition. */
export function CandidateDashboardScreen() {
  const { employerId, picker } = useChosenOrganization();
  const list = useList(async () => (await getCandidateDetails(employerId)).payload as CandidateListItem[], {
    of: employerId,
  });

  const [view] = useAction(async (row: CandidateListItem) => {
    // What is looked up may be the candidate's entry for another requisition.
    const ShortListId =
      row.ShortlistID || (await getShortlistId(row.CandidateId, employerId)).payload?.recordset?.[0]?.Shortlistid;
    if (!ShortListId) return showFlashMessage('Shortlist ID not available.');
    RootNavigation.navigate(Routes.CandidateDetails, { paramData: { ...row, HiringMGREmployeeID: 0, ShortListId } });
  });

  return (
    <Screen header_title="Candidate Dashboard">
      <OrganizationPicker hidesEmpty {...picker} />
      <SearchableAccordionList
        list={list}
        keyword="CandidateMappingID"
        searchBy={searchBy}
        renderHeader={(row, _, isOpen) => (
          <RequestCard
            cutsLines
            nameLines={2}
            name={
              <Text style={styles.beside}>
                {row.RRSNumber ? `${row.RRSNumber}- ` : ''}
                <Text style={styles.name}>{row.CandidateName}</Text>
                {row.Action ? `-${row.Action}` : ''}
              </Text>
            }
            lines={[row.JobTitle, row.RRSTitle]}
            isOpen={isOpen}
          />
        )}
        renderContent={(row) => (
          <View style={styles.details}>
            <View>
              <DashedLine />
              <DetailColumns items={[['RRS ID', <Requisition key="" {...row} />], ...detailsOf(row)]} />
            </View>
            <NotesAttachmentsBar
              SourceId={null}
              showStatus
              allData={row}
              Shortlistid={row.ShortlistID}
              showAddComment
              candidateId={row.CandidateId}
            />
            <Button button_title="More Details" onPress={() => view(row)} />
          </View>
        )}
      />
    </Screen>
  );
}

const Requisition = ({ RRSNumber, rrsid }: CandidateListItem) => (
  <DetailLink
    title={RRSNumber}
    onPress={() => RootNavigation.navigate(Routes.CreateRRS, { mode: 'vw', rrsId: rrsid })}
  />
);

type Detail = [label: string, value: string | number | null, unit?: string];

const detailsOf = (row: CandidateListItem) =>
  (
    [
      ['Job Title', row.JobTitle],
      ['RRS Title', row.RRSTitle],
      ['BU', row.BusinessUnit],
      ['Sourced Date', formatDate(row.SourceDate, 'DD-MMM-YYYY', 'UTC')],
      ['Skill Name', row.SkillName],
      ['Total Exp.', row.TotalItExperience],
      ['Current CTC', row.CurrentFixCTC],
      ['Expected CTC', row.ExpectedFixCtc],
      ['Negotiated CTC', row.AlternateOfferFixCtc],
      ['Notice Period', row.NoticePeriod, ' days'],
      ['Recruiter Name', row.RecruiterName],
      ['Status', row.Status],
      ['Interview Status', row.InterviewStatus],
      ['Interview Level', row.InterviewLevel],
    ] as Detail[]
  ).map(([label, value, unit = '']) => [label, trimmed(value) + unit] as const);

const styles = StyleSheet.create({
  beside: { fontFamily: AppConstants.regularFont, color: look.secondaryText },
  name: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
  details: { paddingHorizontal: 12, paddingBottom: 12, gap: 4 },
});
