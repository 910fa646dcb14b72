/*
 * Holds the choices the reel camera offers, the settings it opens with, and the step from one
 * self-timer to the next.
 */
import type { PostMusic } from '@/core/media/PostMusic';

export const MODES = ['photo', 'video', 'text'] as const;
export const LENGTHS = [
  { seconds: 15, label: '15s' },
  { seconds: 60, label: '60s' },
  { seconds: 600, label: '10m' },
];
export const SPEEDS = [0.5, 1, 2, 3];
export const SELF_TIMERS_SEC = [0, 3, 10] as const;

export interface CaptureSettings {
  mode: (typeof MODES)[number];
  lengthSec: number;
  facing: 'front' | 'back';
  flash: boolean;
  /** 0 when it is off. */
  selfTimerSec: number;
  speed: number;
  music?: PostMusic;
}

export const INITIAL_SETTINGS: CaptureSettings = {
  mode: 'video',
  lengthSec: 60,
  facing: 'back',
  flash: false,
  selfTimerSec: 0,
  speed: 1,
};

/**
 * Takes the first timer longer than the current one, so 0 gives 3 and 3 gives 10; after 10 none is
 * longer and it wraps to 0. The list must stay ascending for this.
 */
export const nextSelfTimer = (current: number) => SELF_TIMERS_SEC.find((seconds) => seconds > current) ?? 0;
