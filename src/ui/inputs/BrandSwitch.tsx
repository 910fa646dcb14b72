/*
 * Draws a switch from `value` and asks for the opposite when pressed; the thumb glides over only
 * once the parent has passed the new value back.
 */
import { use } from 'react';

import { direction } from '@/platform/direction';
import { AnimatedView, Pressable, StyleSheet } from '@/ui/primitives';
import { RowLabel } from '@/ui/rows/RowLabel';
import { isDarkTheme, P } from '@/ui/theme/P';
import { t } from '@/ui/theme/t';

/**
 * Chosen once, when the module loads.
 */
const OFF_TRACK = isDarkTheme() ? '#4A4640' : '#BDB7AD';
/**
 * The track is 48 wide with 3 of padding on both sides, which leaves 42; less the thumb's 22, it
 * has 20 to travel. Right to left it starts at the other end, hence the minus.
 */
const THUMB_TRAVEL = direction.isRTL ? -20 : 20;
const GLIDE = { transitionProperty: 'transform', transitionDuration: t.motion.fast } as const;

interface Props {
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  /** Needed only outside a row, whose label it takes otherwise. */
  label?: string;
}

export function BrandSwitch({ value, onValueChange, disabled, label }: Props) {
  const rowLabel = use(RowLabel);
  return (
    <Pressable
      role="switch"
      aria-checked={value}
      accessibilityLabel={label ?? rowLabel}
      disabled={disabled}
      hitSlop={8}
      onPress={() => onValueChange(!value)}
      style={[styles.track, { backgroundColor: value ? P.red : OFF_TRACK }, disabled && styles.disabled]}
    >
      <AnimatedView
        style={[styles.thumb, GLIDE, { transform: [{ translateX: value ? THUMB_TRAVEL : 0 }] }]}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: { width: 48, height: 28, padding: 3, borderRadius: 14 },
  thumb: { width: 22, height: 22, borderRadius: 11, backgroundColor: P.white },
  disabled: { opacity: 0.4 },
});
