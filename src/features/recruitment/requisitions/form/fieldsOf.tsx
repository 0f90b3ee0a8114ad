import { SearchableDropdown } from '@/controls/dropdown/SearchableDropdown';
import { formatDate } from '@/core/dates';
import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';
import type { FormFields } from '@/core/useForm';

import type { PageConfigKey } from '../types';
import { endsTooEarly } from './checks';
import type { FormLists } from './load';
import { isLocked, type Mode, type Requisition } from './requisition';

export interface FieldsGiven {
  request: FormFields<Requisition>;
  mode: Mode;
  lists: FormLists;
  /** Whether a requisition was made for each position already. */
  isBegun: boolean;
  /** Whether the form was emptied, by "Reset" or for another organisation: its lists then have other words. */
  isEmptied: boolean;
  today: string;
}

/** A list to choose from, with the words of its field. */
interface Choice<Row> {
  options: Row[];
  id: keyof Row;
  name: keyof Row;
  heading: string;
  /** Stands in the empty field. */
  defaultText: string;
  /** Stands there once the form was emptied, where that is not "Select" and the same. */
  emptiedText?: string;
  searchPlaceHolder: string;
}

/** What the fields of a requisition are given, each by its name in the record: `<Field {...text('projectName', …)} />` */
export function fieldsOf({ request, mode, lists, isBegun, isEmptied, today }: FieldsGiven) {
  const { form, change } = request;

  const shared = (field: keyof Requisition) => ({
    disabled: isLocked(mode, field) || (isBegun && field === 'noOfPositions'),
    fault: request.value(field).fault,
  });
  const isRequired = (key: PageConfigKey) => !!lists.config[key]?.required;

  const choice = <Row,>(
    field: keyof Requisition,
    key: PageConfigKey,
    { id, name, defaultText, emptiedText = `Select ${defaultText}`, ...list }: Choice<Row>,
  ) => (
    <SearchableDropdown
      {...shared(field)}
      {...list}
      defaultText={isEmptied ? emptiedText : defaultText}
      selected={list.options.find((one) => sameId(one[id] as Id, form[field] as Id))}
      showManatory={isRequired(key)}
      searchKey={name}
      rowKeyExtractor={(one) => one[id] as Id}
      rowValueExtractor={(one) => String(one[name] ?? '')}
      onSelectItem={(one) => change({ [field]: String(one[id]) })}
    />
  );
  const employee = (field: keyof Requisition, key: PageConfigKey, heading: string, defaultText = heading) =>
    choice(field, key, {
      ...{ options: lists.employees, id: 'EmployeeID', name: 'Name', heading, defaultText },
      searchPlaceHolder: `Search ${defaultText}`,
    });

  /** What was typed is in no list, but stands in the field. */
  const typed = <Row,>(options: Row[], text: string, name: keyof Row, id: keyof Row) =>
    options.find((one) => one[name] === text) ?? (text ? ({ [name]: text, [id]: -1 } as Row) : null);

  const picks = <Row extends object>(
    field: 'approvedBy' | 'requiredEducation',
    options: Row[],
    id: keyof Row,
    name: keyof Row,
  ) => ({
    ...shared(field),
    several: true as const,
    options,
    uniqueKey: id,
    searchKey: name,
    value: String(form[field] ?? '')
      .split(',')
      .filter((one) => one.trim())
      // Whoever has left the list stays chosen.
      .map((one) => options.find((row) => sameId(row[id] as Id, one.trim())) ?? ({ [id]: one, [name]: one } as Row)),
    onChange: (rows: Row[]) => change({ [field]: rows.map((one) => one[id]).join() }),
  });

  const text = (field: keyof Requisition, label: string, key?: PageConfigKey) => ({
    ...shared(field),
    label,
    mandatory: !!key && isRequired(key),
    maxLength: 1000,
    autoCorrect: false,
    spellCheck: false,
    autoCapitalize: 'none' as const,
    value: String(form[field] ?? ''),
    onChangeText: (value: string) => change({ [field]: value }),
  });
  const day = (field: keyof Requisition, label: string, key: PageConfigKey) => ({
    ...shared(field),
    label,
    mandatory: isRequired(key),
    value: form[field] as string,
    min: today,
    isNarrow: true,
    onChange: (value: string) => change({ [field]: value }),
  });
  const time = (field: 'startTime' | 'endTime', label: string) => ({
    ...shared(field),
    label,
    mandatory: isRequired('ShiftTime'),
    value: form[field],
    isNarrow: true,
    onChange: (value: string) => {
      const picked = formatDate(`${today}T${value}`, 'hh:mm A', 'written');
      if (field === 'endTime' && endsTooEarly(form.startTime, picked)) {
        return showFlashMessage('End time should be grater than Start time');
      }
      change({ [field]: picked });
    },
  });

  return { isRequired, shared, choice, employee, typed, picks, text, day, time };
}
