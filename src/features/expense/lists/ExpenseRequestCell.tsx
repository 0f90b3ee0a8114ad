import { StyleSheet } from 'react-native';

import { stageColour } from '@/component/basic/StatusDot';
import { Text } from '@/component/basic/Text';
import { RequestCard } from '@/component/request/RequestCard';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { unbroken } from '@/platform/unbroken';

import type { ExpenseRequestSummary } from '../types';

interface ExpenseRequestCellProps {
  cellData: ExpenseRequestSummary;
  dotVisible?: boolean;
}

/** A claim, as the lists show it. */
export function ExpenseRequestCell({ cellData, dotVisible }: ExpenseRequestCellProps) {
  const { ClaimNumber, RequestedFor, AppliedOn, ConvertedAmount, RequestStatus } = cellData;
  return (
    <RequestCard
      name={ClaimNumber}
      lines={[
        <>
          {RequestedFor ? `${RequestedFor}, ` : ''}
          {unbroken(formatDate(AppliedOn, 'DD-MMM-YYYY', 'UTC'))}
          {', '}
          <Text style={styles.strong}>{String(ConvertedAmount ?? '').replace(' ', '\u00A0')}</Text>
          {', '}
          <Text style={styles.strong}>{RequestStatus}</Text>
        </>,
      ]}
      dotColor={dotVisible ? stageColour(RequestStatus) : undefined}
      isOpen={false}
    />
  );
}

const styles = StyleSheet.create({
  strong: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
});
