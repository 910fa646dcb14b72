/*
 * Chains a list of timed steps into an endless animation on one shared value, which it returns for
 * animated styles. The time given to `bob` and `sway` is for each step, so `bob(500)` takes a
 * second per round.
 */
import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  type EasingFunction,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

export interface LoopStep {
  to: number;
  ms: number;
  easing?: EasingFunction;
  /** A pause before the step. */
  waitMs?: number;
}

export const SINE = Easing.inOut(Easing.sin);
export const QUAD = Easing.inOut(Easing.quad);

/** 0 → 1 → 0 */
export const bob = (ms: number, easing = SINE): LoopStep[] => [1, 0].map((to) => ({ to, ms, easing }));

/** 0 → 1 → -1 → 0 */
export const sway = (ms: number): LoopStep[] => [1, -1, 0].map((to) => ({ to, ms, easing: SINE }));

/** A value that starts at 0 and runs through `steps` for as long as its component is mounted. */
export function useLoop(steps: LoopStep[], startAfterMs = 0) {
  const value = useSharedValue(0);

  // `steps` is compared by identity, so a list rebuilt on each render restarts the loop; keep it
  // stable.
  useEffect(() => {
    const timings = steps.map(({ to, ms, easing = Easing.linear, waitMs = 0 }) =>
      withDelay(waitMs, withTiming(to, { duration: ms, easing })),
    );
    value.set(0);
    // The starting delay is outside the repeat and happens once, while each `waitMs` recurs every
    // round.
    value.set(withDelay(startAfterMs, withRepeat(withSequence(...timings), -1)));
    return () => cancelAnimation(value);
  }, [value, steps, startAfterMs]);

  return value;
}
