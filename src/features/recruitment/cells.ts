import type { FormCell, ValueCell } from './types';

export const cell = <T>(value: T, disabled = false): FormCell<T> => ({
  value,
  validationState: null,
  validationMessage: null,
  disabled,
});

type Cells<T> = { -readonly [K in keyof T]: FormCell<T[K]> };
type ValueCells<T> = { -readonly [K in keyof T]: ValueCell<T[K]> };

const each = (values: object, make: (value: any) => object): any =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, make(value)]));

/** A record of cells from a record of values. */
export const cells = <T extends object>(values: T, disabled = false): Cells<T> =>
  each(values, (value) => cell(value, disabled));

/** The same for the smaller requests, whose cells hold nothing but the value. */
export const valueCells = <T extends object>(values: T): ValueCells<T> => each(values, (value) => ({ value }));

/** The record with another value in one of its cells, which takes the marks of the last check away from it. */
export const withValue = <T extends object, K extends keyof T>(record: T, name: K, value: any): T => ({
  ...record,
  [name]: { ...record[name], value, validationState: null, validationMessage: '' },
});
