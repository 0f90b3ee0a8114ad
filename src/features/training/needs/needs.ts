import type { LookupItem } from '@/core/types';
import type { Checks } from '@/core/useForm';

import type { SavedNeed, TNIEntry, TrainingTopic } from './types';

export type Choice = Pick<LookupItem, 'LookupId' | 'LookupText'>;

/** One need in the list of the form. */
export interface Need extends TNIEntry {
  /** Tells it from the others, which may be the same. */
  key: string;
  TrainingSubCategoryText: string;
}

export interface NeedsForm {
  category: Choice;
  subCategory: Choice;
  topic: TrainingTopic | null;
  /** The key of the need that is being changed. */
  edited: string | null;
  needs: Need[];
}

export const noChoice = {
  category: { LookupId: 0, LookupText: 'Select Category' },
  subCategory: { LookupId: 0, LookupText: 'Select Sub-Category' },
  topic: null,
};

const categories = 3500;

export const categoriesIn = (lookup: readonly LookupItem[]) =>
  lookup.filter(({ LookupParentId }) => Number(LookupParentId) === categories);

export const subCategoriesIn = (lookup: readonly LookupItem[], { LookupId }: Choice) =>
  LookupId ? lookup.filter(({ SubParentId }) => Number(SubParentId) === Number(LookupId)) : [];

/** The needs as they were saved. */
export const needsOf = (entries: readonly TNIEntry[], lookup: readonly LookupItem[]): Need[] =>
  entries.map((entry, i) => ({
    ...entry,
    key: `saved ${i}`,
    TrainingSubCategoryText:
      lookup.find(({ LookupId }) => Number(LookupId) === Number(entry.TrainingSubCategory))?.LookupText ?? '',
  }));

export const choiceChecks = ({ category, topic }: NeedsForm): Checks<NeedsForm> => [
  ['category', !category.LookupId, 'Please select Training category'],
  ['topic', !topic, 'Please select Topic'],
];

/** The form after its choices were taken into the list: as a new need, or in the place of the one that is changed. */
export function taken({ category, subCategory, topic, edited, needs }: NeedsForm, TNIId: number, newKey: string) {
  const need: Need = {
    key: edited ?? newKey,
    TNIId,
    TopicType: category.LookupText,
    TopicTypeId: category.LookupId,
    TopicName: topic!.LookupText,
    TopicId: topic!.LookupId,
    TrainingSubCategory: subCategory.LookupId,
    TrainingSubCategoryText: subCategory.LookupText,
  };
  return {
    ...noChoice,
    edited: null,
    needs: edited ? needs.map((one) => (one.key === edited ? need : one)) : [...needs, need],
  };
}

/** Puts a need back into the fields. */
export const beginToEdit = (need: Need) => ({
  category: { LookupId: need.TopicTypeId, LookupText: need.TopicType },
  subCategory: Number(need.TrainingSubCategory)
    ? { LookupId: need.TrainingSubCategory, LookupText: need.TrainingSubCategoryText }
    : noChoice.subCategory,
  topic: { LookupId: need.TopicId, LookupText: need.TopicName },
  edited: need.key,
});

/** Without the need; if it was being changed, that has ended. */
export const withoutNeed = ({ edited, needs }: NeedsForm, { key }: Need) => ({
  ...(edited === key && { ...noChoice, edited: null }),
  needs: needs.filter((one) => one.key !== key),
});

export const toSave = (needs: readonly Need[]): SavedNeed[] =>
  needs.map(({ TNIId, TopicTypeId, TrainingSubCategory, TopicId }) => ({
    TNIId,
    TopicTypeId,
    TrainingSubCategory,
    TopicId,
  }));
