import { confirm } from '@/core/messages';
import { sameId } from '@/core/sameId';

import type { Traveller, TravelRequestDetails } from '../types';

export const isOwner = ({ RelationId }: Traveller) => sameId(RelationId, 1);

/** Whether all travellers but the owner may go: the user is asked when there are any. */
export const mayRemoveCompanions = async ({ ListTravellers }: TravelRequestDetails) =>
  ListTravellers.every(isOwner) ||
  confirm('Confirm?', '\nThis removes the other travellers from the request. Do you want to go on?');
