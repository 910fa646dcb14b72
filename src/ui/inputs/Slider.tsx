import NativeSlider from '@react-native-community/slider';
import type { StyleProp, ViewStyle } from 'react-native';

import { DIMMED, useClosing } from '@/ui/basics/Closing';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { t } from '@/ui/theme/t';

// The library takes 0 for "no value", and may then put the thumb at the minimum.
const ALMOST_ZERO = Number.EPSILON;

interface Props {
  label: string;
  value: number;
  /** What a screen reader says for the value, which would be per cent. */
  valueText?: string;
  onChange?: (value: number) => void;
  /** Runs once, when the finger lifts. */
  onComplete?: (value: number) => void;
  min?: number;
  max?: number;
  step?: number;
  color?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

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
}: Props) {
  const { isClosed, isDimmed, unlessClosed } = useClosing();
  return (
    <View style={[styles.frame, style, isDimmed && DIMMED]}>
      <NativeSlider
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
  frame: { height: t.tap.minTarget },
  slider: { flex: 1 },
});
