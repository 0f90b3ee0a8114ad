import { createContext } from 'react';

import { lastAlert } from '@/platform/lastAlert';

import { navigationRef } from './navigationRef';
import { window } from './scaling';

/** How long people need to see what has come under their finger, in milliseconds. */
const sightTime = 500;
/** How far apart the taps of a double tap, or of a finger that goes on tapping, are at most. */
const doubleTapTime = 350;
/** How far apart two taps at the same place can be. */
const spot = 24;
/** How far the buttons of a phone's own alerts and date pickers are from the middle of the window, at most. */
const alertReach = 260;

/** Something to press, for as long as it does the same. */
export interface Target {
  since: number;
}

/** What a control lies among, as the rows of a list: with others, it is new to the finger. */
export const Surroundings = createContext<unknown>(undefined);

interface Press {
  pageX?: number;
  pageY?: number;
  /** 0 when a browser makes a click of a key, or of what a screen reader was told. */
  detail?: number;
}

/** "Back", on whichever screen. */
export const wayBack: Target = { since: 0 };

/** The last tap, and what it has pressed, if anything. */
let last: { x: number; y: number; at: number; target?: Target } = { x: NaN, y: NaN, at: -Infinity };
let uncoveredAt = -Infinity;

/** For what lay below a popup or another screen: where the finger was last, it is new. */
export const uncover = () => {
  uncoveredAt = performance.now();
};
navigationRef.addListener('state', uncover);

/** What the last tap has pressed, unless that has led elsewhere. */
export const lastPressed = () => (uncoveredAt < last.at ? last.target : undefined);

/** For a touch that only takes a message away: people have seen before what lay below. */
export const forgetPressed = () => {
  last.target = undefined;
};

/** For whoever types: the finger has been elsewhere, so a press on what was just found is no second tap. */
export const leaveSpot = () => {
  last.x = NaN;
};

/**
 * Whether a press is meant for the target. Quick taps at one place all mean what lay there at first: they press nothing
 * that has come there since. Elsewhere, and on what stays as it is, presses may be as quick as one likes; on what is there
 * again, as "Back" on the next screen, all but a double tap.
 */
export function isMeant(target: Target, { pageX: x, pageY: y, detail }: Press = {}) {
  if (x === undefined || y === undefined || detail === 0) return true;
  const now = performance.now();
  const pause = now - last.at;
  const isNew =
    target === last.target
      ? uncoveredAt >= last.at && pause < doubleTapTime
      : pause < (last.target ? sightTime : doubleTapTime) || now - Math.max(target.since, uncoveredAt) < sightTime;
  const isAfterAlert = now - lastAlert.closedAt < sightTime; // nobody knows where its buttons were
  const isSecond =
    (isNew && Math.hypot(x - last.x, y - last.y) < spot) ||
    (isAfterAlert && Math.hypot(x - window.width / 2, y - window.height / 2) < alertReach);
  last = { x, y, at: now, target: isSecond ? undefined : target };
  return !isSecond;
}
