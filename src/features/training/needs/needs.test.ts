import { firstFault } from '@/core/useForm';

import { beginToEdit, choiceChecks, needsOf, noChoice, taken, toSave, withoutNeed, type NeedsForm } from './needs';

const purchasing = { LookupId: 3502, LookupText: 'Purchasing' };
const contracts = { LookupId: 3521, LookupText: 'Contracts' };
const topic = (LookupId: number) => ({ LookupId, LookupText: `Topic ${LookupId}` });
const entry = (TopicId: number, TrainingSubCategory = 0) => ({
  TNIId: 41,
  TopicTypeId: 3502,
  TopicType: 'Purchasing',
  TrainingSubCategory,
  TopicId,
  TopicName: `Topic ${TopicId}`,
});

const start: NeedsForm = { ...noChoice, edited: null, needs: needsOf([entry(1), entry(2, 3521)], [contracts]) };
const topicsOf = ({ needs }: Pick<NeedsForm, 'needs'>) => needs.map(({ TopicId }) => TopicId).join(' ');

test('a need that is changed stays the one, whatever is deleted meanwhile', () => {
  const editing = { ...start, ...beginToEdit(start.needs[1]) };
  expect(editing).toMatchObject({ category: purchasing, subCategory: contracts, topic: topic(2) });
  const after = { ...editing, ...withoutNeed(editing, start.needs[0]), topic: topic(3) };
  const saved = { ...after, ...taken(after, 41, 'new') };
  expect(saved).toMatchObject({ ...noChoice, edited: null });
  expect(JSON.stringify(toSave(saved.needs))).toBe(
    '[{"TNIId":41,"TopicTypeId":3502,"TrainingSubCategory":3521,"TopicId":3}]',
  );

  const ended = { ...editing, ...withoutNeed(editing, start.needs[1]) };
  expect(ended).toMatchObject({ ...noChoice, edited: null });
  const added = taken({ ...ended, category: purchasing, topic: topic(1) }, 41, 'new');
  expect(topicsOf(added)).toBe('1 1');
  expect(added.needs[1]).toMatchObject({ TrainingSubCategory: 0, TrainingSubCategoryText: 'Select Sub-Category' });
});

test('asks for a category and a topic', () => {
  const words = (part: Partial<NeedsForm>) => firstFault(choiceChecks({ ...start, ...part }))?.[2];
  expect(words({ topic: topic(1) })).toBe('Please select Training category');
  expect(words({ category: purchasing })).toBe('Please select Topic');
  expect(words({ category: purchasing, topic: topic(1) })).toBeUndefined();
});
