/*
 * Shows the menu row that leads to the film catalogue, or nothing while the 'movaro' feature is
 * off.
 */
import { useFeature } from '@/config/appConfigStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';

import { MOVARO_BRAND_FALLBACK } from './movaroStrings';

export function MovaroMenuRow() {
  if (!useFeature('movaro')) return null;
  return <BrandRow icon="film" label={MOVARO_BRAND_FALLBACK} onPress={() => navigate(screens.movaroHome)} />;
}
