import { useRef, useState } from 'react';

import { SearchableAccordionList, type AccordionList } from '@/component/list/SearchableAccordionList';
import { DecisionBar } from '@/component/request/DecisionBar';
import { DetailRows } from '@/component/request/DetailRows';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useList } from '@/core/useList';
import { useToday } from '@/core/useToday';

import { idsOf, offeredTypes, quarters, wantedKinds, type AppliedTrainingFilters } from '../filter';
import { TrainingFilterPopup } from '../TrainingFilterPopup';
import { trainingsChanged } from '../useTrainings';
import { GetTeamTrainingList, TeamTrainingApproveReject } from './services';
import type { TeamTrainingRequest } from './types';

/** The places in trainings that the manager's people ask for. */
export function RequestTeamTrainingScreen() {
  const [wanted, setWanted] = useState<Partial<AppliedTrainingFilters>>({});
  const thisYear = useToday().slice(0, 4);
  const filters = { trainingType: '', quarter: idsOf(quarters), year: thisYear, businessUnit: '', ...wanted };
  const { trainingType, year, quarter, businessUnit } = filters;
  const requests = useList(() => GetTeamTrainingList(...wantedKinds(filters), year, quarter, businessUnit), {
    of: [trainingType, year, quarter, businessUnit].join('/'),
  });
  const list = useRef<AccordionList>(null);
  const change = useChange(requests);

  const [decide, isBusy] = useAction(async (request: TeamTrainingRequest, isApproval: boolean) => {
    const { TrainingId, EmployeeId, EmployerId } = request;
    await change(TeamTrainingApproveReject(TrainingId, EmployeeId, EmployerId, isApproval), {
      done: `Training ${isApproval ? 'approved' : 'rejected'} successfully.`,
      failed: `Error in ${isApproval ? 'approving' : 'rejecting'} training.`,
      isDone: (now) => !now.some((one) => sameId(one.TrainingId, TrainingId) && sameId(one.EmployeeId, EmployeeId)),
    });
    list.current?.closeSections();
    trainingsChanged();
  });

  return (
    <Screen header_title="Team Training Request">
      <SearchableAccordionList
        ref={list}
        list={requests}
        usePagination={false}
        renderHeader={({ EmployeeId, EmployeeName, EmploymentNumber }, _, isOpen) => (
          <RequestCard
            employeeId={EmployeeId}
            name={EmployeeName}
            lines={[`Employee ID: ${EmploymentNumber}`]}
            isOpen={isOpen}
          />
        )}
        renderContent={(request) => (
          <DetailRows
            rows={[
              ['Title', request.DisplayName],
              ['Type', request.TraningType],
              ['Skill Level', request.SkillLevel],
              ['Category', request.TraningCategory],
              ['Quarter', request.Quarter],
              ['Year', request.Year],
            ]}
          >
            <DecisionBar disabled={isBusy} onDecide={(isApproval) => decide(request, isApproval)} />
          </DetailRows>
        )}
      />
      <TrainingFilterPopup
        appliedFilters={filters}
        onFilter={(chosen) => {
          setWanted(chosen);
          list.current?.closeSections();
          requests.reload(); // the same filter once more asks for the latest
        }}
        trainingTypes={offeredTypes}
        showBusinessUnit
      />
    </Screen>
  );
}
