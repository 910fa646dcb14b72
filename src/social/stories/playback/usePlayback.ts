import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { cancelAnimation, Easing, useSharedValue, withTiming } from 'react-native-reanimated';

import { useAppState } from '@/platform/appState';
import type { StoryItem } from '@/social/stories/StoryItem';

export type Direction = 'next' | 'previous';

interface Options {
  stories: readonly StoryItem[];
  /** How long a picture stays, and a video of unknown length. */
  pictureMs: number;
  paused: boolean;
  /**
   * After a pause a picture takes the time that it had left, or its whole time again: for the rest
   * of its bar ("stretch") or from an empty bar ("restart"). A video always takes what it had left.
   */
  afterPause?: 'continue' | 'stretch' | 'restart';
  /** A step has gone past either end of the list. */
  onFinish: (direction: Direction) => void;
}

export type Playback = ReturnType<typeof usePlayback>;

/** Steps through stories. A story's time runs from the moment its media is ready, and never while paused. */
export function usePlayback({ stories, pictureMs, paused, afterPause = 'continue', onFinish }: Options) {
  const [index, setIndex] = useState(0);
  const [run, setRun] = useState<{ videoMs?: number }>();
  const progress = useSharedValue(0);
  const playedMs = useRef(0);
  // Only what is drawn can tell, because the player may open a window of its own: `StoryTop` does.
  const [isCovered, setCovered] = useState(false);
  const isPaused = useAppState() !== 'active' || isCovered || paused;

  function unload() {
    progress.set(0);
    setRun(undefined);
  }

  function step(direction: Direction) {
    const target = index + (direction === 'next' ? 1 : -1);
    if (!stories[target]) return onFinish(direction);
    unload();
    setIndex(target);
  }

  /** The media has loaded. A video gives its length. */
  function start(videoMs?: number) {
    progress.set(0);
    setRun({ videoMs });
  }

  const onTimeUp = useEffectEvent(() => step('next'));

  useEffect(() => {
    if (run) playedMs.current = 0;
  }, [run]);

  useEffect(() => {
    if (!run || isPaused) return undefined;
    const duration = Math.max(0, (run.videoMs || pictureMs) - playedMs.current);
    const startedAt = Date.now();
    const timer = setTimeout(() => onTimeUp(), duration);
    progress.set(withTiming(1, { duration, easing: Easing.linear }));

    return () => {
      clearTimeout(timer);
      cancelAnimation(progress);
      if (run.videoMs || afterPause === 'continue') playedMs.current += Date.now() - startedAt;
      else if (afterPause === 'restart') progress.set(0);
    };
  }, [run, isPaused, pictureMs, afterPause, progress]);

  return {
    index,
    count: stories.length,
    story: stories[index],
    progress,
    isPaused,
    setCovered,
    isLoading: !run,
    step,
    start,
    unload,
  };
}
