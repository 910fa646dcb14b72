/*
 * Draws an emoji for each heart in the talk's store and lets it rise and fade. Each one animates
 * by itself from its mount, then reports its id to talk.dropHeart, so the store decides what is on
 * screen.
 */
import { useEffect, useState } from 'react';
import { Easing, interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useStore } from '@/lib/useStore';
import { AnimatedText, StyleSheet, View } from '@/ui/primitives';

import type { LiveHeart, LiveTalk } from './createLiveTalk';

const DURATION_MS = 1800;
/**
 * Kept below the layer's height of 300, which leaves 40 for the emoji itself.
 */
const RISE = 260;
const MAX_DRIFT = 20;

/** The reactions of everybody, rising and fading. */
export function FloatingHearts({ talk }: { talk: LiveTalk }) {
  const hearts = useStore(talk.hearts);
  return (
    <View aria-hidden style={styles.layer}>
      {hearts.map((heart) => (
        <FloatingHeart key={heart.id} heart={heart} onDone={talk.dropHeart} />
      ))}
    </View>
  );
}

function FloatingHeart({ heart, onDone }: { heart: LiveHeart; onDone: (id: number) => void }) {
  const { id, emoji } = heart;
  const progress = useSharedValue(0);
  // Drawn once and held in state, so a new render does not bend the path. A random 0.75 gives (1.5
  // - 1) * 20, a drift of 10.
  const [drift] = useState(() => (Math.random() * 2 - 1) * MAX_DRIFT);

  useEffect(() => {
    // The callback runs on the UI thread, so onDone has to be scheduled back to the JS side. A new
    // onDone would run this effect again, so it should keep its identity.
    progress.set(
      withTiming(1, { duration: DURATION_MS, easing: Easing.out(Easing.quad) }, () =>
        scheduleOnRN(onDone, id),
      ),
    );
  }, [progress, onDone, id]);

  // Full opacity lasts until 0.7. At 0.85 the heart is half faded and 221 up.
  const floating = useAnimatedStyle(() => {
    const at = progress.get();
    return {
      opacity: interpolate(at, [0, 0.7, 1], [1, 1, 0]),
      transform: [
        { translateY: -RISE * at },
        { translateX: drift * at },
        { scale: interpolate(at, [0, 0.2, 1], [0.6, 1.2, 1]) },
      ],
    };
  });
  return <AnimatedText style={[styles.heart, floating]}>{emoji}</AnimatedText>;
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    end: 30,
    bottom: 120,
    width: 60,
    height: 300,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'none',
  },
  heart: { position: 'absolute', bottom: 0, fontSize: 30 },
});
