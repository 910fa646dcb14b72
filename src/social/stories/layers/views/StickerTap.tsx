import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { View } from '@/ui/primitives';

import { look } from './look';

interface Props {
  onPress?: () => void;
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A button while it has something to do, and otherwise a picture that lets touches through. */
export function StickerTap({ onPress, label, style, children }: Props) {
  if (!onPress) return <View style={[style, look.untouchable]}>{children}</View>;
  return (
    <Touchable aria-label={label} onPress={() => onPress()} style={style}>
      {children}
    </Touchable>
  );
}
