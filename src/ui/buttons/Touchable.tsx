import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Pressable } from '@/ui/primitives';

export interface TouchableProps extends Omit<ComponentProps<typeof Pressable>, 'style'> {
  pressedOpacity?: number;
  /** Marks a chip or a toggle as chosen for screen readers. */
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A button without a look of its own that dims while it is pressed. */
export function Touchable({ pressedOpacity = 0.7, selected, style, ...props }: TouchableProps) {
  return (
    <Pressable
      accessibilityState={{ selected }}
      aria-pressed={selected}
      {...props}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
    />
  );
}
