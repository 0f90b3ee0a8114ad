import { Icon } from '@/component/basic/Icon';
import { Picture } from '@/component/basic/Picture';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import type { DecisionMark as Mark } from './claimRules';

const size = AppConstants.ScaledPixel[20];

const marks = {
  Approved: <Text style={{ fontFamily: AppConstants.mediumFont, color: '#008000' }}>Approved</Text>,
  Rejected: <Text style={{ fontFamily: AppConstants.mediumFont, color: look.delete }}>Rejected</Text>,
  'thumbs-up': <Icon name="thumbs-up-fill" label="Approved" size={size} color="#2e7d32" />,
  'thumbs-down': <Icon name="thumbs-down-fill" label="Rejected" size={size} color={look.delete} />,
  paid: (
    <Picture
      source={require('@/images/expense/paid.png')}
      label="Paid"
      width={AppConstants.ScaledWidth[30]}
      height={AppConstants.ScaledHeight[25]}
    />
  ),
};

interface DecisionMarkProps {
  mark: Mark | undefined;
  hasReceipts: boolean;
}

/** In the header of an item: whether there are receipts, and how it was decided. */
export const DecisionMark = ({ mark, hasReceipts }: DecisionMarkProps) => (
  <>
    {hasReceipts && <Icon name="paperclip" label="With receipts" size={size} color={look.secondaryText} />}
    {mark && marks[mark]}
  </>
);
