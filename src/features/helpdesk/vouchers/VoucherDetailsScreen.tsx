import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { Screen } from '@/component/screen/Screen';
import { RootNavigation } from '@/core/RootNavigation';
import { useList } from '@/core/useList';

import { GetVoucherList } from './services';
import { VoucherOffers } from './VoucherOffers';

/** The vouchers on offer as a screen of their own, which closes when there are none. */
export function VoucherDetailsScreen() {
  const offers = useList(GetVoucherList, { isQuiet: true, clearOnFailure: true });
  const isFocused = useIsFocused();
  const hasNone = !offers.isLoading && !offers.failure && !offers.rows.length;
  useEffect(() => {
    if (hasNone && isFocused) RootNavigation.goBack();
  }, [hasNone, isFocused]);
  return (
    <Screen header_title="Voucher">
      <VoucherOffers offers={offers} />
    </Screen>
  );
}
