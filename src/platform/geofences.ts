/** A circle on the map; `extras` come back with its events. */
export interface Geofence {
  identifier: string;
  latitude: number;
  longitude: number;
  /** In metres. */
  radius: number;
  extras: Record<string, any>;
}

export interface GeofenceEvent {
  action: 'ENTER' | 'EXIT';
  extras: Record<string, any>;
}

/** Takes these for the device's only ones. */
export async function setGeofences(fences: Geofence[]): Promise<void> {}

/** Watches them from now on, also while the app is closed. */
export async function startGeofencing(): Promise<void> {}

/** Tells when the user enters or leaves one, until the returned function is called. */
export function onGeofence(listener: (event: GeofenceEvent) => void): () => void {
  return () => {};
}
