import { AddRecuringTaskScreen } from './AddRecuringTaskScreen';

/** The form as a screen of its own. */
export const RecurringTaskScreen = () => <AddRecuringTaskScreen header_title="Recurring" />;
