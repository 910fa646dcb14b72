import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { StyleSheet } from '@/ui/primitives';

/** A list's content style, padded enough for its last row to scroll out from under Android's navigation bar. */
export function useClearOfSystemBar(style?: StyleProp<ViewStyle>): StyleProp<ViewStyle> {
  const { bottom } = useSafeAreaInsets();
  const {
    padding = 0,
    paddingVertical = padding,
    paddingBottom = paddingVertical,
  } = StyleSheet.flatten(style) ?? {};
  return Number(paddingBottom) < bottom ? StyleSheet.flatten([style, { paddingBottom: bottom }]) : style;
}
