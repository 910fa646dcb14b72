import type { StyleProp, ViewStyle } from 'react-native';

import { UIImage } from '@/ui/images/UIImage';

import { useVideoStill } from './useVideoStill';

interface Props {
  uri: string;
  contentFit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
}

/** The first picture of a video. A paused player would hold one of the phone's few decoders for it. */
export function VideoStill({ uri, contentFit, style }: Props) {
  const still = useVideoStill(uri);
  return (
    <UIImage
      source={{ uri: still.data?.uri }}
      standIn="picture"
      hideImageDefault={!still.isMissing}
      styleEmptyImage={style}
      contentFit={contentFit}
      style={style}
    />
  );
}
