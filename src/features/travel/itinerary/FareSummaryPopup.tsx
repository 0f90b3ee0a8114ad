import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { FieldRow } from '@/component/screen/FieldRow';
import { AmountInput } from '@/controls/AmountInput';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showAlert } from '@/core/messages';
import { formatAmountText } from '@/core/money';

import { changedFare, emptySummary, summaryFault, travellerTypes } from './fareSummary';
import { digitsIn } from './itineraryOption';
import type { FareSummary } from './types';

interface FareSummaryPopupProps {
  /** Its text; empty while none is chosen. */
  currency: string;
  /** What was saved last. */
  arrSummary: FareSummary[];
  popupVisible: boolean;
  onClose: () => void;
  onSave: (rows: FareSummary[]) => void;
}

/** What an option costs for each kind of travellers. It always begins with what was saved. */
export function FareSummaryPopup({ currency, arrSummary, popupVisible, onClose, onSave }: FareSummaryPopupProps) {
  const [wasVisible, setWasVisible] = useState(false);
  const [rows, setRows] = useState(emptySummary);
  if (popupVisible !== wasVisible) {
    setWasVisible(popupVisible);
    setRows(arrSummary.length ? arrSummary : emptySummary());
  }
  const isTyped = rows.some(
    ({ NoOfTraveller, Fare }, i) =>
      NoOfTraveller !== (arrSummary[i]?.NoOfTraveller ?? '') || Fare !== (arrSummary[i]?.Fare ?? ''),
  );
  const type = (row: FareSummary, typed: Parameters<typeof changedFare>[1]) =>
    setRows((last) => last.map((one) => (one === row ? changedFare(row, typed) : one)));

  const save = () => {
    Keyboard.dismiss();
    const fault = summaryFault(rows);
    if (fault) showAlert('Error', `\n${fault}`, 'OK');
    else onSave(rows);
  };

  return (
    <PopupFrame visible={popupVisible} title="Fare Summary" onClose={onClose} isTyped={isTyped}>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll} contentContainerStyle={styles.content}>
        {rows.map((row) => {
          const name = travellerTypes[Number(row.TravellerTypeId)] ?? 'Infant';
          return (
            <View key={row.TravellerTypeId} role="group" aria-label={name} style={styles.kind}>
              <View style={styles.head}>
                <Text kind="name">{name}</Text>
                <Text kind="small" style={styles.total}>
                  {`SubTotal ${currency}: `}
                  <Text style={styles.sum}>{row.SubTotal ? formatAmountText(row.SubTotal) : '0.00'}</Text>
                </Text>
              </View>
              <FieldRow>
                <Field
                  label="# of Travellers"
                  inputMode="numeric"
                  maxLength={10}
                  value={row.NoOfTraveller}
                  onChangeText={(text) => type(row, { NoOfTraveller: digitsIn(text) })}
                />
                <AmountInput label={`Fare ${currency}`} value={row.Fare} onChangeText={(Fare) => type(row, { Fare })} />
              </FieldRow>
            </View>
          );
        })}
        <Button button_title="Save" onPress={save} />
      </ScrollView>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 16, gap: 14 },
  kind: { paddingTop: 10, gap: 8, borderTopWidth: 1, borderTopColor: look.hairline },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
  total: { color: look.secondaryText },
  sum: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.inputSize,
    color: AppConstants.headerColor,
  },
});
