import { formatNumber } from '@/core/format/formatNumber';
import { phoneDateTime } from '@/core/format/phoneDates';
import { deviceInfo } from '@/platform/deviceInfo';

const WEI_PER_TOKEN = 1e18;

/** What is no date comes back as it is. */
export function formatActivityDate(value: string): string {
  if (Number.isNaN(Date.parse(value))) return value;
  return phoneDateTime(value, {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  });
}

/** What is no date sorts as the oldest. */
export const activityTimeMs = (value: string | undefined) => Date.parse(value ?? '') || 0;

/** For display only, to 2 to 4 places. What is no integer comes back as it is. */
export const weiToHumanLocal = (wei: string) =>
  /^-?\d+$/.test(wei) ? formatNumber(Number(wei) / WEI_PER_TOKEN, deviceInfo.locale(), 2, 4) : wei;
