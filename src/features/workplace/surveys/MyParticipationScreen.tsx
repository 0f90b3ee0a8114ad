import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { Screen } from '@/component/screen/Screen';
import { showAlert } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useList } from '@/core/useList';

import { GetEmployeeParticipationList } from '../services';
import type { SurveyListItem } from '../types';
import { CellSurvey } from './CellSurvey';

function open(survey: SurveyListItem) {
  if (survey.ViewLink)
    return RootNavigation.navigate(Routes.EmployeeFeedBack, { cellData: survey, of: survey.SurveyId });
  showAlert(
    'Thank you for your interest.',
    'Survey has been expired. Kindly contact administrator for further details.',
    'OK',
  );
}

/** The surveys in which the user takes part. */
export function MyParticipationScreen() {
  const surveys = useList(GetEmployeeParticipationList, { onFocus: true });
  return (
    <Screen>
      <SearchableAccordionList
        list={surveys}
        keyword="SurveyId"
        onPressRow={open}
        renderHeader={(survey) => <CellSurvey cellData={survey} />}
      />
    </Screen>
  );
}
