import { useRef, useState } from 'react';

import { log } from './log';
import { sameId } from './sameId';
import { accepted } from './sending/accepted';
import type { ServiceResult } from './types';
import { recordsIn, useList, type List, type ListOptions } from './useList';

export interface Pages<Row> extends List<Row> {
  /** Loads the next page, unless one is on its way or the last one was empty. */
  loadMore: () => void;
  isLoadingMore: boolean;
  /** The next page could not be loaded; `loadMore` asks for it again. */
  hasFailed: boolean;
  /** Puts a row first that was just written. */
  add: (row: Row) => void;
}

interface Options<Row> extends ListOptions {
  /** The field that tells the rows apart: new ones move the pages, so that a row comes twice. */
  keyword: keyof Row;
  /** Leaves out rows of further pages, given the first one. */
  isSurplus?: (row: Row, first: readonly Row[]) => boolean;
}

interface Further<Row> {
  /** The page to which this belongs; when that is loaded anew, it begins again. */
  first: readonly Row[];
  added: readonly Row[];
  below: readonly Row[];
  page: number;
  isEnd: boolean;
  hasFailed: boolean;
}

/** A list that the firm sends page by page, from page 1. */
export function usePages<Row extends object>(
  load: (page: number) => Promise<ServiceResult<Row[]>>,
  { keyword, isSurplus, ...options }: Options<Row>,
): Pages<Row> {
  const list = useList(() => accepted(load(1)), options);
  const first = list.rows;
  const start: Further<Row> = { first, added: [], below: [], page: 1, isEnd: false, hasFailed: false };
  const [kept, setKept] = useState(start);
  const ofFirst = (last: Further<Row>) => (last.first === first || !(last.first.length || first.length) ? last : start);
  const further = ofFirst(kept);
  /** What comes late, for a first page that is gone, changes nothing of the one that is there. */
  const change = (part: (now: Further<Row>) => Partial<Further<Row>>) =>
    setKept((last) => {
      const now = ofFirst(last);
      return last === kept || now === last ? { ...now, ...part(now) } : last;
    });
  const isOnWay = useRef(false);
  const [isLoadingMore, setLoadingMore] = useState(false);

  const isShown = (row: Row) =>
    [...first, ...further.below].some((one) => sameId(String(one[keyword]), String(row[keyword])));

  const loadMore = async () => {
    if (isOnWay.current || further.isEnd || !first.length) return;
    isOnWay.current = true;
    setLoadingMore(true);
    const found = { rows: [] as Row[], page: further.page, isEnd: false, hasFailed: false };
    const findMore = async () => {
      let before = '';
      while (!found.rows.length && !found.isEnd) {
        const rows = recordsIn((await accepted(load(found.page + 1))).payload);
        const ids = rows.map((row) => row[keyword]).join();
        found.page += 1;
        found.isEnd = ids === before; // none, or the last page once more
        before = ids;
        found.rows = rows.filter((row) => !isShown(row) && !isSurplus?.(row, first));
      }
    };
    try {
      await findMore();
    } catch (failure) {
      log('A further page could not be loaded', failure);
      found.hasFailed = true;
    }
    const { rows, ...state } = found;
    change(({ below }) => ({ ...state, below: [...below, ...rows] }));
    setLoadingMore(false);
    isOnWay.current = false;
  };

  return {
    ...list,
    rows: [...further.added, ...first, ...further.below],
    loadMore: () => void loadMore(),
    isLoadingMore,
    hasFailed: further.hasFailed,
    add: (row) => change(({ added }) => ({ added: [row, ...added] })),
  };
}
