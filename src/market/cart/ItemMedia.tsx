import { useIsFocused } from '@react-navigation/native';

import { isVideoUrl } from '@/market/product/productRules';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { cs } from '@/ui/checkout/cs';

import { ItemThumb } from './ItemThumb';

/** An item's picture, or its video in a silent loop. */
export function ItemMedia({ uri, size }: { uri: string | undefined; size: number }) {
  const isFocused = useIsFocused();
  if (!uri || !isVideoUrl(uri)) return <ItemThumb uri={uri} size={size} />;
  return (
    <VideoPlayer
      uri={uri}
      paused={!isFocused}
      loop
      muted
      mixWithOthers
      style={[cs.thumb, { width: size, height: size }]}
    />
  );
}
