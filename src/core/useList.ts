import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';

import { onConnected } from '@/platform/network';

import { meaningOf } from './meaningOf';
import { countSent, flashFailure, showFlashMessage, startLoad } from './messages';
import { PageShown } from './PageShown';
import { lookAgain } from './sending/lookAgain';
import { isAccepted, wasNotSent } from './sending/result';
import type { ServiceResult } from './types';

/** How it stands with what a screen shows. */
export interface Loading {
  /** For the first time, or for another `of`. */
  isLoading: boolean;
  /** Again, by a press or a pull of the user's. */
  isRefreshing: boolean;
  failure: ServiceResult | null;
  reload: () => void;
  /** After something that the user was just told about: a failure would read as if that had gone wrong. */
  reloadAfterChange: () => void;
}

export interface List<Row> extends Loading {
  rows: Row[];
}

/** What is changed by `useChange`. */
export interface Changed<Now> extends Pick<Loading, 'reloadAfterChange'> {
  /** Asks how it stands now, and shows nothing of it. */
  peek: () => Promise<Now>;
}

export interface Checked<Row, Now = Row[]> extends Changed<Now> {
  /**
   * Looks once more before something is decided or stored, so that nobody decides on what they have not seen, or writes
   * over what a colleague has just changed: then the user is told, and sees how it is now. `part` gives what counts of a
   * row, and undefined for one that doesn't. When nobody can tell soon, it goes on, and so it does after two such looks in
   * a row: where it is another one each time, that may mean nothing. `about` tells what is decided on, where a list has more.
   */
  isAsShown: (part: (row: Row) => object | undefined, about?: string) => Promise<boolean>;
}

export interface ListOptions {
  /** What the list belongs to, as a month or a person: another one is loaded afresh. */
  of?: string | number | boolean | null;
  /** What has to be there first. Until then this waits too, and fails with it. */
  after?: Loading;
  /** Loads again whenever the user comes back to the screen, or turns to its page of `TabPages`. */
  onFocus?: boolean;
  /** Tells when there is something new, as `(load) => onEvent('…', load)`. It comes without a sign. */
  follow?: (load: () => void) => () => void;
  /** Whether nothing is said when the list cannot be loaded. Left out, only those who come back are told nothing. */
  isQuiet?: boolean;
  /** Whether it covers nothing while it loads: for what stands beside a form that people type in already. */
  isUnseen?: boolean;
  /** Empties the list when it cannot be loaded again, save for those who only come back to it. */
  clearOnFailure?: boolean;
}

interface Answer<Row> {
  of: ListOptions['of'];
  turn: Turn;
  rows: Row[];
  /** What had been sent when these rows were asked for. */
  sent: number;
  failure: ServiceResult | null;
}

/** One loading of the list; a quiet one shows no sign. */
export interface Turn {
  isQuiet?: boolean;
  /** The user has turned to the page. */
  isPageTurn?: boolean;
  isAfterChange?: boolean;
}

/** Asks the firm for the rows; null while there is nothing to ask for, as before something was chosen. */
export type Load<Given> = ((turn: Turn) => Promise<ServiceResult<Given> | Given>) | null;

const mayBeOld = 'This could not be loaded again: what you see may be old.';
const hasChanged = 'This has changed meanwhile. Please look at it again.';

/** What stands where the list would be, so that no message has to tell it. */
export const toldInPlace = new WeakSet<ServiceResult>();

