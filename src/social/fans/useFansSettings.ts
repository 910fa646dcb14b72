import { useLoadWhile } from '@/lib/useLoadWhile';

import { getFansSettings } from './fansCache';
import { DEFAULT_FANS_SETTINGS, type FansSettings } from './FansSettings';

/** The rules for a sheet, asked for once it shows. The defaults stand in until they come. */
export function useFansSettings(isShown: boolean): FansSettings {
  return useLoadWhile(isShown, getFansSettings) ?? DEFAULT_FANS_SETTINGS;
}
