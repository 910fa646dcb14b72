import { useSeason } from '@/config/season/season';
import { PrideCorner } from '@/ui/theme/pride';

import { BlackFridayCorner } from './BlackFridayCorner';
import { HalloweenOverlay } from './HalloweenOverlay';

const DECORATIONS = { halloween: HalloweenOverlay, blackFriday: BlackFridayCorner };

/** The decorations of the season in force, drawn over every screen. */
export function SeasonalCorner() {
  const season = useSeason();
  const Decoration = season ? DECORATIONS[season] : PrideCorner;
  return <Decoration />;
}
