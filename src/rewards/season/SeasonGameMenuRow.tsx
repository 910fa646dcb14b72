import { useFeature } from '@/config/appConfigStore';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { rewardStrings } from '@/rewards/rewardStrings';
import { BrandRow } from '@/ui/rows/BrandRow';

/** @provisional Follows the remote flag; the live season is to give its own icon and texts. */
export function SeasonGameMenuRow() {
  const strings = usePack(rewardStrings);
  if (!useFeature('seasonGame')) return null;
  return <BrandRow icon="gift" label={strings.prizeGame} onPress={() => navigate(screens.seasonGame)} />;
}
