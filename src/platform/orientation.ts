import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

const locks: Record<string, OrientationLock> = {
  PORTRAIT: OrientationLock.PORTRAIT_UP,
  LANDSCAPE: OrientationLock.LANDSCAPE,
};

/** Keeps the screen upright, or lying with "LANDSCAPE". */
export function lockOrientation(orientation = 'PORTRAIT') {
  if (locks[orientation]) lockAsync(locks[orientation]).catch(() => {});
}

export function unlockAllOrientation() {
  unlockAsync().catch(() => {});
}
