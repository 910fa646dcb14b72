import { getCoinIcon } from '@/core/coins/useGetIcon';
import { CachedImage } from '@/ui/images/CachedImage';

import type { CoinInfo } from './CoinInfo';

/** A logo from the price service may be an SVG, which React Native's own image cannot draw. */
export function CoinLogo({ coin: { img, symbol }, size }: { coin: CoinInfo; size: number }) {
  const source = typeof img === 'string' ? { uri: img } : (img ?? getCoinIcon(symbol));
  return (
    <CachedImage
      aria-hidden
      accessibilityLabel=""
      source={source}
      contentFit="contain"
      style={{ width: size, height: size }}
    />
  );
}
