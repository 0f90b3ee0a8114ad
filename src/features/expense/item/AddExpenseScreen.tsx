import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Text } from '@/component/basic/Text';
import { CommentBox } from '@/component/request/CommentBox';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { DateField } from '@/controls/DateField';
import { DocumentField } from '@/controls/documents/DocumentField';
import { LookupField } from '@/controls/LookupField';
import { now } from '@/core/dates';
import { look } from '@/core/look';
import { showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { isAccepted } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import { openURL } from '@/core/text/links';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { Id } from '@/core/types';
import { useForm } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';
import { useToday } from '@/core/useToday';
import {
  DeleteTravelDocument,
  GetCurrency,
  GetExpenseLevelLookupItem,
  GetExpenseType,
  GetPaymentModes,
} from '@/features/travel/services';

import type { ExpenseSummaryItem } from '../types';
import { checkLimit } from './checkLimit';
import { childrenOf, offer, typesOnOffer, usualChoices } from './choices';
import { CurrencyAmount } from './CurrencyAmount';
import { asksForBillDate, emptyItem, itemChecks, newKey, nothingChosen, rateDay, typeChecks } from './expenseItem';
import { ProjectCodeFields } from './ProjectCodeFields';
import { TypeFields } from './TypeFields';
import { useConversion } from './useConversion';

/** One item of a claim: what the money was spent on, when, how much, and the receipts. */
export function AddExpenseScreen({ route }: Given<'ADD_EXPENSE'>) {
  const { expense, isAdvance, arrSummary: others, gradeId, buName, callBack, onDocumentDeleted } = route.params;
  const config = useStore(getTNEConfig);
  const today = useToday();
  const navigation = useNavigation();
  const limits = useList(GetExpenseLevelLookupItem, { isQuiet: true });

  const currencies = useList(childrenOf(GetCurrency));
  const modes = useList(childrenOf(GetPaymentModes));
  const expenseTypes = useList(GetExpenseType);
  const types = typesOnOffer(expenseTypes.rows, config, { isAdvance, others, buName });

  const usual = usualChoices(types, currencies.rows, config, isAdvance);
  const item = useForm<ExpenseSummaryItem>(expense ?? { ...emptyItem, ...usual });
  const { form, change, passes, reset, text, value } = item;
  /** Advances are for days to come, which have no rate yet. */
  const daySpent = asksForBillDate(config, isAdvance) && form.BillDate < today && rateDay(form.BillDate);
  const conversion = useConversion(item, daySpent || rateDay(today));

  const isPart = route.params.onBehalfOfId === '3';
  const isDraft = ['Saved As Draft', '', undefined].includes(route.params.status);
  const disabled = isPart && !isDraft && config.SplitWith.Visible;
  /** What the firm has to look up stays within the year, but for an older one that is only changed. */
  const isLookedUp = (type: Id | undefined) => Number(type) === 705 && config.CheckExpenseLimit.Enabled;
  const minimumDate =
    isLookedUp(form.ExpenseTypeId) && !isLookedUp(expense?.ExpenseTypeId) ? `${today.slice(0, 4)}-01-01` : undefined;

  const onChangeExpenseType = (ExpenseTypeId: number, { LookupText }: { LookupText: string }) =>
    change({ ...nothingChosen, ExpenseTypeId, ExpenseTypeText: LookupText });

  /** Those that have not come are waited for; if they don't come, nothing is over a limit. */
  const knownLimits = async () => {
    if (!limits.isLoading && !limits.failure) return limits.rows;
    const answer = await whileBusy(GetExpenseLevelLookupItem).catch(() => undefined);
    return recordsIn(answer?.payload);
  };
  const [onPressAddExpense] = useAction(async () => {
    if (!passes(typeChecks(config))) return;
    const isLimited = config.CheckExpenseLimit.Enabled && !isAdvance;
    const limit = isLimited ? await checkLimit(form, await knownLimits(), gradeId) : undefined;
    if (!navigation.isFocused()) return; // left in the meantime
    if (limit) change(limit.found);
    if (limit?.found.isMaxLimitExceed) showFlashMessage(limit.words);
    if (!passes(itemChecks({ config, isAdvance, today, others }))) return;
    const BillDate = asksForBillDate(config, isAdvance) ? form.BillDate : now().toISOString();
    callBack?.({ ...form, ...limit?.found, BillDate, expenseSummaryId: form.expenseSummaryId || newKey() });
    reset();
    RootNavigation.goBack();
  });
  const deleteDocument = async (documentId: Id) => {
    const answer = await DeleteTravelDocument(documentId);
    if (isAccepted(answer) && answer.payload) onDocumentDeleted?.(documentId);
    return answer;
  };

  const [openConverter] = useAction(() => openURL(config.ConvertedAmount.ConversionToolURL));

  const title = expense ? 'Update Expense' : 'Add Expense';
  const max = isAdvance ? undefined : today;
  const { AmountSpent, ConvertedAmount } = config;
  const isRequestedLocked = isPart ? disabled : ConvertedAmount.DisableInputField;
  return (
    <FormScreen
      header_title={title}
      button={{
        title,
        onPress: onPressAddExpense,
        disabled: conversion.isAsking,
      }}
      secondButton={expense ? undefined : { title: 'Reset', onPress: reset }}
    >
      <LookupField
        label="Expense Type"
        placeholder="Select Expense Type"
        mandatory
        disabled={disabled}
        {...offer(expenseTypes, types)}
        {...value('ExpenseTypeId')}
        text={form.ExpenseTypeText}
        onChange={onChangeExpenseType}
      />
      <TypeFields item={item} disabled={disabled} />
      {config.isCostCenter.Visible && <ProjectCodeFields item={item} />}
      <FieldRow>
        {config.ExpenseFromDate.Visible && (
          <DateField
            label="Expense From Date"
            mandatory
            disabled={disabled}
            min={minimumDate}
            max={max}
            {...value('ExpenseFromDate')}
          />
        )}
        {config.ExpenseTillDate.Visible && (
          <DateField
            label="Expense Till Date"
            mandatory
            disabled={disabled}
            min={minimumDate}
            max={max}
            {...value('ExpenseTillDate')}
          />
        )}
      </FieldRow>
      <FieldRow>
        {asksForBillDate(config, isAdvance) && (
          <DateField
            label="Amount Spent On"
            mandatory
            disabled={disabled}
            min={minimumDate}
            max={config.AmountSpentOn.isValidation ? today : undefined}
            {...value('BillDate')}
          />
        )}
        <LookupField
          label={config.AmountMode.Label}
          placeholder="Select Payment Mode"
          mandatory
          disabled={disabled}
          {...offer(modes)}
          {...value('PaymentModeId')}
          text={form.PaymentModeText}
          onChange={(PaymentModeId, { LookupText }) => change({ PaymentModeId, PaymentModeText: LookupText })}
        />
      </FieldRow>
      <CurrencyAmount
        label={isAdvance ? AmountSpent.Label1 : AmountSpent.Label}
        disabled={disabled}
        {...text('amountSpent')}
        onChangeText={conversion.spend}
        currency={{
          label: 'Currency Spent',
          // A press loads the currencies again.
          disabled: !currencies.failure && (isPart ? disabled : AmountSpent.DisableInputField),
          ...offer(currencies),
          ...value('TxnCurrencyCodeId'),
          value: conversion.hasNoRate ? 0 : form.TxnCurrencyCodeId, // the same one may be picked to ask again
          text: form.TxnCurrencyCodeText,
          onChange: (TxnCurrencyCodeId, { LookupText }) =>
            conversion.pickCurrency({ TxnCurrencyCodeId, TxnCurrencyCodeText: LookupText }),
        }}
      />
      {(ConvertedAmount.Visible || conversion.hasNoRate) && (
        <CurrencyAmount
          label={ConvertedAmount.Label}
          disabled={isPart ? disabled : isRequestedLocked && !conversion.hasNoRate}
          {...text('amountRequested')}
          note={conversion.words}
          currency={{
            label: 'Currency Requested',
            disabled: isRequestedLocked,
            ...offer(currencies),
            ...value('ReqCurrencyCodeId'),
            text: form.ReqCurrencyCodeText,
            onChange: (ReqCurrencyCodeId, { LookupText }) =>
              conversion.pickCurrency({ ReqCurrencyCodeId, ReqCurrencyCodeText: LookupText }),
          }}
        />
      )}
      {ConvertedAmount.Visible && ConvertedAmount.ShowConversionTool && (
        <Button small kind="plain" button_title="Currency Converter" onPress={openConverter} />
      )}
      <View style={styles.notes}>
        <Text kind="small" aria-hidden style={styles.label}>
          Notes
        </Text>
        <CommentBox aria-label="Notes" placeholder="Enter Notes" {...text('Comments')} />
      </View>
      <DocumentField
        base="TravelAndExpenseURL"
        label="Supporting Documents / Receipts"
        allowedExts={config.ExpenseAttachment.ExtensionsAllowed}
        maxSizeInMB={4}
        remove={deleteDocument}
        {...value('DocumentList')}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 6 },
  label: { color: look.secondaryText },
});
