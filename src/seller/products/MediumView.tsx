import type { StyleProp, ViewStyle } from 'react-native';

import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { UIImage } from '@/ui/images/UIImage';

import type { ProductMedium } from './SellerProduct';

interface Props {
  medium: ProductMedium | undefined;
  /** Off while it is out of sight. */
  plays?: boolean;
  contentFit?: 'contain' | 'cover';
  style: StyleProp<ViewStyle>;
}

/** A picked file is judged by its type, since its address may say nothing. */
export const isVideoMedium = ({ url, path, type, mime }: ProductMedium) =>
  mime?.startsWith('video') || type === 'VIDEO' || (path ?? url).toLowerCase().endsWith('.mp4');

/** A product's picture, or its video without sound. */
export function MediumView({ medium, plays = true, contentFit = 'cover', style }: Props) {
  const uri = medium?.path ?? medium?.url;
  if (!medium || !uri || !isVideoMedium(medium))
    return <UIImage source={{ uri }} standIn="picture" contentFit={contentFit} style={style} />;
  return (
    <VideoPlayer uri={uri} paused={!plays} loop muted mixWithOthers contentFit={contentFit} style={style} />
  );
}
