/*
 * Works out how loud a story file's own sound and its separate music track should play.
 */
import { clamp } from 'es-toolkit';

import type { PostMusic } from '@/core/media/PostMusic';
import { readNumber } from '@/lib/read';
import type { StoryFile } from '@/social/stories/StoryItem';

interface StorySound {
  videoVolume: number;
  track?: Pick<PostMusic, 'trackId' | 'startSec'> & { volume: number };
}

const toVolume = (value: unknown) => clamp(readNumber(value) ?? 0, 0, 1);

/** A video's music plays beside it until the server has mixed it in. */
export function storySound({ music, filterApplied }: Pick<StoryFile, 'music' | 'filterApplied'>): StorySound {
  if (!music || filterApplied) return { videoVolume: 1 };
  // `??` keeps an explicit `originalVolume` of 0, even beside `keepOriginal`. Volumes are clamped,
  // so a `musicVolume` of 3 plays at 1, and an absent one also gives 1.
  return {
    videoVolume: toVolume(music.originalVolume ?? (music.keepOriginal ? 1 : 0)),
    track: {
      trackId: music.trackId,
      startSec: readNumber(music.startSec),
      volume: toVolume(music.musicVolume ?? 1),
    },
  };
}
