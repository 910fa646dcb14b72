/*
 * Adds a menu row that opens the season game, with a small sphere in the running season's colours
 * as its icon. It reads the same status hook as the banner, so both follow the same season.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';

import { SphereArt } from './art/SphereArt';
import { paletteFor } from './client/seasonPalettes';
import { useSeasonGameStatus } from './client/seasonStatus';
import { seasonStrings } from './client/seasonStrings';

/** There while a season is running. */
export function SeasonGameMenuRow() {
  const strings = usePack(seasonStrings);
  const status = useSeasonGameStatus();
  // No status means no row at all, not a disabled one.
  if (!status) return null;
  return (
    <BrandRow
      iconNode={<SphereArt size={22} pal={paletteFor(status.theme)} />}
      label={strings.title}
      onPress={() => navigate(screens.seasonGame)}
    />
  );
}
