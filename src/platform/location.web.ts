/*
 * Answers location requests from the browser's geolocation, turning each fix into the app's
 * `Position`; `mayAsk`, `intervalMs` and `distanceMeters` have no effect here.
 */
import type { DeviceLocation } from './location';
import { toPosition } from './toPosition';

export const deviceLocation: DeviceLocation = {
  current: ({ highAccuracy, timeoutMs }) =>
    new Promise((resolve, reject) => {
      // High accuracy demands a new fix. Otherwise, with a `timeoutMs` of 10000, one up to ten
      // seconds old will do.
      navigator.geolocation.getCurrentPosition(
        (fix) => resolve(toPosition(fix)),
        ({ message }) => reject(new Error(message)),
        { enableHighAccuracy: highAccuracy, timeout: timeoutMs, maximumAge: highAccuracy ? 0 : timeoutMs },
      );
    }),

  watch(listener, { highAccuracy, onError } = {}) {
    const id = navigator.geolocation.watchPosition((fix) => listener(toPosition(fix)), onError, {
      enableHighAccuracy: highAccuracy,
    });
    return () => navigator.geolocation.clearWatch(id);
  },
};
