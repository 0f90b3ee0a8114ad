/*
 * Supplies the small display pieces from which the separation screens build their pages. The facts
 * about the leaver arrive already loaded from the caller, while the leave balances are requested
 * here, by employee id, and handed to a popup. The label and field pieces hold no state and show
 * what they are given.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import { TextLink } from '@/component/basic/TextLink';
import { DetailColumns } from '@/component/request/DetailColumns';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useList } from '@/core/useList';

import { LeaveBalancePopup } from './LeaveBalancePopup';
import type { ownFacts } from './resignation';
import { GetEmployeeLeaveTypes } from './services';
import type { LoadedLeaver } from './useLeaver';

interface LeaverFactsProps {
  /**
   * Just `profiling` is read from it here: a failure there adds a retry link above the rows and
   * does not hide them.
   */
  leaver: LoadedLeaver;
  /**
   * Taking the return type of `ownFacts` means that rows made by other helpers, such as the
   * pullback or review rows, have to fit the same shape.
   */
  rows: ReturnType<typeof ownFacts>;
}

/** Who it is. The rest of a screen works without it. */
export const LeaverFacts = ({ leaver: { profiling }, rows }: LeaverFactsProps) => (
  <View>
    {profiling.failure && (
      <TextLink label="The employee's details could not be loaded." title="Try again" onPress={profiling.reload} />
    )}
    <DetailColumns items={rows} />
  </View>
);

/** The way to the leaves that somebody has left. */
export function LeaveBalance({ employeeId }: Pick<LoadedLeaver, 'employeeId'>) {
  // Drives the popup's visibility alone. The list hangs on this component and not on the popup, so
  // closing and reopening does not touch it.
  const [isOpen, setOpen] = useState(false);
  // The popup gets the rows and also the whole list object, which carries more than the rows, such
  // as a failure and its reload.
  const balances = useList(() => GetEmployeeLeaveTypes(employeeId), { isQuiet: true });
  return (
    <>
      <TextLink label="Leave Balance" title="Check Balance" onPress={() => setOpen(true)} />
      <LeaveBalancePopup
        popupVisible={isOpen}
        options={balances.rows}
        list={balances}
        cancelClicked={() => setOpen(false)}
      />
    </>
  );
}

/** A long label with its short value, on a line of their own. */
export const LongLabel = ({ label, value }: { label: string; value: string | number | null | undefined }) => (
  <View>
    <View style={styles.row}>
      <Text kind="small" style={styles.label}>
        {label}
      </Text>
      <Text kind="name">{value}</Text>
    </View>
    <DashedLine />
  </View>
);

/**
 * With `isEmpty` the value is still drawn, in the secondary colour, so the caller passes a
 * placeholder as `value` along with it.
 */
interface ShownFieldProps {
  label: string;
  value: string;
  mandatory?: boolean;
  isEmpty?: boolean;
}

/** Among the fields of a form: one that the firm fills in. */
export const ShownField = ({ label, value, mandatory, isEmpty }: ShownFieldProps) => (
  <View style={styles.field}>
    <Text kind="caption" numberOfLines={1}>
      {label}
      {mandatory && <Text style={styles.star}>{'\u00a0*'}</Text>}
    </Text>
    <Text kind="value" style={isEmpty && styles.empty}>
      {value}
    </Text>
  </View>
);

/**
 * `flex: 1` on the label lets a long text wrap in the width that the value leaves over, which
 * keeps the value at the end of the row.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1, color: look.secondaryText },
  field: {
    minHeight: AppConstants.ScaledHeight[56],
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: AppConstants.borderColor,
    backgroundColor: look.field,
  },
  star: { color: look.delete },
  empty: { color: look.secondaryText },
});
