import { useSeason } from '@/config/season/season';
import { lazyComponent } from '@/lib/lazyComponent';
import { PrideCorner } from '@/ui/theme/pride';

const DECORATIONS = {
  halloween: lazyComponent(async () => (await import('./HalloweenOverlay')).HalloweenOverlay),
  blackFriday: lazyComponent(async () => (await import('./BlackFridayCorner')).BlackFridayCorner),
};

/** The decorations of the season in force, drawn over every screen. */
export function SeasonalCorner() {
  const season = useSeason();
  const Decoration = season ? DECORATIONS[season] : PrideCorner;
  return <Decoration />;
}
