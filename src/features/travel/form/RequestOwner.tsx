import { StyleSheet } from 'react-native';

import { CardSection } from '@/component/basic/CardSection';
import { DetailColumns } from '@/component/request/DetailColumns';

import type { TravelRequestDetails } from '../types';
import { isOverseas } from './travelRequest';

/** Whose journey it is, and where to. */
export const RequestOwner = ({ request }: { request: TravelRequestDetails }) => (
  <CardSection style={styles.card}>
    <DetailColumns
      isLast
      items={[
        ['Name', request.EmployeeName],
        ['Travel Type', isOverseas(request) ? `Overseas (${request.TravelCountryName})` : 'Domestic'],
        ['Client Name', request.ClientName || '--'],
      ]}
    />
  </CardSection>
);

const styles = StyleSheet.create({ card: { paddingVertical: 4, paddingHorizontal: 12, borderRadius: 12 } });
