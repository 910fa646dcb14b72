/*
 * Draws one sphere as a button, with its shaking, bursting and prize. The phase goes into
 * `useSphereMotion`, and the shared values that come back drive the animated styles here. The
 * layers lie from back to front: the base that remains, the prize, the whole glass, the flash and
 * the shards. The sphere holds no state of its own about being broken; `phase` and `reveal` come
 * from its parent.
 */
import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { PrizeIcon } from '@/rewards/season/art/PrizeIcon';
import { Shard } from '@/rewards/season/art/Shard';
import { SphereArt } from '@/rewards/season/art/SphereArt';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { AnimatedView, Pressable, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { Reveal } from './createSeasonGame';
import { type ShardFlight, shardFlights } from './shardFlight';
import { type SpherePhase, useSphereMotion } from './useSphereMotion';

/**
 * Height as a multiple of the width: a sphere 80 wide is 88 high. `around` needs the same factor
 * to find the middle of the glass.
 */
const HEIGHT = 1.1;
/**
 * Extra way down at the end of a shard's flight, whatever the sphere's size. It grows with the
 * square of the progress, so it adds 30 halfway and 120 at the end, which bends the path like a
 * fall.
 */
const FALL = 120;

/** How far down the middle of the glass is. */
const MIDDLE = { ornament: 0.56, crystal: 0.42 };

/** A box of that side around the middle of the glass. */
const around = (size: number, pal: SeasonPalette, side: number) => ({
  position: 'absolute' as const,
  left: (size - side) / 2,
  top: MIDDLE[pal.sphere] * HEIGHT * size - side / 2,
  width: side,
  height: side,
});

interface FlyingShardProps {
  index: number;
  flight: ShardFlight;
  /**
   * One value shared by all shards of the sphere; their paths differ only through `flight`.
   */
  progress: SharedValue<number>;
  size: number;
  pal: SeasonPalette;
}

/**
 * Starts in the middle of the glass and moves by `x` and `y` as the progress goes from 0 to 1. The
 * shard is invisible at 0, full from 0.04 and fades out from 0.65 on.
 */
function FlyingShard({ index, flight, progress, size, pal }: FlyingShardProps) {
  const { x, y, turnDeg } = flight;
  const motion = useAnimatedStyle(() => {
    const done = progress.get();
    return {
      opacity: interpolate(done, [0, 0.04, 0.65, 1], [0, 1, 1, 0]),
      transform: [
        { translateX: x * done },
        { translateY: y * done + FALL * done * done },
        { rotate: `${turnDeg * done}deg` },
      ],
    };
  });
  return (
    <AnimatedView style={[around(size, pal, flight.size), motion]}>
      <Shard index={index} size={flight.size} pal={pal} />
    </AnimatedView>
  );
}

interface Props {
  /** In its stage, from 0. */
  index: number;
  /** Its width; it is a tenth higher. */
  size: number;
  pal: SeasonPalette;
  phase: SpherePhase;
  /** What it shows once broken. */
  reveal?: Reveal;
  disabled: boolean;
  onPress: (index: number) => void;
  accessibilityLabel: string;
}

/** Shakes while its pick is on the way, bursts, and shows what was inside. */
export function Sphere({ index, size, pal, phase, reveal, disabled, onPress, accessibilityLabel }: Props) {
  const { shake, scale, body, shards, flash, prize } = useSphereMotion(phase);
  // An opened sphere without a `reveal` counts as broken too: it shows its base and no prize.
  const isBroken = phase === 'breaking' || phase === 'open';
  const prizeSize = size / 2;

  const whole = useAnimatedStyle(() => ({
    opacity: body.get(),
    transform: [{ rotate: `${shake.get()}deg` }, { scale: scale.get() }],
  }));
  // At its peak of 1 the flash is 1.5 times its box of 0.8 sizes, so it reaches 1.2 sizes across,
  // past the glass. At 0 it is fully transparent, so it can stay mounted.
  const light = useAnimatedStyle(() => ({
    opacity: flash.get() * 0.9,
    transform: [{ scale: 0.6 + flash.get() * 0.9 }],
  }));
  // The prize is opaque from two thirds of the way on, while its scale still follows the value.
  // The cap keeps the opacity at 1 from there.
  const popping = useAnimatedStyle(() => ({
    opacity: Math.min(1, prize.get() * 1.5),
    transform: [{ scale: prize.get() }],
  }));

  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      aria-busy={phase === 'waiting'}
      disabled={disabled || isBroken}
      onPress={() => onPress(index)}
      style={{ width: size, height: size * HEIGHT }}
    >
      <View style={styles.layers}>
        {isBroken && (
          <View style={styles.layer}>
            <SphereArt baseOnly size={size} pal={pal} />
          </View>
        )}
        {isBroken && reveal && (
          <AnimatedView style={[around(size, pal, prizeSize), styles.prize, popping]}>
            {reveal.glow && (
              <View
                style={[
                  styles.glow,
                  { width: prizeSize * 1.5, height: prizeSize * 1.5, backgroundColor: pal.accent2 },
                ]}
              />
            )}
            <PrizeIcon name={reveal.icon} size={prizeSize} pal={pal} />
          </AnimatedView>
        )}
        <AnimatedView style={[styles.layer, whole]}>
          <SphereArt size={size} pal={pal} />
        </AnimatedView>
        <AnimatedView style={[around(size, pal, size * 0.8), styles.flash, light]} />
        {phase === 'breaking' &&
          shardFlights(index, size).map((flight, shard) => (
            <FlyingShard key={shard} index={shard} flight={flight} progress={shards} size={size} pal={pal} />
          ))}
      </View>
    </Pressable>
  );
}

/**
 * The layers let touches through, so that the surrounding `Pressable` gets them wherever the
 * sphere is tapped.
 */
const styles = StyleSheet.create({
  layers: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  layer: { ...StyleSheet.absoluteFill },
  prize: { alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute', borderRadius: 999, opacity: 0.28 },
  flash: { borderRadius: 999, backgroundColor: P.white },
});
