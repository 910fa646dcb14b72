import { noop, withTimeout } from 'es-toolkit';
import * as Location from 'expo-location';

import { toPosition, type Position } from './toPosition';

interface WatchOptions {
  highAccuracy?: boolean;
  intervalMs?: number;
  distanceMeters?: number;
  onError?: (error: unknown) => void;
}

/** Asks for no permission: request "location" or "coarseLocation" first. */
export interface DeviceLocation {
  /**
   * Rejects without permission, with the location service off, or when the time runs out. The phone offers to switch
   * the service on, unless `mayAsk` is false.
   */
  current: (options: { highAccuracy?: boolean; timeoutMs: number; mayAsk?: boolean }) => Promise<Position>;
  /** Reports positions while the app is in front, until the returned function is called. */
  watch: (listener: (position: Position) => void, options?: WatchOptions) => () => void;
}

const accuracyOf = (high?: boolean) => (high ? Location.Accuracy.High : Location.Accuracy.Balanced);

export const deviceLocation: DeviceLocation = {
  async current({ highAccuracy, timeoutMs, mayAsk = true }) {
    // Outside the time limit, because the member reads the question first. After a no, GPS may do.
    if (mayAsk) await Location.enableNetworkProviderAsync().catch(noop);
    const fix = await withTimeout(
      () =>
        Location.getCurrentPositionAsync({
          accuracy: accuracyOf(highAccuracy),
          mayShowUserSettingsDialog: false,
        }),
      timeoutMs,
    );
    return toPosition(fix);
  },

  watch(listener, { highAccuracy, intervalMs, distanceMeters, onError } = {}) {
    let isWatching = true;
    const subscription = Location.watchPositionAsync(
      { accuracy: accuracyOf(highAccuracy), timeInterval: intervalMs, distanceInterval: distanceMeters },
      (fix) => {
        if (isWatching) listener(toPosition(fix));
      },
      onError,
    ).catch((error: unknown) => {
      onError?.(error);
      return null;
    });

    return () => {
      isWatching = false;
      void subscription.then((started) => started?.remove());
    };
  },
};
