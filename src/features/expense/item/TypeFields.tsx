import { Field } from '@/component/basic/Field';
import { LookupField } from '@/controls/LookupField';
import { belowRoot } from '@/core/belowRoot';
import { sameId } from '@/core/sameId';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { LookupItem } from '@/core/types';
import type { FormFields } from '@/core/useForm';
import { useList } from '@/core/useList';
import { GetAccommodationType, GetCityCategory, GetLookupItems, GetProjectName } from '@/features/travel/services';

import type { ExpenseSummaryItem, TypeValues } from '../types';
import { childrenOf, offer } from './choices';
import { fieldsOf, nothingChosen } from './expenseItem';

interface TypeFieldsProps {
  item: FormFields<ExpenseSummaryItem>;
  disabled: boolean;
}

/** What is asked of an item by its type. */
export function TypeFields({ item: { form, change, text, value }, disabled }: TypeFieldsProps) {
  const config = useStore(getTNEConfig);
  const choices = useChoices(form);
  return fieldsOf(form.ExpenseTypeId, config).map(({ label, placeholder, id, text: words, missing }) =>
    id ? (
      <LookupField
        key={id}
        label={label}
        placeholder={placeholder ?? `Select ${label}`}
        mandatory
        disabled={disabled}
        items={[]}
        {...choices[id]}
        {...value(id)}
        value={form[id]}
        text={String(form[words] ?? '')}
        onChange={(picked, row) => {
          // A class belongs to its mode, and where one stays to the kind of city; the rest was for another type.
          const stays = id === 'TravelClassId' || id === 'StayTypeId' ? {} : nothingChosen;
          const project = id === 'ProjectNameId' && { ProjectNumber: String(row.AdditionalInfo ?? '') };
          change({ ...stays, [id]: picked, [words]: row.LookupText, ...project });
        }}
      />
    ) : (
      <Field
        key={words}
        label={label}
        mandatory
        disabled={disabled || !missing}
        autoCorrect={false}
        autoCapitalize="none"
        {...text(words as 'City')}
      />
    ),
  );
}

type Choices = Partial<Record<keyof TypeValues, ReturnType<typeof offer>>>;

/** By the field. */
function useChoices(form: ExpenseSummaryItem): Choices {
  const config = useStore(getTNEConfig);
  const type = Number(form.ExpenseTypeId);
  const all = useList(GetLookupItems);
  const cities = useList(type === 702 ? childrenOf(GetCityCategory) : null);
  const stays = useList(type === 702 ? childrenOf(GetAccommodationType) : null);
  const projects = useList(type === 707 ? GetProjectName : null);

  const group = (parent: number) =>
    all.rows.filter((row) => Number(row.LookupParentId) === parent && Number(row.SubParentId) === 0);
  const classes = all.rows.filter((row) => Number(row.LookupParentId) === 200 && Number(row.SubParentId) !== 0);
  const ofMode = classes.filter(({ SubParentId }) => sameId(SubParentId ?? null, form.TravelModeId ?? null));
  const isOffered = ({ LookupId }: LookupItem) =>
    !config.conveyanceFilter.isFilter || !config.conveyanceFilter.uniqueTypes.some(({ id }) => sameId(id, LookupId));

  return {
    TravelModeId: offer(all, group(200)),
    TravelClassId: offer(all, form.TravelModeId ? ofMode : classes),
    CityCategoryId: offer(cities),
    StayTypeId: offer(stays),
    ConveyanceModeId: offer(all, group(750).filter(isOffered)),
    FoodTypeId: offer(all, group(config.foodFilter.isFilterRequired ? 704 : 800)),
    InsuranceTypeId: offer(all, group(705)),
    ProjectNameId: offer(projects, belowRoot(projects.rows)),
  };
}
