import { useEffect, useEffectEvent, useRef } from 'react';

import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import type { CastDevice, CastProgress } from '@/platform/cast/Cast';
import { castProgress, useCastDevice } from '@/platform/cast/useCastDevice';

import { castMediaInfo, type CastVideo } from './castMediaInfo';

interface Shown {
  tv: CastDevice;
  /** Unknown for a film that was there already. */
  url?: string;
  isFilm: boolean;
  /** The TV cannot play it, so the phone does. */
  hasFailed?: boolean;
}

/** What the TV was last given, whichever page or screen that came from. */
const onTv = createStore<Shown | undefined>(undefined);

/** What it was last asked to show. Earlier requests may be answered after that. */
let asked: Shown | undefined;

/**
 * Sends the video to a connected TV, unless that plays it already, from the second that the phone has reached. While the
 * TV shows a film, the member goes on with the phone, and the clips that come into view play there.
 */
export function useCastVideo(
  video: CastVideo | null | undefined,
  getPosition: () => number,
  /** Hears each second how far the TV is. */
  onProgress?: (seconds: number) => void,
) {
  const device = useCastDevice();
  const hasFilm = useStore(onTv, (shown) => shown?.isFilm === true && shown.tv === device);
  const hasFailed = useStore(
    onTv,
    (shown) => shown?.hasFailed === true && shown.tv === device && shown.url === video?.url,
  );
  /** A clip is left at that, because the next one follows it there. */
  const isOver = useStore(
    castProgress,
    (last) => video?.kind === 'movie' && last.url === video.url && last.isOver === true,
  );
  const isKept = hasFilm && video?.kind !== 'movie';
  /** What this page gave to it. Opened anew, a page asks the TV, where the same video may have ended since. */
  const given = useRef<Shown>(undefined);

  const send = useEffectEvent((tv: CastDevice) => {
    const last = onTv.get();
    if (!video?.url || (last && last === given.current && last.tv === tv && last.url === video.url)) return;
    const sent: Shown = { tv, url: video.url, isFilm: video.kind === 'movie' };
    asked = sent;
    given.current = sent;
    // The film may have ended since. Until the TV tells, the clip plays on the phone.
    if (!isKept) onTv.set(sent);
    const replace = (next: Shown) => onTv.update((now) => (now === sent ? next : now));
    tv.play(castMediaInfo(video), Math.max(0, Math.floor(getPosition()))).then(
      (isGiven) => {
        if (!isGiven) replace({ tv, isFilm: true });
        else if (asked === sent) onTv.set(sent);
      },
      // The next change tries again.
      () => replace({ ...sent, isFilm: false, hasFailed: true }),
    );
  });

  useEffect(() => {
    if (device) send(device);
  }, [device, video?.url]);

  const heed = useEffectEvent(({ url, seconds }: CastProgress) => {
    if (seconds !== undefined && url === video?.url) onProgress?.(seconds);
  });
  useEffect(() => castProgress.subscribe((progress) => heed(progress)), []);

  return { casting: device !== null && !isKept && !isOver && !hasFailed };
}
