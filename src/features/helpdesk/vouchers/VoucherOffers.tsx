import { useRef, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Checkbox } from '@/component/basic/Checkbox';
import { DashedLine } from '@/component/basic/DashedLine';
import { SearchableAccordionList, type AccordionList } from '@/component/list/SearchableAccordionList';
import { DetailColumns } from '@/component/request/DetailColumns';
import { shownDay } from '@/component/request/requestDetails';
import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { firstFault } from '@/core/useForm';
import type { Changed, List } from '@/core/useList';
import { useKept } from '@/core/useKept';

import { AmountChoice } from './AmountChoice';
import { PostApplyForVoucher } from './services';
import type { VoucherOffer } from './types';
import { VoucherHead } from './VoucherHead';
import { voucherChecks, type VoucherForm } from './vouchers';

interface VoucherOffersProps {
  offers: List<VoucherOffer> & Changed<VoucherOffer[]>;
  /** Below the offers, and there without any too. */
  footer?: ReactElement;
}

const nothingChosen: VoucherForm = { amount: '', isConfirmed: false };

/** What was chosen holds for these only: the firm may change them meanwhile. */
const termsOf = ({ VoucherId, VoucherAmounts, ConfirmationMessage }: VoucherOffer) =>
  [VoucherId, VoucherAmounts, ConfirmationMessage].join();

/** The vouchers on offer; each keeps its own amount and consent until one is applied for. */
export function VoucherOffers({ offers, footer }: VoucherOffersProps) {
  const list = useRef<AccordionList>(null);
  const [chosen, setChosen] = useKept<Record<string, VoucherForm>>('vouchers', {});
  const chosenFor = (offer: VoucherOffer) => chosen[termsOf(offer)] ?? nothingChosen;
  const change = (offer: VoucherOffer, part: Partial<VoucherForm>) =>
    setChosen({ ...chosen, [termsOf(offer)]: { ...chosenFor(offer), ...part } });

  const send = useChange(offers);
  const [apply, isBusy] = useAction(async (offer: VoucherOffer) => {
    const form = chosenFor(offer);
    const fault = firstFault(voucherChecks(form));
    if (fault) return showFlashMessage(fault[2]);
    await send(PostApplyForVoucher(offer.VoucherId, form.amount), {
      done: `Applied for "${offer.VoucherTypeName}" successfully.`,
      isDone: (now) => !now.some(({ VoucherId }) => sameId(VoucherId, offer.VoucherId)),
    });
    setChosen({});
    list.current?.closeSections();
  });

  const renderContent = (offer: VoucherOffer) => {
    const form = chosenFor(offer);
    return (
      <View style={styles.content}>
        <DashedLine />
        <DetailColumns
          items={[
            ['Voucher Type', offer.VoucherTypeName],
            ['Month and Year', offer.YearMonth],
            ['Active from', shownDay(offer.ActiveFromDate)],
            ['Expires In', shownDay(offer.ActiveToDate)],
          ]}
        />
        <View style={styles.amount}>
          <AmountChoice voucher={offer} value={form.amount} onChange={(amount) => change(offer, { amount })} />
        </View>
        <DashedLine />
        <Checkbox
          label={offer.ConfirmationMessage}
          checked={form.isConfirmed}
          onChange={(isConfirmed) => change(offer, { isConfirmed })}
          style={styles.consent}
        />
        <Button button_title="APPLY" disabled={isBusy} onPress={() => apply(offer)} />
      </View>
    );
  };

  return (
    <SearchableAccordionList
      ref={list}
      list={offers}
      keyword="VoucherId"
      renderHeader={(offer, _, isOpen) => <VoucherHead name={offer.VoucherTypeName} isOpen={isOpen} />}
      renderContent={renderContent}
      ListFooterComponent={footer}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 12, paddingBottom: 12 },
  amount: { paddingVertical: 10 },
  consent: { alignItems: 'flex-start', paddingVertical: 12 },
});
