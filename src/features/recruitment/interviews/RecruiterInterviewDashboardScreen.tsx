import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { DetailColumns } from '@/component/request/DetailColumns';
import { RequestCard } from '@/component/request/RequestCard';
import { OrganizationPicker } from '@/controls/OrganizationPicker';
import { getBuLabel } from '@/core/access';
import { showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import { recordsIn, useList } from '@/core/useList';

import { DetailLink } from '../DetailLink';
import { getRecruiterInterviewList } from '../services';
import { useChosenOrganization } from '../useChosenOrganization';
import { interviewOf, isHRLevel, levelsIn, stepsOf, type BoardRow } from './board';
import { CandidateWay } from './CandidateWay';
import { findShortlistId } from './findShortlistId';
import { NotesAttachmentsBar } from './NotesAttachmentsBar';
import { openFeedback } from './openFeedback';

const searchBy = [
  'RRSTitle',
  'CandidateName',
  'BusinessUnit',
  'CandidateId',
  'RecruiterId',
  'RecruiterName',
  'RRSId',
  'RRSNumber',
] as const;

/** How far every candidate has come. */
export function RecruiterInterviewDashboardScreen({ showSearch = false }: { showSearch?: boolean }) {
  const buLabel = useStore(getBuLabel);
  const { employerId, picker } = useChosenOrganization();
  const load = async () => {
    const { payload } = await getRecruiterInterviewList(employerId);
    const levels = levelsIn(payload?.interviewkeys ?? []);
    return recordsIn(payload?.candidates).map((row) => ({ row, steps: stepsOf(row, levels), ...row }));
  };
  const list = useList<BoardRow>(load, { of: employerId, onFocus: true });

  const [viewCandidate] = useAction(async ({ row }: BoardRow) => {
    const ShortListId = await findShortlistId(row, employerId);
    if (!ShortListId) return showFlashMessage('Shortlist ID not available.');
    const { CandidateId, CandidateMappingID } = row;
    RootNavigation.navigate(Routes.CandidateDetails, {
      paramData: { ...row, CandidateId, CandidateMappingID, HiringMGREmployeeID: 0, ShortListId },
    });
  });

  const viewLevel = ({ row }: BoardRow, level: string) => openFeedback(interviewOf(row, level), isHRLevel(level));

  const renderContent = (one: BoardRow) => {
    const { row } = one;
    return (
      <View style={styles.details}>
        <DashedLine />
        <DetailColumns
          items={[
            ['Job Title :', row.JobTitle],
            [`${buLabel}:`, row.BusinessUnit],
            ['Sourced Date :', row.SourcedDate],
            ['Shortlisting Date :', row.ShortlisingDate],
            [
              'Candidate Name :',
              <DetailLink key="" title={row.CandidateName} onPress={() => viewCandidate(one)} />,
              'wide',
            ],
          ]}
        />
        <CandidateWay steps={one.steps} onPressLevel={(level) => viewLevel(one, level)} />
        <DashedLine />
        <DetailColumns items={[['Recruiter Name :', row.RecruiterName, 'wide']]} />
        <NotesAttachmentsBar allData={row} candidateId={row.CandidateId} showAddComment showStatus />
      </View>
    );
  };

  return (
    <View style={styles.list}>
      <OrganizationPicker {...picker} />
      <SearchableAccordionList
        list={list}
        emptyText="No record to display"
        keyword="CandidateMappingID"
        searchBy={searchBy}
        showSearch={showSearch}
        renderHeader={({ row }, _, isOpen) => (
          <RequestCard cutsLines name={row.CandidateName} lines={[row.JobTitle]} isOpen={isOpen} />
        )}
        renderContent={renderContent}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  details: { paddingHorizontal: 12, paddingBottom: 4 },
});
