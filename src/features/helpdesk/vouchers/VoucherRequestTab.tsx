import { TextLink } from '@/component/basic/TextLink';
import { useList } from '@/core/useList';

import { GetVoucherList } from './services';
import { VoucherOffers } from './VoucherOffers';

/** Where an employee applies for vouchers. */
export function VoucherRequestTab({ onPressStatus }: { onPressStatus: () => void }) {
  const offers = useList(GetVoucherList, { isQuiet: true, onFocus: true, clearOnFailure: true });
  return <VoucherOffers offers={offers} footer={<TextLink title="Voucher Status" onPress={onPressStatus} />} />;
}
