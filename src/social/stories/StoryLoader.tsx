/*
 * Draws a waiting indicator that fills its parent: a turning ring around a gently pulsing picture,
 * then optional texts and a progress bar. The outer component lays out the column and decides
 * which parts appear, while the ring runs its own two animations. Those read shared values inside
 * animated styles, so the ring moves without rendering the component again. Everything in the ring
 * is derived from one size.
 */
import { clamp } from 'es-toolkit';
import { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg';

import { Avatar } from '@/ui/images/Avatar';
import { bob, QUAD, useLoop } from '@/ui/motion/useLoop';
import { AnimatedView, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * A full turn ends looking just as it began, so starting again from 0 shows no jump.
 */
const SPIN = [{ to: 360, ms: 1100 }];
const PULSE = bob(700, QUAD);
const STROKE = 4;
/**
 * The share of the ring that is coloured; the rest shows only the faint circle beneath.
 */
const ARC_SHARE = 0.68;
const YELLOW = '#FABE00';

interface Props {
  /** The overlay dims its parent and takes its touches; inline lets them through. */
  variant?: 'overlay' | 'inline';
  avatarUrl?: string;
  label?: string;
  sub?: string;
  /** From 0 to 1. Without it there is no bar. */
  progress?: number;
  size?: number;
}

export function StoryLoader({ variant = 'overlay', avatarUrl, label, sub, progress, size = 96 }: Props) {
  return (
    <View style={[styles.layer, styles[variant]]}>
      <SpinningRing size={size} avatarUrl={avatarUrl} />
      {label ? <Text style={styles.label}>{label}</Text> : null}
      {sub ? <Text style={styles.sub}>{sub}</Text> : null}
      {progress !== undefined && (
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${Math.round(clamp(progress, 0, 1) * 100)}%` }]} />
        </View>
      )}
    </View>
  );
}

function SpinningRing({ size, avatarUrl }: { size: number; avatarUrl?: string }) {
  const degrees = useLoop(SPIN);
  const swell = useLoop(PULSE);
  const spinning = useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.get()}deg` }] }));
  const pulsing = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(swell.get(), [0, 1], [0.96, 1.02]) }],
  }));

  // A stroke is painted half on each side of its radius, so the radius must stay inside the box.
  // With size 96 it is 44, and the ring covers 42 to 46 of the 48 available.
  const circle = { cx: size / 2, cy: size / 2, r: size / 2 - STROKE, strokeWidth: STROKE, fill: 'none' };
  // The dash is 0.68 of this length, about 188 of 276 at size 96. The gap is a whole
  // circumference, so a second dash can never begin.
  const circumference = 2 * Math.PI * circle.r;
  // At size 96 this is 80, a radius of 40. Swollen by 1.02 it reaches 40.8 and still clears the
  // ring's inner edge at 42.
  const inner = size - 4 * STROKE;
  return (
    <View aria-hidden style={[styles.centred, { width: size, height: size }]}>
      <AnimatedView style={[StyleSheet.absoluteFill, spinning]}>
        <Svg width={size} height={size}>
          <Defs>
            <LinearGradient id="cqRing" x1={0} y1={0} x2={1} y2={1}>
              <Stop offset={0} stopColor={YELLOW} />
              <Stop offset={1} stopColor="#E90019" />
            </LinearGradient>
          </Defs>
          <Circle {...circle} stroke="rgba(245,240,232,0.14)" />
          <Circle
            {...circle}
            stroke="url(#cqRing)"
            strokeLinecap="round"
            strokeDasharray={[ARC_SHARE * circumference, circumference]}
          />
        </Svg>
      </AnimatedView>
      <AnimatedView style={pulsing}>
        {avatarUrl ? (
          <Avatar uri={avatarUrl} size={inner} />
        ) : (
          <View
            style={[styles.centred, styles.mark, { width: inner, height: inner, borderRadius: inner / 2 }]}
          >
            <Text style={[styles.markText, { fontSize: 0.42 * inner }]}>oo</Text>
          </View>
        )}
      </AnimatedView>
    </View>
  );
}

/**
 * The keys overlay and inline must match the variant names, because the component looks its style
 * up by them.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  overlay: { zIndex: 50, paddingHorizontal: 24, backgroundColor: 'rgba(11,11,11,0.82)' },
  inline: { pointerEvents: 'none' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  mark: { backgroundColor: '#1A1918' },
  markText: { fontFamily: fonts.Anton, letterSpacing: -2, color: YELLOW },
  label: {
    marginTop: 18,
    fontFamily: fonts.Anton,
    fontSize: 20,
    letterSpacing: 0.5,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: P.white,
  },
  sub: {
    marginTop: 6,
    fontFamily: fonts.Mono,
    fontSize: 11,
    letterSpacing: 1,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: 'rgba(245,240,232,0.7)',
  },
  track: {
    width: 180,
    height: 4,
    marginTop: 16,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(245,240,232,0.15)',
  },
  fill: { height: 4, backgroundColor: YELLOW },
});
