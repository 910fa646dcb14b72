import type { StyleProp, ViewStyle } from 'react-native';

import { createAccountStore } from '@/lib/createAccountStore';
import { useLoad } from '@/lib/useLoad';
import { compression } from '@/platform/compression';
import { UIImage } from '@/ui/images/UIImage';

/** By the video's address. A failed one is tried again by the next view. */
const stills = createAccountStore(() => new Map<string, Promise<string>>());

function stillOf(uri: string): Promise<string> {
  const known = stills.get().get(uri);
  if (known) return known;
  const making = compression.videoThumbnail(uri).then((still) => still.uri);
  const all = stills.get().set(uri, making);
  making.catch(() => all.delete(uri));
  return making;
}

interface Props {
  uri: string;
  contentFit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
}

/** The first picture of a video. A paused player would hold one of the phone's few decoders for it. */
export function VideoStill({ uri, contentFit, style }: Props) {
  const still = useLoad(['video-still', uri], () => stillOf(uri));
  return (
    <UIImage
      source={{ uri: still.data }}
      standIn="picture"
      hideImageDefault={still.status !== 'failed'}
      styleEmptyImage={style}
      contentFit={contentFit}
      style={style}
    />
  );
}
