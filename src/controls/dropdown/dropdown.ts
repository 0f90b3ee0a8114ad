import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { findRows } from '@/core/text/findRows';

/** The screens' records stay their own: these two tell what a dropdown needs to know of them. */
export interface Extractors<T> {
  /** Two items with equal keys are the same choice. */
  rowKeyExtractor: (item: T, index: number) => string | number;
  rowValueExtractor: (item: T, index: number) => string;
}

export interface DropdownLook {
  style?: StyleProp<ViewStyle>;
  inputTextStyle?: StyleProp<TextStyle>;
  /** Its height is the rows' height. */
  rowStyle?: StyleProp<ViewStyle>;
  rowTextStyle?: StyleProp<TextStyle>;
  overlayStyle?: StyleProp<ViewStyle>;
}

/** An empty record stands for no choice; a number, such as a year, is one. */
const isChoice = <T>(item: T | object | null | undefined): item is T =>
  typeof item === 'number' || (!!item && Object.keys(item).length > 0);

interface Choices<T> extends Extractors<T> {
  options: T[];
}

const keyOf = <T>(item: T, { rowKeyExtractor, options }: Choices<T>) =>
  String(rowKeyExtractor(item, options.indexOf(item)));

export const isSameChoice = <T>(item: T, selected: T | object | null | undefined, choices: Choices<T>) =>
  isChoice<T>(selected) && keyOf(item, choices) === keyOf(selected, choices);

/** Whether a dropdown can't be used, or has nothing to offer yet. */
export const isOutOfUse = (field: { options: unknown[]; disabled?: boolean; onPressEmpty?: (() => void) | null }) =>
  !!field.disabled || !(field.options.length || field.onPressEmpty);

/** The text of the choice; empty when there is none. */
export const labelOf = <T>(selected: T | object | null | undefined, choices: Choices<T>) =>
  isChoice<T>(selected) ? choices.rowValueExtractor(selected, choices.options.indexOf(selected)) || '' : '';

/** The items whose field contains the text, in any letter case. */
export const matching = <T>(items: T[], searchKey: keyof T, text: string) => findRows(items, [searchKey], text);

/** What the field of a multiple choice reads. */
export function summary(chosen: number, all: number) {
  if (!chosen) return '';
  if (chosen === all) return 'All Items Selected';
  return chosen === 1 ? '1 Item Selected' : `${chosen} Items Selected`;
}

export interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

export const rowHeight = AppConstants.ScaledHeight[50];
/** Above the first row and below the last one. */
export const listPadding = 6;

/** How high a list is that shows so many rows. */
export const listHeight = (rows: number, rowStyle?: StyleProp<ViewStyle>) =>
  rows * Number(StyleSheet.flatten(rowStyle)?.height ?? rowHeight) + 2 * listPadding;

const edge = AppConstants.ScaledPixel[30];
const minWidth = AppConstants.ScaledWidth[200];

/** Where a popup opens: under its field, or as far above as it must to stay clear of the window's edges. */
export function placeUnder(field: Place, height: number, window: { width: number; height: number }): Place {
  const top = Math.max(edge, Math.min(field.top + field.height, window.height - edge - height));
  const width = Math.max(field.width, minWidth);
  return { left: Math.min(field.left, window.width - 16 - width), top, width, height };
}
