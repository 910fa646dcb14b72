import { useEffect, useEffectEvent, useRef } from 'react';

import type { CastDevice } from '@/platform/cast/Cast';
import { useCastDevice } from '@/platform/cast/useCastDevice';

import { castMediaInfo, type CastVideo } from './castMediaInfo';

/** Sends the video to a connected TV, once for each connection, from the second that the phone has reached. */
export function useCastVideo(video: CastVideo | null | undefined, getPosition: () => number) {
  const device = useCastDevice();
  const loadedUrl = useRef<string>(undefined);

  const send = useEffectEvent((tv: CastDevice) => {
    if (!video?.url || video.url === loadedUrl.current) return;
    loadedUrl.current = video.url;
    tv.play(castMediaInfo(video), Math.max(0, Math.floor(getPosition()))).catch(() => {
      // Forgotten, so that the next change tries again.
      loadedUrl.current = undefined;
    });
  });

  useEffect(() => {
    if (device) send(device);
    else loadedUrl.current = undefined;
  }, [device, video?.url]);

  return { casting: device !== null };
}
