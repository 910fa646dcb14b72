/*
 * Answers for a browser that background location is unavailable: starting rejects, the rest does
 * nothing.
 */
import type { BackgroundLocation } from './backgroundLocation';

export const backgroundLocation: BackgroundLocation = {
  isAvailable: false,
  setHandler() {},
  start: () => Promise.reject(new Error('A page has no background service')),
  async stop() {},
  isRunning: async () => false,
};
