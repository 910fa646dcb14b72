import type { ReactNode } from 'react';
import Svg, { Circle } from 'react-native-svg';

import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const MIN_TARGET = 44;

interface Props {
  /** From 0 to 1. */
  progress: number;
  label: string;
  size?: number;
  strokeWidth?: number;
  color?: string;
  /** Drawn in the middle. */
  children?: ReactNode;
}

export function ProgressRing({
  progress,
  label,
  size = 28,
  strokeWidth = 3,
  color = P.accent,
  children,
}: Props) {
  const done = Math.min(1, Math.max(0, progress));
  const ring = { cx: size / 2, cy: size / 2, r: (size - strokeWidth) / 2, strokeWidth, fill: 'none' };
  const length = 2 * Math.PI * ring.r;
  const box = Math.max(size, MIN_TARGET);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuenow={Math.round(done * 100)}
      style={[styles.box, { width: box, height: box }]}
    >
      <Svg width={size} height={size} style={styles.ring}>
        <Circle {...ring} stroke={P.line} />
        <Circle {...ring} stroke={color} strokeDasharray={[length * done, length]} />
      </Svg>
      {children ? <View style={styles.middle}>{children}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { transform: [{ rotate: '-90deg' }] },
  middle: { position: 'absolute', alignItems: 'center' },
});
