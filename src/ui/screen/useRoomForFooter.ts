import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const GAP = 24;

/**
 * How far above the keyboard a `FormScrollView` has to keep the line being typed where a `ScreenFooter` rides on the
 * keyboard, and would lie over it.
 */
export function useRoomForFooter() {
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  return {
    bottomOffset: height + GAP,
    onFooterLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height - bottom),
  };
}
