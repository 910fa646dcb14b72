import { writeNumber } from '@/core/format/intl';
import { readNumber } from '@/lib/read';
import { deviceInfo } from '@/platform/deviceInfo';

/** "1,234.50", the phone's way. Some languages would leave four digits ungrouped, which amounts may not be. */
export const usdc = (value: unknown) =>
  writeNumber(readNumber(value) ?? 0, deviceInfo.locale(), {
    minimumFractionDigits: 2,
    maximumFractionDigits: 2,
    useGrouping: 'always',
  });
