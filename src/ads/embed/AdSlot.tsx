import type { DimensionValue } from 'react-native';

import { AdCard, type AdVariant } from '@/ads/card/AdCard';
import { useAd } from '@/ads/delivery/useAd';

interface Props {
  placement: string;
  slot?: number;
  variant?: AdVariant;
  /** Whether a video plays. */
  active?: boolean;
  /** Of the "card" form. */
  cardWidth?: DimensionValue;
}

/** Draws the ad served for a place in a list, and nothing while there is none. */
export function AdSlot({ placement, slot = 0, ...card }: Props) {
  const ad = useAd(placement, slot);
  return ad && <AdCard key={ad.token} ad={ad} {...card} />;
}
