/*
 * Turns the phase of a sphere into six shared values that a component can bind to its styles. The
 * first phase sets where they start, and an effect moves them each time the phase changes. A new
 * animation on a value replaces the one that runs, which is how the endless shaking stops.
 */
import { useEffect } from 'react';
import {
  Easing,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

/** "waiting" for its pick, "breaking" under the member's eyes, "open" since an earlier visit. */
export type SpherePhase = 'intact' | 'waiting' | 'breaking' | 'open';

const within = (duration: number) => ({ duration });
const FLIGHT = { duration: 950, easing: Easing.out(Easing.quad) };

/** What moves in a sphere. It runs without drawing anything again. */
export function useSphereMotion(phase: SpherePhase) {
  const isOpen = phase === 'open';
  const shake = useSharedValue(0);
  const scale = useSharedValue(1);
  // An open sphere starts at its end values, so it does not show whole before the effect runs.
  const body = useSharedValue(isOpen ? 0 : 1);
  const shards = useSharedValue(isOpen ? 1 : 0);
  const flash = useSharedValue(0);
  const prize = useSharedValue(isOpen ? 1 : 0);

  useEffect(() => {
    switch (phase) {
      case 'waiting':
        scale.set(withTiming(1.06, within(120)));
        // -1 repeats without end, and `true` swings back and forth between -7 and 7.
        shake.set(withSequence(withTiming(-7, within(55)), withRepeat(withTiming(7, within(55)), -1, true)));
        break;
      case 'intact':
        shake.set(withTiming(0, within(90)));
        scale.set(withSpring(1));
        body.set(1);
        shards.set(0);
        prize.set(0);
        break;
      case 'breaking':
        shake.set(withTiming(0, within(60)));
        scale.set(withSequence(withTiming(1.16, within(90)), withTiming(0.6, within(80))));
        // The body fades from 110 to 170 ms, just as the flash peaks at 100 + 70 ms, which hides
        // the change to shards.
        body.set(withDelay(110, withTiming(0, within(60))));
        flash.set(withDelay(100, withSequence(withTiming(1, within(70)), withTiming(0, within(380)))));
        shards.set(withDelay(110, withTiming(1, FLIGHT)));
        prize.set(
          withDelay(
            260,
            withSequence(withSpring(1.25, { damping: 7, stiffness: 180 }), withSpring(1, { damping: 10 })),
          ),
        );
        break;
      case 'open':
        shake.set(0);
        body.set(0);
        shards.set(1);
        prize.set(1);
    }
  }, [phase, shake, scale, body, shards, flash, prize]);

  return { shake, scale, body, shards, flash, prize };
}
