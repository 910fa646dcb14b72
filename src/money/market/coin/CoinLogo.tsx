import { getCoinIcon } from '@/money/keys/coins/useGetIcon';
import { Image } from '@/ui/primitives';

import type { CoinInfo } from './CoinInfo';

export function CoinLogo({ coin: { img, symbol }, size }: { coin: CoinInfo; size: number }) {
  const source = typeof img === 'string' ? { uri: img } : (img ?? getCoinIcon(symbol));
  return <Image aria-hidden source={source} resizeMode="contain" style={{ width: size, height: size }} />;
}
