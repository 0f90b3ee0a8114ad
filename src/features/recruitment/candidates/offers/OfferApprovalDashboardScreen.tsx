/*
 * Lists the candidates that wait for approval and leads from a row to the screen where the
 * decision is made. The button of a row runs open through useAction: it finds the employer, reads
 * the process status with it, and picks the route by whether the user is the recruitment manager
 * in those steps. Nothing is decided or stored here; the local state is just whether the search is
 * shown.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { DetailColumns } from '@/component/request/DetailColumns';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { formatDate } from '@/core/dates';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { failure } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import { useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { DetailLink } from '../../DetailLink';
import { findEmployer } from './loadOffer';
import { getOfferList, getProcessStatus } from './services';
import { isRecruitmentManager } from './turns';
import type { OfferApprovalItem, OfferApprovalParams } from './types';

/**
 * Each of these fields is also drawn in the row, in its header or its details, so the reader can
 * see why a row was found. Keep that in mind when adding one.
 */
const searchBy = [
  'RRSTitle',
  'RRSNumber',
  'RecruiterName',
  'CandidateName',
  'SourceOfCandidate',
  'SkillName',
  'TotalItExperience',
  'RelevantExperience',
  'STATUS',
] as const;

/**
 * Formatted for the device, whereas the approval screens pass UTC for theirs.
 */
const day = (value: string) => formatDate(value, 'DD-MMM-YYYY', 'device');

/** Opens the candidate on the screen of who has to decide now. */
async function open({ CandidateId, CandidateMappingID }: OfferApprovalItem) {
  // The two requests cannot run side by side, as the second needs the employer found by the first.
  const employerId = await findEmployer(CandidateMappingID);
  const { payload } = await getProcessStatus(employerId, CandidateId, null, null, CandidateMappingID);
  // An empty list is refused like a missing one. Without any steps the choice of screen below
  // would rest on nothing.
  if (!payload?.recordsets?.length) {
    throw failure(0, { Message: 'It could not be found out who has to decide on this candidate now.' });
  }
  // Relies on a signed-in user; without one, reading EmployeeID throws.
  const recruitmentManager = isRecruitmentManager(payload.recordsets, getUserInfo()!.EmployeeID);
  // The status travels along, so that InitiateOfferApproval has steps to go by until its own are
  // loaded. OfferApprovalRequest takes just the two candidate ids from here.
  const params: OfferApprovalParams = {
    data: {
      candidateId: CandidateId,
      getEmployerID: employerId,
      mileStoneStatus: payload,
      recruitmentManager,
      candidateMappingID: CandidateMappingID,
    },
  };
  const route = recruitmentManager ? Routes.InitialOfferApproval : Routes.OfferApprovalRequest;
  RootNavigation.navigate(route, { ...params, of: CandidateMappingID });
}

/** The candidates whose hiring or offer waits for the user. */
export function OfferApprovalDashboardScreen() {
  const role = useStore(({ userInfo }) => userInfo?.RoleName);
  const [showSearch, setShowSearch] = useState(false);
  // An answer without a payload or recordset counts as an empty list, not as a failure.
  const list = useList(async () => (await getOfferList()).payload?.recordset ?? [], { onFocus: true });
  const [decide] = useAction(open);
  // True once there are rows, or once a load has ended well without any. While rows are there, a
  // further load or a failure does not turn it back.
  const hasCome = list.rows.length > 0 || (!list.isLoading && !list.failure);
  // A managing director therefore reads "Hiring Approval Request" during the first load and "Offer
  // Approval Request" after it; for other roles the title stays with "Hiring".
  const kind = role === 'Managing Director' && hasCome ? 'Offer' : 'Hiring';

  // In the details, a missing number becomes an empty text, since ?? replaces null and undefined,
  // while a 0 is still shown as "0".
  return (
    <Screen
      header_title={`${kind} Approval Request`}
      rightIcon="search"
      onPressRight={() => setShowSearch(!showSearch)}
    >
      <SearchableAccordionList
        list={list}
        emptyText="No record to display"
        keyword="CandidateMappingID"
        searchBy={searchBy}
        showSearch={showSearch}
        renderHeader={(row, _, isOpen) => (
          <RequestCard name={row.CandidateName} lines={[row.RRSTitle]} isOpen={isOpen} />
        )}
        renderContent={(row) => (
          <View style={styles.details}>
            <View>
              <DashedLine />
              <DetailColumns
                items={[
                  ['Candidate Number : ', String(row.CandidateNumber ?? '')],
                  [
                    'RRS Id : ',
                    <DetailLink
                      key=""
                      title={row.RRSNumber}
                      onPress={() => RootNavigation.navigate(Routes.CreateRRS, { mode: 'vw', rrsId: row.rrsid })}
                    />,
                  ],
                  ['RRS Title : ', row.RRSTitle],
                  ['Source of Candidate : ', row.SourceOfCandidate],
                  ['Skills : ', row.SkillName],
                  ['Total Exp. : ', String(row.TotalItExperience ?? '')],
                  ['Relevant Exp. : ', String(row.RelevantExperience ?? '')],
                  ['Effective Date : ', day(row.OpenDate)],
                  ['Initiated Date : ', day(row.InitiatedOn)],
                  ['Candidate Status : ', row.STATUS],
                  ['Recruiter Name : ', row.RecruiterName],
                ]}
              />
            </View>
            <Button button_title="Approve / Reject" onPress={() => decide(row)} />
          </View>
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ details: { paddingHorizontal: 12, paddingBottom: 12, gap: 12 } });
