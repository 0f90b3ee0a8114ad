import { lastAlert } from '@/platform/lastAlert';

import { navigationRef } from './navigationRef';
import { window } from './scaling';

/** How long people need to see what has come under their finger, in milliseconds. */
const sightTime = 500;
/** How far apart two taps at the same place can be. */
const spot = 24;
/** How far the buttons of a phone's own alerts and date pickers are from the middle of the window, at most. */
const alertReach = 260;

/** Something to press, for as long as it does the same. */
export interface Target {
  since: number;
}

interface Press {
  pageX?: number;
  pageY?: number;
  /** 0 when a browser makes a click of a key, or of what a screen reader was told. */
  detail?: number;
}

let last = { target: {} as Target, x: 0, y: 0, at: -Infinity };
let uncoveredAt = -Infinity;

/** For what lay below a popup or another screen, and can be pressed again. */
export const uncover = () => {
  uncoveredAt = performance.now();
};
navigationRef.addListener('state', uncover);

let movedAt = -Infinity;

/** For lists that were loaded: another row may have come to lie where one was pressed. */
export const noteMove = () => {
  movedAt = performance.now();
};

/** For whoever types: the finger has been elsewhere, so a press on what was just found is no second tap. */
export const leaveSpot = () => {
  last.x = NaN;
};

/**
 * Whether a press is meant for the target. The second of two quick ones is not, when the first has put the target under
 * the finger, or changed what it does. Elsewhere, and on what stays as it is, presses may be as quick as one likes.
 */
export function isMeant(target: Target, { pageX: x, pageY: y, detail }: Press = {}) {
  if (x === undefined || y === undefined || detail === 0) return true;
  const now = performance.now();
  const isOther = target !== last.target || uncoveredAt > last.at; // as "Back" on a screen that is just leaving
  const isNew = isOther && now - Math.max(last.at, target.since, uncoveredAt, movedAt) < sightTime;
  if (isNew && Math.hypot(x - last.x, y - last.y) < spot) return false;
  const isFromAlert = now - lastAlert.closedAt < sightTime;
  if (isFromAlert && Math.hypot(x - window.width / 2, y - window.height / 2) < alertReach) return false;
  last = { target, x, y, at: now };
  return true;
}

let presses = 0;

/** Whether a press is being dealt with at this moment: nothing can have come of it yet. */
export const isPressing = () => presses > 0;

/** Deals with a press. */
export function press(run: () => void) {
  presses += 1;
  try {
    run();
  } finally {
    presses -= 1;
  }
}
