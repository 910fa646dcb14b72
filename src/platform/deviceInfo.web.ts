import Constants from 'expo-constants';

import type { DeviceInfo } from './deviceInfo';

export const deviceInfo: DeviceInfo = {
  os: 'web',
  osVersion: 'web',
  model: 'Browser',
  packageId: 'com.corvanta.app',
  version: Constants.expoConfig?.version ?? 'unknown',
  buildNumber: '1',
  locale: () => navigator.language,
  region: () => /-([A-Z]{2})\b/.exec(navigator.language)?.[1] ?? null,
  // The first use of `Intl` takes a browser 25 ms, which the start can do without.
  timeZone: () => globalThis.Temporal?.Now.timeZoneId() ?? Intl.DateTimeFormat().resolvedOptions().timeZone,
  installReferrer: async () => new URLSearchParams(location.search).get('referrer') ?? '',
};
