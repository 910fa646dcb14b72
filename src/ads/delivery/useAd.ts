import { useAds } from '@/ads/embed/useAds';

/** The ad at `index` of a placement. When one before it is hidden, the next moves up. */
export const useAd = (placement: string, index = 0, count?: number) =>
  useAds(placement, count, index)[index] ?? null;
