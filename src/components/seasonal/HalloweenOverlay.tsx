/*
 * Composes the Halloween scene out of cobwebs, ghosts, pumpkins and spiders, all inside one
 * `DecorationLayer`. It draws nothing in any other season. Each piece runs its own animation; this
 * component just hands out places, sizes and timings.
 */
import { useWindowDimensions } from 'react-native';

import { useSeason } from '@/config/season/season';

import { Cobweb } from './Cobweb';
import { DecorationLayer } from './DecorationLayer';
import { Ghost } from './Ghost';
import { RisingPumpkin } from './RisingPumpkin';
import { DroppingSpider, HangingSpider, PerchedSpider } from './Spiders';

export function HalloweenOverlay() {
  const { width, height } = useWindowDimensions();
  // Both hooks run before this return, which keeps their order the same when the season changes.
  if (useSeason() !== 'halloween') return null;

  // Places that depend on the window are fractions of it, so they follow a rotation. The dropping
  // spider is capped: a height of 700 lets it down to 168, while 844 would give about 203 and
  // stops at 190.
  return (
    <DecorationLayer testID="halloween-overlay">
      <Cobweb size={150} corner="topLeft" opacity={0.6} />
      <Cobweb size={108} corner="topRight" opacity={0.4} rings={[0.22, 0.42, 0.64, 0.86]} />
      <Ghost y={0.26 * height} size={40} crossingMs={16000} towards="right" opacity={0.55} />
      <Ghost y={0.58 * height} size={34} crossingMs={21000} delayMs={4000} towards="left" opacity={0.45} />
      <RisingPumpkin
        size={98}
        towards="right"
        peak={0.42 * height}
        crossingMs={5200}
        pauseMs={6500}
        delayMs={1200}
      />
      <RisingPumpkin
        size={82}
        towards="left"
        peak={0.3 * height}
        crossingMs={6400}
        pauseMs={11000}
        delayMs={9000}
      />
      <PerchedSpider />
      <HangingSpider x={0.66 * width} drop={104} phaseMs={0} periodMs={2600} />
      <HangingSpider x={0.2 * width} drop={64} phaseMs={900} periodMs={3000} />
      <DroppingSpider x={0.84 * width} deepest={Math.min(0.24 * height, 190)} />
    </DecorationLayer>
  );
}
