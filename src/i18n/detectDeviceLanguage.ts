import { deviceInfo } from '@/platform/deviceInfo';

import { type Language, parseLanguage } from './languages';

/** The phone's language, when it is one of the app's. */
export function detectDeviceLanguage(): Language | undefined {
  try {
    return parseLanguage(deviceInfo.locale());
  } catch {
    // A phone that reports no locale is treated like one in a language that the app lacks.
    return undefined;
  }
}
