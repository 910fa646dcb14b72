/*
 * Frames the home body in a branded screen with the screen's own scrolling turned off, and passes
 * the bottom safe-area inset down for the body to apply.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { CorvEatHomeBody } from './CorvEatHomeBody';

export function CorvEatHomeScreen() {
  const { foodDelivery } = usePack(corvEatStrings);
  const { bottom } = useSafeAreaInsets();
  return (
    <BrandScreen eyebrow={`Zibbo · ${foodDelivery}`} title="CorvEat" scroll={false}>
      <CorvEatHomeBody bottomInset={bottom} />
    </BrandScreen>
  );
}
