import { log } from '@/core/log';
import { store } from '@/core/store';
import { onPositions } from '@/platform/tracking';

const tracker = () =>
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- most people are never tracked
  require('@/features/home/tracking/tracker') as typeof import('@/features/home/tracking/tracker');

onPositions((positions) =>
  tracker()
    .recordPositions(positions)
    .catch((error) => log('Positions were not recorded', error)),
);

// The device is watched for exactly as long as there is a schedule, whoever ends it: also one from before the app's start.
let followed = store.getState().locationSchedule;
store.subscribe(() => {
  const { locationSchedule } = store.getState();
  if (locationSchedule === followed) return;
  followed = locationSchedule;
  void tracker().followSchedule();
});
