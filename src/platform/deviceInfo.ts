import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';

export interface DeviceInfo {
  os: 'android' | 'web';
  osVersion: string;
  /** Android's API level. */
  apiLevel?: number;
  model: string;
  packageId: string;
  /** The version name; like the build number, "unknown" when the system does not say. */
  version: string;
  buildNumber: string;
  /** The phone's language tag, such as "it-IT". */
  locale: () => string;
  /** The phone's two-letter country. */
  region: () => string | null;
  timeZone: () => string;
  /** The query text that the store handed over at install; empty when there is none. */
  installReferrer: () => Promise<string>;
}

const UNKNOWN = 'unknown';

export const deviceInfo: DeviceInfo = {
  os: 'android',
  osVersion: Device.osVersion || UNKNOWN,
  apiLevel: Device.platformApiLevel ?? undefined,
  model: Device.modelName || UNKNOWN,
  packageId: Application.applicationId || UNKNOWN,
  version: Application.nativeApplicationVersion || UNKNOWN,
  buildNumber: Application.nativeBuildVersion || UNKNOWN,
  locale: () => getLocales()[0].languageTag,
  region: () => getLocales()[0].regionCode,
  timeZone: () => getCalendars()[0].timeZone ?? 'UTC',
  installReferrer: () => Application.getInstallReferrerAsync(),
};
