import { StyleSheet } from 'react-native';

import { stageColour } from '@/component/basic/StatusDot';
import { Text } from '@/component/basic/Text';
import { RequestCard } from '@/component/request/RequestCard';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';

import type { TravelRequestSummary } from '../types';

interface TravelRequestCellProps {
  cellData: TravelRequestSummary;
  dotVisible?: boolean;
}

/** A request for a journey, as the lists show it. */
export function TravelRequestCell({ cellData, dotVisible }: TravelRequestCellProps) {
  const { CustomTravelReqId, TravelPurpose, EmployeeName, CreatedDate, TravelType, RequestStatus } = cellData;
  const day = formatDate(CreatedDate, 'DD\u00A0MMM\u00A0YYYY', 'written');
  return (
    <RequestCard
      name={`${CustomTravelReqId} - ${TravelPurpose}`}
      lines={[
        <>
          {`${[EmployeeName, day, TravelType].filter(Boolean).join(', ')},  `}
          <Text style={styles.status}>{RequestStatus}</Text>
        </>,
      ]}
      dotColor={dotVisible ? stageColour(RequestStatus) : undefined}
      isOpen={false}
    />
  );
}

const styles = StyleSheet.create({
  status: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
});
