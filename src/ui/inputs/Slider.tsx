import NativeSlider from '@react-native-community/slider';
import type { StyleProp, ViewStyle } from 'react-native';

import { sliderProps } from '@/platform/direction';
import { DIMMED, useClosing } from '@/ui/basics/Closing';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

// The library takes 0 for "no value", and may then put the thumb at the minimum.
const ALMOST_ZERO = Number.EPSILON;

/** A screen reader says `valueText` for the value. Without one it says per cent of the way, so only a share can do without. */
type Range =
  | { min: number; max?: number; valueText: string }
  | { min?: number; max: number; valueText: string }
  | { min?: undefined; max?: undefined; valueText?: string };

interface BaseProps {
  label: string;
  value: number;
  onChange?: (value: number) => void;
  /** Runs once, when the finger lifts. */
  onComplete?: (value: number) => void;
  step?: number;
  color?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export type SliderProps = BaseProps & Range;

export function Slider({
  label,
  value,
  valueText,
  onChange,
  onComplete,
  min = 0,
  max = 1,
  step,
  color = P.red,
  disabled,
  style,
}: SliderProps) {
  const { isClosed, isDimmed, unlessClosed } = useClosing();
  return (
    <View style={[styles.frame, style, isDimmed && DIMMED]}>
      <NativeSlider
        {...sliderProps}
        accessibilityLabel={label}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        accessibilityValue={valueText ? { text: valueText } : undefined}
        value={value === 0 && min < 0 ? ALMOST_ZERO : value}
        minimumValue={min}
        maximumValue={max}
        step={step}
        disabled={disabled || isClosed}
        onValueChange={unlessClosed(onChange)}
        onSlidingComplete={unlessClosed(onComplete)}
        minimumTrackTintColor={color}
        maximumTrackTintColor={P.edge}
        thumbTintColor={color}
        style={styles.slider}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: MIN_TARGET },
  slider: { flex: 1 },
});
