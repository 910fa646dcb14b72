/*
 * Draws a round button in layers: a shaded pearl at the back, then the still part of the mark,
 * then its star. The star is a component of its own because it moves while the rest stands still.
 * The button decides for itself whether to show, so a screen can place it without asking first.
 */
import { useId } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Defs, Ellipse, RadialGradient, Stop } from 'react-native-svg';

import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { isDarkTheme, P } from '@/ui/theme/P';
import { generateShadow } from '@/ui/theme/shadows';

import { CorvAiIcon } from './CorvAiIcon';
import { CorvAiSpark } from './CorvAiSpark';
import { openCorvAi } from './openCorvAi';
import { useCorvAiVisible } from './useCorvAiVisible';

/**
 * Paired by index with the colours of LIGHT and DARK, so the three lists must keep the same
 * length.
 */
const STOPS = ['0%', '46%', '82%', '100%'];
const LIGHT = ['#FFFFFF', '#EDF0F7', '#CED6E6', '#B4BFD2'];
const DARK = ['#3C4D6E', '#253149', '#141D30', '#0B1120'];

interface Props {
  /**
   * Width and height in one; half of it is the corner radius, which makes the button a circle.
   */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** The floating button that opens the assistant. Nothing while the member may not use it. */
export function CorvAiFab({ size = 50, style }: Props) {
  const { caiAsk } = useStrings();
  if (!useCorvAiVisible()) return null;

  // The default size of 50 gives a mark of 34. Both parts of the mark get this same size, or the
  // star would not sit in its place.
  const markSize = Math.round(size * 0.68);
  return (
    <Touchable
      accessibilityLabel={caiAsk}
      hitSlop={8}
      pressedOpacity={0.85}
      onPress={() => openCorvAi()}
      style={[styles.button, { width: size, height: size, borderRadius: size / 2 }, style]}
    >
      <Pearl />
      <View>
        <CorvAiIcon part="rings" size={markSize} />
        <CorvAiSpark size={markSize} />
      </View>
    </Touchable>
  );
}

/**
 * Drawn in a box of 100 by 100 and stretched over the button, so it fits whatever the size. The
 * glint spans 15 to 55 across and 13 to 41 down, towards the upper left.
 */
function Pearl() {
  // The shapes refer to their gradients by id, so each gradient needs one that no other button on
  // the screen shares.
  const [body, glint] = [useId(), useId()];
  const colors = isDarkTheme() ? DARK : LIGHT;
  return (
    <Svg aria-hidden width="100%" height="100%" viewBox="0 0 100 100" style={StyleSheet.absoluteFill}>
      <Defs>
        <RadialGradient id={body} cx="37%" cy="29%" r="80%">
          {colors.map((color, index) => (
            <Stop key={color} offset={STOPS[index]} stopColor={color} />
          ))}
        </RadialGradient>
        <RadialGradient id={glint}>
          <Stop offset="0%" stopColor={P.white} stopOpacity={0.95} />
          <Stop offset="100%" stopColor={P.white} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={50} cy={50} r={50} fill={`url(#${body})`} />
      <Ellipse cx={35} cy={27} rx={20} ry={14} fill={`url(#${glint})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.white,
    ...generateShadow('#000000', 0, 5, 0.22, 10, 8),
  },
});
