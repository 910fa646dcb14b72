import * as Location from 'expo-location';
import * as TaskManager from 'expo-task-manager';

import { type Position, toPosition } from './toPosition';

const TASK = 'background-location';

export interface BackgroundLocation {
  isAvailable: boolean;
  /** Set once, at start, so that it also runs in a process without a screen. */
  setHandler: (handler: (position: Position) => Promise<void>) => void;
  /** Android allows it only while the app is in front. */
  start: (options: { intervalMs: number; title: string }) => Promise<void>;
  stop: () => Promise<void>;
  isRunning: () => Promise<boolean>;
}

/** Goes on reporting with the app in the background, under a notification of its own. */
export const backgroundLocation: BackgroundLocation = {
  isAvailable: true,
  setHandler(handler) {
    TaskManager.defineTask<{ locations?: Location.LocationObject[] }>(TASK, async ({ data, error }) => {
      const latest = error ? undefined : data.locations?.at(-1);
      if (latest) await handler(toPosition(latest));
    });
  },
  start: ({ intervalMs, title }) =>
    Location.startLocationUpdatesAsync(TASK, {
      accuracy: Location.Accuracy.High,
      timeInterval: intervalMs,
      distanceInterval: 0,
      foregroundService: { notificationTitle: title, notificationBody: '', killServiceOnDestroy: false },
    }),
  async stop() {
    // The library refuses to stop what does not run.
    if (await Location.hasStartedLocationUpdatesAsync(TASK)) await Location.stopLocationUpdatesAsync(TASK);
  },
  async isRunning() {
    // The library knows only that the task is registered, which outlives a permission for "only this time".
    const isRegistered = await Location.hasStartedLocationUpdatesAsync(TASK);
    return isRegistered && (await Location.getForegroundPermissionsAsync()).granted;
  },
};
