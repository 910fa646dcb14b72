/*
 * Lets emoji fly up over a screen when a parent calls `fire` through the ref. Each call adds a
 * batch of particles to the state, and each particle becomes a FlyingEmoji that moves by one
 * shared progress value. A timer as long as its delay and flight together then takes it out of the
 * state.
 */
import { useEffect, useImperativeHandle, useState, type Ref } from 'react';
import { useWindowDimensions } from 'react-native';
import {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { useTimeout } from '@/lib/useTimeout';
import { hapticTick } from '@/ui/haptics';
import { AnimatedText, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { withBurst, type Particle } from './burstParticles';

const ABOVE_BOTTOM = 140;

export interface ReactionBurstHandle {
  /** From the bottom centre unless a position is given. */
  fire: (emoji: string, position?: { x?: number; y?: number }) => void;
}

/** A layer over the screen on which emoji fly up. It takes no touches. */
export function ReactionBurst({ ref }: { ref: Ref<ReactionBurstHandle> }) {
  const { width, height } = useWindowDimensions();
  const [particles, setParticles] = useState<Particle[]>([]);
  // Many particles end close together, so each removal must filter the newest list and not the one
  // of its own render.
  const remove = (id: string) => setParticles((live) => live.filter((particle) => particle.id !== id));

  // There is no dependency list, so the handle is renewed on each render and `fire` measures from
  // the current window size.
  useImperativeHandle(ref, () => ({
    fire(emoji, position) {
      hapticTick();
      // Each axis falls back on its own: in a window of 400 by 800, `{ x: 50 }` starts at 50, 660.
      const origin = { x: position?.x ?? width / 2, y: position?.y ?? height - ABOVE_BOTTOM };
      setParticles((live) => withBurst(live, emoji, origin));
    },
  }));

  return (
    <View aria-hidden style={styles.layer}>
      {particles.map((particle) => (
        <FlyingEmoji key={particle.id} particle={particle} onGone={remove} />
      ))}
    </View>
  );
}

function FlyingEmoji({ particle, onGone }: { particle: Particle; onGone: (id: string) => void }) {
  const { id, emoji, x, y, dx, dy, degrees, size, delayMs, durationMs } = particle;
  const progress = useSharedValue(0);
  useTimeout(() => onGone(id), delayMs + durationMs);

  useEffect(() => {
    progress.set(
      withDelay(delayMs, withTiming(1, { duration: durationMs, easing: Easing.out(Easing.cubic) })),
    );
  }, [progress, delayMs, durationMs]);

  // `dy` is negative, as up is. With -300 the emoji is at -300 when progress is 0.7, then sinks to
  // -260 while it fades out.
  const flying = useAnimatedStyle(() => {
    const at = progress.get();
    return {
      opacity: interpolate(at, [0, 0.1, 0.75, 1], [0, 1, 1, 0]),
      transform: [
        { translateX: at * dx },
        { translateY: interpolate(at, [0, 0.7, 1], [0, dy, dy + 40]) },
        { scale: interpolate(at, [0, 0.2, 1], [0.3, 1.2, 0.9]) },
        { rotate: `${at * degrees}deg` },
      ],
    };
  });

  // `x` and `y` are the centre: size 44 at x 200 gives left 178.
  return (
    <AnimatedText style={[styles.emoji, { left: x - size / 2, top: y - size / 2, fontSize: size }, flying]}>
      {emoji}
    </AnimatedText>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  emoji: { position: 'absolute', color: P.white },
});
