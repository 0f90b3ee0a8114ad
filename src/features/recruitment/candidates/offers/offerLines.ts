/*
 * Turns an offer's record and its plain amounts into the labelled lines of three screens, and
 * finds the labels whose text differs between two such drawings. Two of the drawing functions
 * describe their pay as data and let `payLines` word it, while the administrator's one adds up its
 * own totals. The ciphers in the record only show whether a value exists; the figures come from
 * `amounts`. An amount that could not be read stays `undefined` up to the finished line, whereas
 * an empty text means that there is nothing to tell.
 */
import { formatDate } from '@/core/dates';
import { localAmount } from '@/core/money';

import { isMissing } from '../../isMissing';
import { calculateTotal, currencySign, type AmountField, type Amounts } from './amounts';
import type { HiringApprovalDetails } from './types';

/** A label with its text, which is missing as long as its amounts are. */
export type Told = readonly [label: string, text: string | undefined];
/** A total with what it is made of, or one or two details. */
export type OfferLine = { total: Told; parts: Told[]; isMain?: boolean } | readonly Told[];

export type DrawLines = (record: HiringApprovalDetails, amounts: Amounts, buLabel: string) => OfferLine[];

type Value = string | number | null | undefined;

const text = (value: Value) => (isMissing(value) ? '' : String(value));
const orDashes = (value: Value) => text(value) || '--';
/**
 * Without a number the word goes too: 60 gives "60 days", a missing value an empty text.
 */
const days = (value: Value, word: string) => text(value) && `${text(value)} ${word}`;
/**
 * Anything but a capital Y reads as "No", null included.
 */
const yesOrNo = (value: Value) => (value === 'Y' ? 'Yes' : 'No');
/**
 * The check comes first because `localAmount` writes an empty text as 0, which would show a bonus
 * where none is recorded.
 */
const bonus = (value: Value) => (isMissing(value) ? '' : localAmount(value));

/**
 * One kind of pay. The amounts are given as field names, since the same name leads to the cipher
 * in the record and to the plain text in `amounts`.
 */
interface Pay {
  /** "Current", of "Current Total CTC". */
  name: string;
  /**
   * Follows "CTC" in the label, and also makes everything behind the name unbreakable.
   */
  after?: string;
  fixed: AmountField;
  variable: AmountField;
  currency: Value;
  /** Which fields tell that there is a currency, where those are not the amounts. */
  told?: readonly [fixed: Value, variable: Value];
  /** Whether an amount that there is none of is left out instead of being 0. */
  isOptional?: boolean;
  isMain?: boolean;
}

const named = (currency: string, amount: string) => (currency ? `${currency} ${amount}` : amount);
/**
 * A currency that `currencySign` does not list leaves no trace: EUR with 56,000 gives just
 * "56,000".
 */
const signed = (currency: string, amount: string) => currencySign(currency) + amount;

const payLines = (record: HiringApprovalDetails, amounts: Amounts, write: typeof named, pays: Pay[]): OfferLine[] =>
  pays.map(({ name, after = '', fixed, variable, currency, told, isOptional, isMain }) => {
    // Whether a currency is written depends on these fields of the record, not on the plain
    // amounts, so it can be settled even before an amount is read.
    const [hasFixed, hasVariable] = (told ?? [record[fixed], record[variable]]).map((value) => !isMissing(value));
    const written = (has: boolean, amount: Value) => write(has ? text(currency) : '', localAmount(amount));
    // `undefined` has to be caught first, as `!amount` would take an unread amount for an empty
    // one. The text "0" is not empty, so even an optional amount of "0" is written.
    const part = (has: boolean, amount: string | undefined) => {
      if (amount === undefined) return undefined;
      return isOptional && !amount ? '' : written(has, amount);
    };
    // An empty amount counts as read. If just one of the two is read there is no total, since half
    // a sum would pass for the whole.
    const isWhole = amounts[fixed] !== undefined && amounts[variable] !== undefined;
    // The currency of the total follows the fixed part alone: with no fixed amount and a variable
    // one of 4000 in INR, the variable part reads "INR 4,000" and the total "4,000". `isOptional`
    // does not apply here, so a total of two empty amounts reads "0".
    const total = isWhole ? written(hasFixed, calculateTotal(amounts[fixed], amounts[variable])) : undefined;
    // Where it takes two lines, the name stands alone in the first.
    const label = (which: string) =>
      `${name} ${after ? `${which} CTC${after}`.replaceAll(' ', '\u00a0') : `${which} CTC`}`;
    return {
      total: [label('Total'), total],
      parts: [
        [label('Fixed'), part(hasFixed, amounts[fixed])],
        [label('Variable'), part(hasVariable, amounts[variable])],
      ],
      isMain,
    };
  });

