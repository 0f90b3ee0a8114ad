import { log } from '@/core/log';
import { store } from '@/core/store';
import { onPositions } from '@/platform/tracking';

import { fetchOthers } from '../fetchOthers';
import { inBackground } from './inBackground';

const fetchTracker = async () => (await fetchOthers()).tracker();

onPositions((positions) => inBackground(({ tracker }) => tracker().recordPositions(positions)));

// The device is watched for exactly as long as there is a schedule, whoever ends it: also one from before the app's start.
let followed = store.getState().locationSchedule;
store.subscribe(() => {
  const { locationSchedule } = store.getState();
  if (locationSchedule === followed) return;
  followed = locationSchedule;
  fetchTracker()
    .then((tracker) => tracker.followSchedule())
    .catch((error) => log('Tracking does not follow the new schedule', error));
});
