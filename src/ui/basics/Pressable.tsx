import type { ComponentProps } from 'react';
import { Pressable as NativePressable } from 'react-native';

import { DIMMED, useClosing } from './Closing';
import { themed } from './themed';

const ThemedPressable = themed('ThemedPressable', NativePressable, () => ({
  accessibilityRole: 'button' as const,
}));

interface Props extends ComponentProps<typeof NativePressable> {
  /** A way out, such as "Cancel", that works also while the form around it is being sent. */
  staysOpen?: boolean;
}

/** Anything that is pressed. Closed while the form around it is being sent. */
export function Pressable({ staysOpen, ...props }: Props) {
  const { isClosed, isDimmed, unlessClosed } = useClosing();
  if (staysOpen) return <ThemedPressable {...props} />;

  const { style } = props;
  // The button that sends it says by its spinner what goes on.
  const isFaded = isDimmed && !props.disabled && !props['aria-busy'];
  return (
    <ThemedPressable
      {...props}
      disabled={isClosed || props.disabled}
      onPress={unlessClosed(props.onPress)}
      onLongPress={unlessClosed(props.onLongPress)}
      style={isFaded ? (state) => [typeof style === 'function' ? style(state) : style, DIMMED] : style}
    />
  );
}
