/*
 * Draws a menu row that opens the CorvEat home screen, or nothing while that service is switched
 * off.
 */
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useCorvEatEnabled } from '@/services/switcher/serviceSwitches';
import { BrandRow } from '@/ui/rows/BrandRow';

export function CorvEatMenuRow() {
  if (!useCorvEatEnabled()) return null;
  return <BrandRow icon="coffee" label="CorvEat" onPress={() => navigate(screens.corvEatHome)} />;
}
