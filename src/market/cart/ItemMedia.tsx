import { SilentLoop } from '@/components/video/SilentLoop';
import { isVideoUrl } from '@/market/product/productRules';
import { cs } from '@/ui/checkout/cs';

import { ItemThumb } from './ItemThumb';

/** An item's picture, or its video in a silent loop. */
export function ItemMedia({ uri, size }: { uri: string | undefined; size: number }) {
  if (!uri || !isVideoUrl(uri)) return <ItemThumb uri={uri} size={size} />;
  return <SilentLoop uri={uri} style={[cs.thumb, { width: size, height: size }]} />;
}
