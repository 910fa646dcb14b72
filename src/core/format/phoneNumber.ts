import { deviceInfo } from '@/platform/deviceInfo';

import { formatNumber } from './formatNumber';

/** "1,234.5", or "1.234,5" on an Italian phone, whatever the app's language. */
export const phoneNumber = (value: unknown, maxDecimals = 3) =>
  formatNumber(value, deviceInfo.locale(), 0, maxDecimals);
