import { formatNumber } from '@/core/format/formatNumber';
import { readNumber } from '@/lib/read';
import { deviceInfo } from '@/platform/deviceInfo';

/** Whole vCVQ, grouped the phone's way. What is not a number is "0". */
export const formatVcvq = (value: unknown) =>
  formatNumber(Math.trunc(readNumber(value) ?? 0) || 0, deviceInfo.locale(), 0);
