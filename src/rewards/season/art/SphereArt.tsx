import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';

import { CrystalBall } from './CrystalBall';
import { Ornament } from './Ornament';

export interface SphereArtProps {
  /** Its width; it is a tenth higher. */
  size: number;
  pal: SeasonPalette;
  /** What is left once the glass has burst: the stand, or the cap. */
  baseOnly?: boolean;
}

/** A crystal ball, or a bauble at Christmas. */
export const SphereArt = (props: SphereArtProps) =>
  props.pal.sphere === 'ornament' ? <Ornament {...props} /> : <CrystalBall {...props} />;
