/*
 * Describes the landing screen's entrance as CSS animation styles, which start when a view that
 * carries them mounts.
 */
import { css, cubicBezier } from 'react-native-reanimated';

import { BRAND_BEZIER } from '@/ui/motion/BRAND_BEZIER';

/**
 * The last value lies above 1, so the logo swells past full size before it settles, 15% or 282 ms
 * into its 1880.
 */
const POP = cubicBezier(0.22, 0.61, 0.36, 1.4);
const EASE = { animationTimingFunction: cubicBezier(...BRAND_BEZIER) };
/**
 * How far below its place the card starts. The backwards fill holds it there, transparent, through
 * the 1300 ms delay.
 */
const CARD_RISE = 80;

const scale = (to: number) => ({ transform: [{ scale: to }] });

/** The logo pops and breathes once, the invitation fades in, and the card slides up. */
export const landingMotion = {
  logo: {
    ...EASE,
    animationName: css.keyframes({
      from: { ...scale(0), animationTimingFunction: POP },
      '15%': scale(1),
      '32%': scale(1),
      '66%': scale(1.04),
      to: scale(1),
    }),
    animationDuration: 1880,
  },
  invitation: {
    ...EASE,
    animationName: css.keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }),
    animationDelay: 880,
    animationDuration: 240,
    animationFillMode: 'backwards',
  },
  card: {
    ...EASE,
    animationName: css.keyframes({
      from: { opacity: 0, transform: [{ translateY: CARD_RISE }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    }),
    animationDelay: 1300,
    animationDuration: 360,
    animationFillMode: 'backwards',
  },
} as const;
