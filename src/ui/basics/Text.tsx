/*
 * Wraps the platform's text with the app's font, ink and a guard against stray taps. The outermost
 * text sets a context flag, by which the texts nested in it know to leave out the base style.
 */
import { createContext, use, type ComponentProps } from 'react';
import type { GestureResponderEvent, TextStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { Text as NativeText } from '@/platform/text';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { wordsIn } from './Announcement';
import { isStrayTap } from './isStrayTap';
import { themed } from './themed';

const ThemedText = themed('ThemedText', NativeText);
const InsideText = createContext(false);

const BASE_STYLE: TextStyle = {
  fontFamily: fonts.PoppinsRegular,
  includeFontPadding: false,
  textAlign: 'start',
};

/** Text in the app's font and ink. A text inside another inherits from it instead. */
export function Text({ style, ...given }: ComponentProps<typeof NativeText>) {
  const { onPress, children } = given;
  const props = onPress
    ? {
        ...given,
        // For a stray tap the left side is true, so `onPress` is not reached. The words inside
        // tell one text from another.
        onPress: (event: GestureResponderEvent) => isStrayTap(event, wordsIn(children)) || onPress(event),
      }
    : given;
  // With the base style, a nested text would reset the font and colour of the one around it.
  if (use(InsideText)) return <ThemedText {...props} style={style} />;
  return (
    <InsideText value>
      <ThemedText {...props} style={[BASE_STYLE, { color: P.ink }, style]} />
    </InsideText>
  );
}

export const AnimatedText = Animated.createAnimatedComponent(Text);
