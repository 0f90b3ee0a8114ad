import { useState } from 'react';

import { showAlert, showFlashMessage } from './messages';
import { useKept } from './useKept';
import { useLeaveQuestion } from './useLeaveQuestion';

/** Marks a field that keeps the form from being sent; each new one brings the field into view with the cursor in it. */
export interface Fault {
  /** Stand below the field. */
  words?: string;
}

/**
 * What can be wrong with a form, in the order in which it is told: the field to mark, whether it is wrong, what is said,
 * and words of the field's own, if it has any.
 */
export type Checks<Form> = readonly (readonly [
  field: keyof Form | null,
  isWrong: unknown,
  words: string,
  ownWords?: string,
])[];

/** The fault that is told: expect(firstFault(claimChecks(claim))?.[2]).toBe('Please enter title') */
export const firstFault = <Form>(checks: Checks<Form>) => checks.find(([, isWrong]) => isWrong);

interface Options<Form> {
  /** What another screen has filled in; `reset` empties it too. */
  start?: Partial<Form>;
  /** Where a screen has several forms with the same fields, or one for each row; null when nothing may be kept. */
  name?: string | null;
  /** Every form asks before it is left with something typed in it, unless that is false: as a password, soon typed again. */
  asksToLeave?: boolean;
  /** Where a form has several steps: leads from the present one to the one before, instead of out of the form. */
  stepBack?: () => void;
}

interface Marked<Form> {
  field: keyof Form | null;
  isWrong: (form: Form) => boolean;
  fault: Fault;
}

/** What `useForm` gives, for a part of a form that is a component of its own. */
export type FormFields<Form extends object> = ReturnType<typeof useForm<Form>>;

type FieldsWith<Form, T> = { [F in keyof Form]-?: Form[F] extends T ? F : never }[keyof Form];

/** A field that was filled and emptied again is as before, and so is a list whose last pick was taken away. */
const isSame = (a: unknown, b: unknown) => a === b || (isEmpty(a) && isEmpty(b));
const isEmpty = (value: unknown) =>
  (typeof value === 'string' ? !value.trim() : Array.isArray(value) && !value.length) || (value ?? null) === null;

/**
 * A form: `given` is what stands in it while nothing is typed. It may change: a record that is loaded later fills what
 * the user has not touched.
 */
export function useForm<Form extends object>(given: Form, options: Options<Form> = {}) {
  const { start, asksToLeave = true } = options;
  const name = options.name === undefined ? Object.keys(given).join() : options.name;
  const [begun] = useState<Partial<Form>>(start ?? {});
  const [typed, setTyped] = useKept<Partial<Form>>(name, begun, asksToLeave && undefined);
  const [marked, setMarked] = useState<Marked<Form>>();
  /** What was picked last. Alone, it is picked again as quickly as a question is answered. */
  const [picked, setPicked] = useState<keyof Form>();
  const form: Form = { ...given, ...typed };
  if (marked && !marked.isWrong(form)) setMarked(undefined);

  const fields = Object.keys(typed) as (keyof Form)[];
  const changed = fields.filter((field) => !isSame(typed[field], (field in begun ? begun : given)[field]));
  const isTyped = changed.length > 1 || (changed.length === 1 && changed[0] !== picked);
  const leaveFreely = useLeaveQuestion(asksToLeave && isTyped, typed, options.stepBack);

  /** What another screen hands back later is told by a function of what stands in the form then. */
  const change = (part: Partial<Form> | ((now: Form) => Partial<Form>)) =>
    setTyped((last) => ({ ...last, ...(typeof part === 'function' ? part({ ...given, ...last }) : part) }));
  const pick = <F extends keyof Form>(field: F, value: Form[F]) => {
    change({ [field]: value } as unknown as Partial<Form>);
    const isMore = Array.isArray(value) || Object(value).uri; // one of several, or a document
    setPicked(isMore ? undefined : field);
  };
  const faultOf = (field: keyof Form) => (marked?.field === field ? marked.fault : undefined);

  return {
    form,
    isTyped,
    change,
    /** Forgets what was typed: when the user wants it, and once it is sent. */
    reset: () => {
      leaveFreely();
      setTyped({});
      setMarked(undefined);
    },
    /** Whether nothing is wrong; the first fault is told in the banner or, with a title, in an alert. */
    passes: (checksOf: (form: Form) => Checks<Form>, title?: string) => {
      const found = firstFault(checksOf(form));
      if (!found) return true;
      const [field, , words, ownWords] = found;
      const isWrong = (now: Form) => checksOf(now).some((row) => row[0] === field && row[1] && row[2] === words);
      const mark = () => setMarked({ field, isWrong, fault: { words: ownWords } });
      if (title === undefined) {
        showFlashMessage(words);
        mark();
      } else showAlert(title, words, 'OK', undefined, undefined, mark);
      return false;
    },

    // What the fields are given: <Field label="Source" {...text('source')} />

    /** For what is typed: `Field`, `AmountInput`, `CommentBox`. */
    text: <F extends FieldsWith<Form, string | undefined>>(field: F) => ({
      value: form[field] as string,
      onChangeText: (text: string) => change({ [field]: text } as Partial<Form>),
      fault: faultOf(field),
    }),
    /** For `DateField`, `TimeField` and whatever else has `value` and `onChange`. */
    value: <F extends keyof Form>(field: F) => ({
      value: form[field],
      onChange: (value: Form[F]) => pick(field, value),
      fault: faultOf(field),
    }),
    /** For a `RichTextEditor`. */
    html: <F extends FieldsWith<Form, string | undefined>>(field: F) => ({
      htmlText: form[field] as string,
      onChange: (html: string) => change({ [field]: html } as Partial<Form>),
      fault: faultOf(field),
    }),
    /** For a dropdown with one choice. */
    choice: <F extends keyof Form>(field: F) => ({
      selected: form[field],
      onSelectItem: (item: NonNullable<Form[F]>) => pick(field, item),
      fault: faultOf(field),
    }),
    /** For a dropdown with several. */
    choices: <F extends keyof Form>(field: F) => ({
      selectedItems: form[field],
      onSelectItem: (items: NonNullable<Form[F]>) => change({ [field]: items } as unknown as Partial<Form>),
      fault: faultOf(field),
    }),
    /** For a `Checkbox`. */
    tick: <F extends FieldsWith<Form, boolean | undefined>>(field: F) => ({
      checked: !!form[field],
      onChange: (isTicked: boolean) => pick(field, isTicked as Form[F]),
      fault: faultOf(field),
    }),
  };
}
