/*
 * Throws pieces out from one point, then lets them sink, sway and fade. One shared `time`, running
 * evenly from 0 to 1, drives them all, and each piece works out its own path from its index.
 * `onEnd` follows a completed run; unmounting earlier cancels the run without calling it.
 */
import { useEffect, useEffectEvent } from 'react';
import { useWindowDimensions } from 'react-native';
import {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const BURST_MS = 350;
const FALL_MS = 3000;
/**
 * About 0.104 of the run: below it the pieces fly out, above it they sink.
 */
const BURST_SHARE = BURST_MS / (BURST_MS + FALL_MS);

/** Looks random, and is the same at every drawing. */
const spread = (seed: number) => Math.abs((Math.sin(seed * 12.9898) * 43_758.5453) % 1);

interface PieceProps {
  index: number;
  time: SharedValue<number>;
  fall: number;
  color: string;
}

function Piece({ index, time, fall, color }: PieceProps) {
  const angle = spread(index + 1) * 2 * Math.PI;
  // Each use adds its own offset to the index, so a piece's angle, reach and turns do not follow
  // one another. The reach lies between 60 and 240.
  const reach = 60 + spread(index + 500) * 180;
  const outX = Math.cos(angle) * reach;
  const outY = Math.sin(angle) * reach - 80;
  const turns = 2 + spread(index + 900) * 5;
  const look = useAnimatedStyle(() => {
    // At `time` 0.5 the burst is already held at 1 and `sinking` is about 0.44, so the piece has
    // 56% opacity.
    const burst = Math.min(1, time.get() / BURST_SHARE);
    const sinking = Math.max(0, (time.get() - BURST_SHARE) / (1 - BURST_SHARE));
    return {
      opacity: 1 - sinking,
      transform: [
        { translateX: outX * burst + Math.sin(sinking * turns * 2) * 14 },
        { translateY: outY * burst + sinking * fall },
        { rotate: `${time.get() * turns * 360}deg` },
        { scaleY: Math.cos(sinking * turns * 3) },
      ],
    };
  });
  return <AnimatedView style={[styles.piece, { backgroundColor: color }, look]} />;
}

interface Props {
  count: number;
  onEnd: () => void;
}

/** Thrown up once from the upper middle of the window. Mount it to celebrate. */
export function ConfettiBurst({ count, onEnd }: Props) {
  const { width, height } = useWindowDimensions();
  const time = useSharedValue(0);
  // Calls the newest `onEnd` without making it a dependency, so a new callback does not restart
  // the burst.
  const onEnded = useEffectEvent(onEnd);
  const colors = [P.red, P.yellow, P.ink, P.white];

  useEffect(() => {
    const report = () => onEnded();
    time.set(
      withTiming(1, { duration: BURST_MS + FALL_MS, easing: Easing.linear }, (finished) => {
        // The animation's callback runs on the UI thread, so the report has to be sent back to the
        // RN side.
        if (finished) scheduleOnRN(report);
      }),
    );
    return () => cancelAnimation(time);
  }, [time]);

  return (
    <View aria-hidden style={styles.window}>
      <View style={{ position: 'absolute', left: width / 2, top: height * 0.4 }}>
        {Array.from({ length: count }, (_, index) => (
          <Piece
            key={index}
            index={index}
            time={time}
            fall={height * 0.6}
            color={colors[index % colors.length] ?? P.red}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', width: 8, height: 12, borderRadius: 1 },
});
