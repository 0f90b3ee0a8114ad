import { onGeofenceWhileAway } from '@/platform/geofences';

import { inBackground } from './inBackground';

onGeofenceWhileAway((event) => inBackground(({ crossing }) => crossing().crossFenceWhileAway(event)));
