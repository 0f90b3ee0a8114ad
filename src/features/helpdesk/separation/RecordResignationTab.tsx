/*
 * Chooses between the two faces of the resignation page by whether the leaver has a resignation.
 * Without one it hands over to the form, and with one it lists the stored facts, dates, notice and
 * comments for reading.
 */
import { DetailColumns } from '@/component/request/DetailColumns';
import { FormScreen } from '@/component/screen/FormScreen';

import { LeaveBalance, LeaverFacts, LongLabel } from './LeaverParts';
import { endOfNoticeRow, lastDayRow, letterRows, noticeRows, ownFacts } from './resignation';
import { ResignationForm } from './ResignationForm';
import type { LoadedLeaver } from './useLeaver';

/** The employee's resignation: a form until the firm has one, then what it has. */
export function RecordResignationTab({ leaver }: { leaver: LoadedLeaver }) {
  const { resignation } = leaver;
  // Loading and failure come this way too, because there is no resignation then either. The form
  // deals with both before it shows a field.
  if (!resignation) return <ResignationForm leaver={leaver} />;
  // The submit button keeps its place but is disabled, so a stored resignation cannot be sent
  // again from here.
  return (
    <FormScreen button={{ title: 'SUBMIT', disabled: true, onPress: () => {} }}>
      <LeaverFacts leaver={leaver} rows={ownFacts(leaver)} />
      <LeaveBalance employeeId={leaver.employeeId} />
      <DetailColumns
        items={[...letterRows(leaver), lastDayRow(leaver), endOfNoticeRow(leaver), ...noticeRows(leaver)]}
      />
      <LongLabel label="Leaves Taken During Notice Period" value={resignation.NoOfDays} />
      <DetailColumns isLast items={[['Employee Comments *', resignation.Comments, 'long']]} />
    </FormScreen>
  );
}
