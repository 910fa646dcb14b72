import { useEffect, useEffectEvent } from 'react';

import { createStore } from '@/lib/createStore';
import type { CastDevice } from '@/platform/cast/Cast';
import { useCastDevice } from '@/platform/cast/useCastDevice';

import { castMediaInfo, type CastVideo } from './castMediaInfo';

/** What the TV was last given, whichever page or screen that came from. */
const urlOnTv = createStore<string | undefined>(undefined);

/** Sends the video to a connected TV, unless that plays it already, from the second that the phone has reached. */
export function useCastVideo(video: CastVideo | null | undefined, getPosition: () => number) {
  const device = useCastDevice();

  const send = useEffectEvent((tv: CastDevice) => {
    const url = video?.url;
    if (!url || url === urlOnTv.get()) return;
    urlOnTv.set(url);
    tv.play(castMediaInfo(video), Math.max(0, Math.floor(getPosition()))).catch(() => {
      // Forgotten, so that the next change tries again.
      urlOnTv.update((now) => (now === url ? undefined : now));
    });
  });

  useEffect(() => {
    if (device) send(device);
    else urlOnTv.set(undefined);
  }, [device, video?.url]);

  return { casting: device !== null };
}
