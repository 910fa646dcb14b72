import { useEffect, useState } from 'react';

import { fillAds, lastFill, USUAL_COUNT } from '@/ads/delivery/adDelivery';
import { hiddenAds } from '@/ads/delivery/hiddenAds';
import { useStore } from '@/lib/useStore';
import { useTurn } from '@/lib/useTurn';

/**
 * A placement's ads without the hidden ones; none are asked for while it is null. They stay the same while they show;
 * `occasion` is what a recycled row is used for, and lets it take newer ones.
 */
export function useAds(placement: string | null, count = USUAL_COUNT, occasion?: unknown) {
  const hidden = useStore(hiddenAds);
  const [ads, setAds] = useState(() => (placement === null ? undefined : lastFill(placement)));
  useTurn(!ads);

  useEffect(() => {
    if (placement === null) return undefined;
    let isHere = true;
    void fillAds(placement, count).then((filled) => isHere && setAds(filled));
    return () => void (isHere = false);
  }, [placement, count, occasion, hidden]);

  return (ads ?? []).filter(({ id }) => !hidden.has(id));
}
