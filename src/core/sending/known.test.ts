import type { ServiceResult } from '../types';
import { mayBeStored, type Lookup } from './known';
import { failure, messageOf, withStatus } from './result';
import { createSendOnce } from './sendOnce';
import { createSteps } from './steps';

interface Lunch {
  id: number;
  price: string;
}

/** A firm with two equal lunches, whose answers can get lost before or after the work was done. */
function createFirm() {
  const lunches: Lunch[] = [
    { id: 1, price: '12.50' },
    { id: 2, price: '12.50' },
  ];
  const faults: ('lost' | 'not stored' | 'refused')[] = [];
  const firm = {
    lunches,
    faults,
    canList: true,
    save: jest.fn(async (price: string, id?: number): Promise<ServiceResult> => {
      const fault = faults.shift();
      if (fault === 'refused') throw failure(400, { Message: 'No lunch on Sundays' });
      if (fault === 'not stored') throw failure(0);
      const known = lunches.find((one) => one.id === id);
      if (known) known.price = price;
      else lunches.push({ id: lunches.length + 1, price });
      if (fault === 'lost') throw failure(0);
      return withStatus({ type: 'SUCCESS', payload: known?.id ?? lunches.length }, 200);
    }),
  };
  const lookup: Lookup<Lunch, string, { payload: number }> = {
    rows: async () => (firm.canList ? [...lunches] : Promise.reject(failure(500))),
    id: ({ id }) => id,
    find: (added, price) => {
      const found = added.find((one) => one.price === price);
      return found && { payload: found.id };
    },
  };
  return { firm, lookup };
}

const pricesOf = ({ lunches }: { lunches: Lunch[] }) => lunches.map(({ price }) => price);

/** What is typed at each press, what happens to it on the way, and which lunches there are in the end. */
test.each([
  ['a lost answer', ['12.50', '12.50'], ['lost'], ['12.50', '12.50', '12.50']],
  ['a request that never arrived', ['12.50', '12.50'], ['not stored'], ['12.50', '12.50', '12.50']],
  ['an edit after a lost answer', ['12.50', '31.00'], ['lost'], ['12.50', '12.50', '31.00']],
  ['an edit after a request that never arrived', ['12.50', '31.00'], ['not stored'], ['12.50', '12.50', '31.00']],
  ['a refusal', ['12.50', '12.50'], ['refused'], ['12.50', '12.50', '12.50']],
  ['two lost answers', ['12.50', '31.00', '31.00'], ['lost', 'lost'], ['12.50', '12.50', '31.00']],
] as const)('an equal older record is never taken for a new one: %s', async (_case, presses, faults, expected) => {
  const { firm, lookup } = createFirm();
  firm.faults.push(...faults);
  const steps = createSteps();
  for (const price of presses) {
    const save = (first?: ServiceResult) => firm.save(price, first?.payload);
    await steps.do('lunch', price, save, lookup as never).catch(() => {});
  }
  expect(pricesOf(firm)).toEqual(expected);
});

test('where nobody knows what there was, nothing is taken for it, and the user is told', async () => {
  const { firm, lookup } = createFirm();
  firm.canList = false;
  firm.faults.push('not stored');
  const steps = createSteps();
  const press = () => steps.do('lunch', '12.50', () => firm.save('12.50'), lookup as never);
  expect(await press().catch(messageOf)).toBe(mayBeStored);
  firm.canList = true;
  await press();
  expect(pricesOf(firm)).toEqual(['12.50', '12.50', '12.50']);
});

test('what comes by another device while people type is not taken for theirs', async () => {
  jest.useFakeTimers();
  const { firm, lookup } = createFirm();
  const steps = createSteps();
  await steps.note('lunch', lookup);
  firm.lunches.push({ id: 3, price: '12.50' });
  jest.advanceTimersByTime(30_000);
  void steps.note('lunch', lookup); // under way when it is sent
  firm.faults.push('not stored');
  const press = () => steps.do('lunch', '12.50', () => firm.save('12.50'), lookup as never);
  await press().catch(() => {});
  await press();
  expect(firm.lunches).toHaveLength(4);
  jest.useRealTimers();
});

test('rows without ids are counted', async () => {
  const { firm } = createFirm();
  const lookup: Lookup<Lunch, null> = {
    rows: async () => [...firm.lunches],
    id: ({ price }) => price,
    find: (added) => added.some(({ price }) => price === '12.50'),
  };
  const sendOnce = createSendOnce();
  const press = () => sendOnce(null, () => firm.save('12.50'), lookup).catch(() => 'failed');
  firm.faults.push('lost');
  expect(await press()).toBe('failed');
  expect(await press()).toBe(true);
  expect(await press()).toMatchObject({ type: 'SUCCESS' }); // the next one, in the same words
  expect(firm.lunches).toHaveLength(4);
});

test('a list that was asked for before the last one was sent is no note for the next one', async () => {
  const { firm, lookup } = createFirm();
  const before = [...firm.lunches];
  let answer = () => {};
  const steps = createSteps();
  const slow = () => new Promise<Lunch[]>((resolve) => (answer = () => resolve(before)));
  const asked = steps.note('lunch', { ...lookup, rows: slow });
  await new Promise((resolve) => setTimeout(resolve));
  await steps.do('lunch', '12.50', () => firm.save('12.50'));
  steps.forget();
  answer();
  await asked;
  firm.faults.push('not stored');
  const press = () => steps.do('lunch', '12.50', () => firm.save('12.50'), lookup as never);
  await press().catch(() => {});
  await press();
  expect(firm.lunches).toHaveLength(4);
});