/**
 * Shared by the approvers' screen and the older one, which differ only in the `write` they pass
 * for the currency.
 */
const current = ({ CurrentCTCCurrency }: HiringApprovalDetails): Pay => ({
  name: 'Current',
  fixed: 'CurrentFixctc',
  variable: 'CurrentVariablectc',
  currency: CurrentCTCCurrency,
});
const expected = ({ ExpectedCTCCurrency }: HiringApprovalDetails): Pay => ({
  name: 'Expected',
  fixed: 'ExpectedFixctc',
  variable: 'ExpectedVariablectc',
  currency: ExpectedCTCCurrency,
});

/** What the hiring manager and the managing director decide by. */
export const approverLines: DrawLines = (record, amounts, buLabel) => [
  [['Skills', text(record.SkillName)]],
  ...payLines(record, amounts, named, [
    current(record),
    expected(record),
    {
      name: 'Negotiated',
      fixed: 'FixedNegotiatedCTC',
      variable: 'NegotiatedVariable',
      currency: record.recommendedCTCCurrency,
      isOptional: true,
    },
    {
      name: 'Recommended',
      after: ' From HR',
      fixed: 'recommendedFixCTC',
      variable: 'recommendedVariableCTC',
      currency: record.recommendedCTCCurrency,
      told: [record.HRRecommendedFixCTC, record.HRRecommendedVariableCTC],
      isOptional: true,
      isMain: true,
    },
  ]),
  [
    ['Notice Period', days(record.NoticePeriod, 'days')],
    ['Expected Joining', formatDate(record.ExpectedJoiningDate, 'DD-MMM-YYYY', 'device')],
  ],
  [
    ['Job Location', text(record.joblocation)],
    ['Recommended Notice Period', days(record.NoticePeriodBU, 'days')],
  ],
  [
    [buLabel, text(record.BUName)],
    ['Billing Type', text(record.billingtype)],
  ],
  [
    ['Hiring Manager', text(record.HiringMgr)],
    ['Source of Candidate', text(record.Source)],
  ],
  [
    ['Referral Bonus', text(record.RefferralComment)],
    ['Consultancy Fees', text(record.ConsultancyComment)],
  ],
  [
    ['Joining Bonus', text(record.JoiningComment)],
    ['Relocation Charges', text(record.RelocationComment)],
  ],
  [['Recruiter', text(record.RecruiterName)]],
];

