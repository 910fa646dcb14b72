/*
 * Passes sign-ups, logins and consent on to Firebase Analytics, and hands out the native
 * advertising module as it stands.
 */
import {
  getAnalytics,
  logLogin,
  logSignUp,
  setAnalyticsCollectionEnabled,
  setConsent,
} from '@react-native-firebase/analytics';
import { NativeModules } from 'react-native';

import type { AdMeasurement } from './AdMeasurement';

export const adapter: AdMeasurement = {
  platformAnalytics: {
    // Firebase names the four consents in snake case, so each is mapped by hand.
    setConsent: (mode) =>
      setConsent(getAnalytics(), {
        analytics_storage: mode.analyticsStorage,
        ad_storage: mode.adStorage,
        ad_user_data: mode.adUserData,
        ad_personalization: mode.adPersonalization,
      }),
    setCollectionEnabled: (enabled) => setAnalyticsCollectionEnabled(getAnalytics(), enabled),
    logSignUp: (params) => logSignUp(getAnalytics(), params),
    // A native module that is absent ends as `undefined`, which callers must check.
    logLogin: (params) => logLogin(getAnalytics(), params),
  },
  adKit: NativeModules.TikTokAds ?? undefined,
};
