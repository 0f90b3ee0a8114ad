import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { dropMessages, flashFailure } from './messages';
import type { ServiceResult } from './types';

interface Options {
  /** What the list belongs to, as a month or a person: another one is loaded afresh. */
  of?: string | number | boolean | null;
  /** Loads again whenever the user comes back to the screen. */
  onFocus?: boolean;
  /** Whether nothing is said when the list cannot be loaded. Left out, only those who come back are told nothing. */
  isQuiet?: boolean;
  /** Empties the list when it cannot be loaded again. */
  clearOnFailure?: boolean;
}

interface Answer<Row> {
  of: Options['of'];
  turn: Turn;
  rows: Row[];
  failure: ServiceResult | null;
}

/** One loading of the list; a quiet one shows no sign. */
interface Turn {
  isQuiet?: boolean;
  isAfterChange?: boolean;
}

/** Loads a list when the screen opens and again when asked, and says why when it could not. The newest load wins. */
export function useList<Row>(load: (turn: Turn) => Promise<ServiceResult<Row[]> | Row[]>, options: Options = {}) {
  const { of, onFocus = false, isQuiet, clearOnFailure = false } = options;
  const [turn, setTurn] = useState<Turn>({});
  const [latest, setLatest] = useState<Answer<Row>>();
  const answer = latest?.of === of ? latest : undefined;
  const start = useEffectEvent(async () => load(turn));
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    let isNewest = true;
    const settle = (rows: Row[] | null, failure: ServiceResult | null = null) => {
      if (!isNewest) return;
      setLatest((last) => ({ of, turn, failure, rows: rows ?? (last && last.of === of ? last.rows : []) }));
    };
    start().then(
      (given) => {
        const rows = Array.isArray(given) ? given : given?.payload;
        settle(Array.isArray(rows) ? rows : []);
      },
      (failure) => {
        if (isNewest && !turn.isAfterChange && !(isQuiet ?? turn.isQuiet)) flashFailure(failure);
        settle(clearOnFailure ? [] : null, failure);
      },
    );
    return () => {
      isNewest = false;
    };
  }, [of, turn, isQuiet, clearOnFailure]);

  useEffect(() => {
    if (!onFocus || !navigation) return;
    let wasLeft = false; // a screen that has just opened is given the focus too
    const stops = [
      navigation.addListener('blur', () => {
        wasLeft = true;
      }),
      navigation.addListener('focus', () => {
        if (wasLeft) setTurn({ isQuiet: true });
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, [onFocus, navigation]);

  return {
    rows: answer?.rows ?? [],
    isLoading: !answer,
    isRefreshing: Boolean(answer && answer.turn !== turn && !turn.isQuiet),
    failure: answer?.failure ?? null,
    reload: () => {
      dropMessages();
      setTurn({});
    },
    /** After something that the user was just told about: a failure would read as if that had gone wrong. */
    reloadAfterChange: () => setTurn({ isAfterChange: true }),
  };
}
