import { readNumber } from '@/lib/read';
import { deviceInfo } from '@/platform/deviceInfo';

/** "1,234.50", the phone's way. Some languages would leave four digits ungrouped, which amounts may not be. */
export const usdc = (value: unknown) =>
  new Intl.NumberFormat(deviceInfo.locale(), {
    minimumFractionDigits: 2,
    maximumFractionDigits: 2,
    useGrouping: 'always',
  }).format(readNumber(value) ?? 0);
