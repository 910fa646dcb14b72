/*
 * Reads one text from Firebase Remote Config, setting the limits and the fallback before each
 * fetch.
 */
import { fetchAndActivate, getRemoteConfig, getString } from '@react-native-firebase/remote-config';

import type { RemoteConfig } from '@/platform/remoteConfig';

export const firebaseRemoteConfig: RemoteConfig = {
  async fetchText(key, { fallback, minimumFetchIntervalMs, timeoutMs }) {
    const config = getRemoteConfig();
    config.settings = { minimumFetchIntervalMillis: minimumFetchIntervalMs, fetchTimeoutMillis: timeoutMs };
    // Spreading the earlier defaults keeps the fallbacks of other keys.
    config.defaultConfig = { ...config.defaultConfig, [key]: fallback };
    await fetchAndActivate(config);
    return getString(config, key);
  },
};
