/*
 * Stands in for both measurement services by recording each call under its service and method
 * name, so nothing reaches them.
 */
import { recordSandboxCall } from '@/platform/sandbox/recordSandboxCall';

import type { AdMeasurement } from './AdMeasurement';

function recorded(service: string, method: string) {
  return async (...args: unknown[]) => recordSandboxCall(service, method, ...args);
}

export const adapter: AdMeasurement = {
  platformAnalytics: {
    setConsent: recorded('platformAnalytics', 'setConsent'),
    setCollectionEnabled: recorded('platformAnalytics', 'setCollectionEnabled'),
    logSignUp: recorded('platformAnalytics', 'logSignUp'),
    logLogin: recorded('platformAnalytics', 'logLogin'),
  },
  adKit: {
    // The recorder's own result is dropped for `true`, as callers wait to hear whether the kit
    // started.
    start: () => recorded('TikTokAds', 'start')().then(() => true),
    stop: recorded('TikTokAds', 'stop'),
    track: recorded('TikTokAds', 'track'),
  },
};
