/*
 * Checks the rules on whose turn it is, the reading of amounts and the wording of the three
 * screens. It needs no server: small process sets and one made-up record with its amounts are
 * passed straight to the functions. The pay tests share that record and those amounts, so a change
 * to either affects the expected texts of all three drawings and of the comparison.
 */
import { plainAmount } from '../../plainAmount';
import type { ProcessStatus, ProcessStep } from '../menu/types';
import { calculateTotal, currencySign } from './amounts';
import { administratorLines, approverLines, changesIn, hireRequestLines, toldIn, type DrawLines } from './offerLines';
import { approverIn, canRemind, isRecruitmentManager } from './turns';
import type { HiringApprovalDetails } from './types';

/**
 * A number, while some steps below name the same person as the text '305'; both have to match.
 */
const me = 305;
/**
 * The leading empty set moves the first argument to place 1, where `turns.ts` looks for the first
 * approval. An `undefined` step leaves its set empty but keeps the places behind it.
 */
const sets = (...steps: (ProcessStep | undefined)[]): ProcessStatus => [
  [],
  ...steps.map((step) => (step ? [step] : [])),
];

// The director is named at place 2, which `approverIn` does not look at, so the result equals that
// for nobody. In the last case place 1 gives the title, while the open step at place 3 decides
// that no remark is needed.
test.each<[string, ProcessStatus, string, boolean]>([
  ['nobody is named', sets(), 'Offer Approvals', true],
  ['the director', sets({ ApprovedByID: 7, IsApprove: true }, { ApprovedByID: me }), 'Offer Approvals', true],
  ['who hires', sets({ ApprovedByID: '305', IsApprove: false }), 'Hiring Approvals', false],
  ['who has approved', sets({ ApprovedByID: me, IsApprove: true }), 'Hiring Approvals', true],
  [
    'who is named in both, by the later one',
    sets({ ApprovedByID: me, IsApprove: true }, undefined, { ApprovedByID: me, IsApprove: null }),
    'Hiring Approvals',
    false,
  ],
])('%s', (_, status, title, needsRemark) => {
  expect(approverIn(status, me)).toEqual({ title, needsRemark });
});

// The level is read from place 1 and the approver from place 2. Both must fit, and each may be a
// number or a text.
test.each<[boolean, ProcessStatus]>([
  [true, sets({ RoutingLevel: '3' }, { ApprovedByID: '305' })],
  [false, sets({ RoutingLevel: 2 }, { ApprovedByID: me })],
  [false, sets({ RoutingLevel: 3 }, { ApprovedByID: 7 })],
  [false, sets({ RoutingLevel: 3 })],
  [false, []],
])('leads recruitment: %s', (leads, status) => {
  expect(isRecruitmentManager(status, me)).toBe(leads);
});

test('a reminder needs all four: the turn, the level, the step and its state', () => {
  const record = { STATUS: 'PendingForAction', RoutingLevel: 3 } as HiringApprovalDetails;
  // Place 3 is the step that has to be open; the two empty ones before it only fill their places.
  const open = sets({}, {}, { IsApprove: false });
  expect(canRemind(record, open, true)).toBe(true);
  expect(canRemind(record, open, false)).toBe(false);
  expect(canRemind({ ...record, RoutingLevel: 2 }, open, true)).toBe(false);
  expect(canRemind({ ...record, STATUS: 'Completed' }, open, true)).toBe(false);
  expect(canRemind(record, sets({}, {}, { IsApprove: true }), true)).toBe(false);
});

test('only an amount, or none, is read as one', () => {
  expect(['12.5', '.5', 1500000, '1,500,000', 'null', '', null].map(plainAmount)).toEqual([
    '12.5',
    '.5',
    '1500000',
    '1,500,000',
    '',
    '',
    '',
  ]);
  // An answer that is no amount must throw rather than read as empty, because an empty amount
  // counts as 0 in a total.
  for (const nonsense of [{ Message: 'Request processed successfully.' }, '<html>', '-', ',', '.']) {
    expect(() => plainAmount(nonsense)).toThrow();
  }
  expect(calculateTotal('1,500,000', '12.5')).toBe(1500012.5);
  // 'toString' is inherited by plain objects, so a lookup without the check for own keys would
  // return a function.
  expect(['INR', 'Dollar', 'inr', 'toString', null].map(currencySign)).toEqual(['₹', '$', '', '', '']);
});

/**
 * The letters stand in for ciphers: drawing never decrypts them, it only asks whether they are
 * there.
 */
const record = {
  CurrentFixctc: '',
  CurrentVariablectc: 'a',
  CurrentCTCCurrency: 'INR',
  ExpectedFixctc: 'b',
  ExpectedCTCCurrency: 'EUR',
  HRRecommendedFixCTC: 'c',
  recommendedFixCTC: 'c',
  recommendedCTCCurrency: 'USD',
  NoticePeriod: 60,
} as HiringApprovalDetails;
/**
 * `ExpectedVariablectc` is left out on purpose, as an amount that could not be read; the empty
 * texts are amounts that were read and are none.
 */
const amounts = {
  CurrentFixctc: '',
  CurrentVariablectc: '4000',
  ExpectedFixctc: '56,000',
  FixedNegotiatedCTC: '',
  NegotiatedVariable: '',
  recommendedFixCTC: '52000',
  recommendedVariableCTC: '',
};
/**
 * Puts plain spaces back into the labels, so that the expectations can be typed normally.
 */
const told = (draw: DrawLines) =>
  Object.fromEntries(
    draw(record, amounts, 'Unit')
      .flatMap(toldIn)
      .map(([label, text]) => [label.replaceAll('\u00a0', ' '), text]),
  );

test('each screen tells the pay in its own way, and nothing before it is there', () => {
  expect(told(approverLines)).toMatchObject({
    'Current Total CTC': '4,000',
    'Current Fixed CTC': '0',
    'Current Variable CTC': 'INR 4,000',
    'Expected Total CTC': undefined,
    'Expected Fixed CTC': 'EUR 56,000',
    'Expected Variable CTC': undefined,
    'Negotiated Total CTC': '0',
    'Negotiated Fixed CTC': '',
    'Recommended Total CTC From HR': 'USD 52,000',
    'Recommended Variable CTC From HR': '',
    'Notice Period': '60 days',
  });
  expect(told(administratorLines)).toMatchObject({
    'Expected Total CTC': undefined,
    'Negotiated CTC': 'USD 0',
    'Notice Period': '60 Days',
    'Joining Bonus': '--',
    'Is Backup Candidate': 'No',
  });
  // EUR has no listed sign, so the expected amount stands bare. The negotiated variable reads "0"
  // because this screen does not mark that pay as optional.
  expect(told(hireRequestLines)).toMatchObject({
    'Current Variable CTC': '₹4,000',
    'Expected Fixed CTC': '56,000',
    'Negotiated Total CTC': '$52,000',
    'Negotiated Variable CTC': '0',
  });
});

test('tells what reads otherwise, not what has only another cipher', () => {
  const before = approverLines(record, amounts, 'Unit');
  const after = approverLines(
    { ...record, recommendedFixCTC: 'other', NoticePeriod: 90 },
    { ...amounts, CurrentVariablectc: '4,500' },
    'Unit',
  );
  // The new cipher has the same plain amount and goes unreported. The variable amount changes its
  // own line and the total, and the labels come in the order of the drawing.
  expect(changesIn(before, after)).toEqual(['Current Total CTC', 'Current Variable CTC', 'Notice Period']);
});