/** What the recruitment administrator sends on: only the totals of two kinds. */
export const administratorLines: DrawLines = (record, amounts) => {
  // Unlike `payLines`, this leaves the text empty when the currency is missing, instead of writing
  // the bare amount.
  const sum = (fixed: AmountField, variable: AmountField, currency: Value, isThere = true) => {
    // Stands before the other conditions, so that an unread amount gives `undefined` even where
    // the currency is missing too.
    if (amounts[fixed] === undefined || amounts[variable] === undefined) return undefined;
    const total = calculateTotal(amounts[fixed], amounts[variable]);
    return isThere && !isMissing(currency) ? named(text(currency), localAmount(total)) : '';
  };
  // Only the expected pay depends on its fixed cipher. The negotiated sum keeps the default of
  // `isThere` and needs just a currency, so two empty amounts in USD read "USD 0".
  const hasExpected = !isMissing(record.ExpectedFixctc);
  const { ExpectedCTCCurrency, recommendedCTCCurrency } = record;
  return [
    {
      total: ['Expected Total CTC', sum('ExpectedFixctc', 'ExpectedVariablectc', ExpectedCTCCurrency, hasExpected)],
      parts: [],
    },
    {
      total: ['Negotiated CTC', sum('FixedNegotiatedCTC', 'NegotiatedVariable', recommendedCTCCurrency)],
      parts: [],
      isMain: true,
    },
    [
      ['Relocation Charges', orDashes(record.RelocationComment)],
      ['Joining Bonus', orDashes(record.JoiningComment)],
    ],
    [
      ['Consultancy Fees', orDashes(record.ConsultancyComment)],
      ['Referral Bonus', orDashes(record.RefferralComment)],
    ],
    [
      ['Notice Period', days(record.NoticePeriod, 'Days')],
      ['Recommended Notice Period', days(record.NoticePeriodBU, 'Days')],
    ],
    [
      ['Is Backup Candidate', yesOrNo(record.IsBackUpCandidate)],
      ['Is Required to Sign Agreement', yesOrNo(record.TenureAgreement)],
    ],
    [
      ['Offered Designation', text(record.OfferedDesignation)],
      ['Expected Joining Date', formatDate(record.ExpectedJoiningDate, 'DD-MMM-YYYY', 'device')],
    ],
  ];
};

/** The older screen's. What it calls negotiated is what HR recommends. */
export const hireRequestLines: DrawLines = (record, amounts, buLabel) => [
  [['RRS Title', text(record.RRSTitle)]],
  [['Skills', text(record.SkillName)]],
  ...payLines(record, amounts, signed, [
    current(record),
    expected(record),
    {
      name: 'Negotiated',
      fixed: 'recommendedFixCTC',
      variable: 'recommendedVariableCTC',
      currency: record.recommendedCTCCurrency,
      isMain: true,
    },
  ]),
  [
    ['Notice Period', days(record.NoticePeriod, 'days')],
    ['Offered Designation', text(record.OfferedDesignation)],
  ],
  [
    ['Expected Joining', formatDate(record.ExpectedJoiningDate, 'DD MMMM YYYY', 'UTC')],
    ['Job Location', text(record.joblocation)],
  ],
  [
    [buLabel, text(record.BUName)],
    ['Billing Type', text(record.billingtype)],
  ],
  [
    ['Hiring Manager', text(record.HiringMgr)],
    ['Source of Candidate', text(record.Source)],
  ],
  [
    ['Referral Bonus', bonus(record.ReferralBonus)],
    ['Consultancy Fees', bonus(record.ConsultancyFees)],
  ],
  [
    ['Joining Bonus', bonus(record.JoiningBonus)],
    ['Relocation Bonus', bonus(record.RelocationCharges)],
  ],
  [['Recruiter', text(record.RecruiterName)]],
];

/**
 * Tells the two shapes apart by the `total` key, which an array does not have. The total comes
 * before its parts.
 */
export const toldIn = (line: OfferLine): readonly Told[] => ('total' in line ? [line.total, ...line.parts] : line);

/** The labels of all that reads otherwise than it did. */
export function changesIn(before: OfferLine[], after: OfferLine[]) {
  // Labels are the keys, so they must be unique within a drawing: the later of two equal ones
  // would replace the earlier. Both drawings should come from the same function with the same
  // `buLabel`, or a renamed label counts as a change. A label found only in `before` is not
  // reported.
  const last = new Map(before.flatMap(toldIn));
  return after
    .flatMap(toldIn)
    .filter(([label, now]) => last.get(label) !== now)
    .map(([label]) => label);
}
