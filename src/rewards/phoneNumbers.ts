import { formatNumber } from '@/core/format/formatNumber';
import { readNumber } from '@/lib/read';
import { deviceInfo } from '@/platform/deviceInfo';

/** The rewards screens write numbers the phone's way, whatever the app's language. */
export const phoneNumber = (value: unknown, maxDecimals = 3) =>
  formatNumber(value, deviceInfo.locale(), 0, maxDecimals);

/** A volume as the service sends it; what is not a number stays as it is. */
export const volumeText = (volume: string) =>
  readNumber(volume) === undefined ? volume : phoneNumber(volume, 2);
