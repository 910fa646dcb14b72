import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { AnimatedView } from '@/ui/primitives';

const FADE_OUT_MS = 400;
const FADE_IN_MS = 500;

interface Props {
  hidden: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fades controls out of the way of a held story. They still take touches. */
export function ChromeFade({ hidden, style, children }: Props) {
  const fading = useAnimatedStyle(() => ({
    opacity: withTiming(hidden ? 0 : 1, { duration: hidden ? FADE_OUT_MS : FADE_IN_MS }),
  }));
  return <AnimatedView style={[style, fading]}>{children}</AnimatedView>;
}
