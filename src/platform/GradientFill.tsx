import UntypedMaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentType, ReactElement } from 'react';
import type { TextStyle, ViewProps } from 'react-native';

// The library's declarations rest on types that React Native no longer exports.
const MaskedView = UntypedMaskedView as unknown as ComponentType<ViewProps & { maskElement: ReactElement }>;

export interface GradientFillProps {
  colors: readonly [string, string, ...string[]];
  /** Draws the text with `fill` on top of its style. An `isCopy` text must be hidden from screen readers. */
  renderText: (fill: TextStyle, isCopy: boolean) => ReactElement;
}

/** Fills a text with a horizontal gradient. The transparent text, which screen readers read, gives the gradient its size, the copy its shape. */
export function GradientFill({ colors, renderText }: GradientFillProps) {
  return (
    <MaskedView
      style={{ maxWidth: '100%' }}
      maskElement={renderText({ backgroundColor: 'transparent' }, true)}
    >
      <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }}>
        {renderText({ color: 'transparent' }, false)}
      </LinearGradient>
    </MaskedView>
  );
}
