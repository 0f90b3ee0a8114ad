import { DailyTimeSheetScreen } from './DailyTimeSheetScreen';

/** Today, with the form for a new task open. */
export const NewTaskScreen = () => <DailyTimeSheetScreen route={{ params: { showHeader: true } }} startsWithForm />;
