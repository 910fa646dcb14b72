import type { haptic as nativeHaptic, HapticStyle } from './haptics';

const PATTERNS_MS: Record<HapticStyle, number[]> = {
  light: [10],
  medium: [20],
  heavy: [40],
  selection: [5],
  success: [15, 60, 25],
  warning: [25, 80, 25],
  error: [30, 50, 30, 50, 30],
};

export const haptic: typeof nativeHaptic = (style = 'light') => {
  // Before the first touch the browser refuses, and logs an error.
  if ('vibrate' in navigator && navigator.userActivation.hasBeenActive) navigator.vibrate(PATTERNS_MS[style]);
};