/** Loads a list when the screen opens and again when asked, and says why when it could not. The newest load wins. */
export function useList<Row>(load: Load<Row[]>, options: ListOptions = {}): List<Row> & Checked<Row> {
  const { after, onFocus = false, follow, isQuiet, clearOnFailure = false } = options;
  const of = typeof options.of === 'number' ? String(options.of) : options.of; // ids come as number or text
  const [turn, setTurn] = useState<Turn>({});
  const [latest, setLatest] = useState<Answer<Row>>();
  const answer = load && latest?.of === of ? latest : undefined;
  const isWaiting = !!after && (after.isLoading || !!after.failure);
  const isAsked = !!load && !isWaiting;
  const start = useEffectEvent(async () => {
    const isKnown = !!answer && turn.isQuiet && answer.sent === countSent();
    return told(await startLoad(() => load!(turn), options.isUnseen || isKnown));
  });
  const navigation = useContext(NavigationContext);
  const isPageShown = useContext(PageShown);
  const [wasPageShown, setWasPageShown] = useState(isPageShown);
  if (isPageShown !== wasPageShown) {
    setWasPageShown(isPageShown);
    if (isPageShown && onFocus) setTurn({ isQuiet: true, isPageTurn: true });
  }

  useEffect(() => {
    if (!isAsked) return;
    let isNewest = true;
    const sent = countSent();
    const settle = (rows: Row[] | null, failure: ServiceResult | null = null) => {
      if (!isNewest) return;
      setLatest((last) => {
        const own = last?.of === of ? last : undefined;
        // Whoever has come back may have picked or found some of them by now: the same ones stay.
        const isSame = turn.isQuiet && own?.sent === sent && JSON.stringify(own.rows) === JSON.stringify(rows);
        return { rows: [], sent, ...own, ...(rows && !isSame && { rows, sent }), of, turn, failure };
      });
    };
    start().then(
      (given) => settle(recordsIn(Array.isArray(given) ? given : given?.payload)),
      (failure) => settle(clearOnFailure && !turn.isQuiet ? [] : null, failure),
    );
    return () => {
      isNewest = false;
    };
  }, [of, turn, isAsked, clearOnFailure]);

  const tell = useEffectEvent(({ failure, turn: answered, rows, sent }: Answer<Row>) => {
    if (!failure || isQuiet || toldInPlace.has(failure)) return;
    if (!answered.isAfterChange && !(isQuiet ?? answered.isQuiet)) return flashFailure(failure);
    // What was sent since is missing there, and would be sent again. Offline, it comes by itself with the network.
    if (rows.length && sent !== countSent() && !wasNotSent(failure)) showFlashMessage(mayBeOld);
  });
  useEffect(() => {
    if (latest) tell(latest);
  }, [latest]);

  const comeBack = useEffectEvent(() => {
    if (isPageShown) setTurn({ isQuiet: true }); // else it loads when the user turns to its page
  });
  useEffect(() => {
    if (!onFocus || !navigation) return;
    // A screen that has just opened is given the focus too. The list may begin only after the user has gone on.
    let wasLeft = !navigation.isFocused();
    const stops = [
      navigation.addListener('blur', () => {
        wasLeft = true;
      }),
      navigation.addListener('focus', () => {
        if (wasLeft) comeBack();
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, [onFocus, navigation]);

  const hasFailed = !!answer?.failure;
  useEffect(() => (hasFailed ? onConnected(() => setTurn({ isQuiet: true })) : undefined), [hasFailed]);

  const peek = async () => {
    const now = told(await load!({ isQuiet: true }));
    return recordsIn(Array.isArray(now) ? now : now.payload);
  };
  const refusals = useRef({ about: '', count: 0 });
  const isAsShown = async (part: (row: Row) => object | undefined, about = '') => {
    const { count } = refusals.current.about === about ? refusals.current : { count: 0 };
    refusals.current = { about, count: 0 };
    if (count === 2) return true;
    const sent = countSent();
    const rows = await lookAgain(peek);
    if (!rows) return true;
    const partsOf = (some: Row[]) => some.map(part).filter((one) => one !== undefined);
    const parts = partsOf(rows);
    // What is gone or settled, the firm refuses in its own words.
    const isOld = parts.length > 0 && meaningOf(parts) !== meaningOf(partsOf(answer!.rows));
    if (!isOld) return true;
    refusals.current.count = count + 1;
    setLatest({ rows, sent, of, turn, failure: null });
    showFlashMessage(hasChanged);
    return false;
  };

  const startFollowing = useEffectEvent(() => follow?.(() => setTurn({ isQuiet: true })));
  useEffect(() => startFollowing(), []);

  return {
    rows: answer?.rows ?? [],
    isLoading: !!after?.isLoading || (isAsked && !answer),
    isRefreshing: Boolean(answer && answer.turn !== turn && !turn.isQuiet),
    failure: after?.failure ?? answer?.failure ?? null,
    reload: () => {
      if (after?.failure) return after.reload();
      if (answer?.failure && !answer.rows.length) setLatest(undefined); // "Try again" waits as at first
      setTurn({});
    },
    reloadAfterChange: () => setTurn({ isAfterChange: true }),
    peek,
    isAsShown,
  };
}

/** A conflict resolves like a success, but it does not say that there is nothing. */
export function told<Given>(given: Given) {
  const isAnswer = (given as Partial<ServiceResult> | null)?.type === 'SUCCESS';
  if (isAnswer && !isAccepted(given)) throw given;
  return given;
}

const isRecord = (row: unknown) => !!row && typeof row === 'object';

/** What can be shown of an answer: one row that makes no sense hides none of the others. */
export function recordsIn<Row>(rows: Row[] | null | undefined): Row[] {
  if (!Array.isArray(rows)) return [];
  return rows.some(isRecord) ? rows.filter(isRecord) : rows.filter((row) => row !== null && row !== undefined);
}
