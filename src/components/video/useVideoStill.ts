import { useEffect, useEffectEvent } from 'react';

import { createAccountStore } from '@/lib/createAccountStore';
import { useAttempts } from '@/lib/useAttempts';
import { useLoad } from '@/lib/useLoad';
import { compression, type ImageFile } from '@/platform/compression';

/** By the video's address. A failed one is tried again by the next view. */
const stills = createAccountStore(() => new Map<string, Promise<ImageFile>>());

function stillOf(uri: string): Promise<ImageFile> {
  const known = stills.get().get(uri);
  if (known) return known;
  const making = compression.videoThumbnail(uri);
  const all = stills.get().set(uri, making);
  making.catch(() => all.delete(uri));
  return making;
}

/** The first picture of a video. Its size tells the shape in which the video is shown. */
export function useVideoStill(uri: string) {
  const { attempt, isMissing, noteLoaded, noteFailed } = useAttempts(uri);
  const { data, status } = useLoad(['video-still', uri, attempt], () => stillOf(uri));
  const settle = useEffectEvent(() => {
    if (status === 'failed') noteFailed();
    if (status === 'ready') noteLoaded();
  });
  useEffect(() => settle(), [status, attempt]);
  return { data, isMissing };
}
