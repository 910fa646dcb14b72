import { createContext, use, type ComponentProps } from 'react';
import {
  PixelRatio,
  StyleSheet,
  Text as PlainText,
  TextInput as PlainInput,
  type StyleProp,
  type TextStyle,
} from 'react-native';

import { deviceMemory } from './browser/deviceMemory';

/** Of a text that names no size. */
const DEFAULT_SIZE = 14;

const LEAST_SIZE = 5;

/** What a phone's settings would hold. The browser has none for a page. */
const fontScale = deviceMemory<number>('fontScale').get() ?? 1;
PixelRatio.getFontScale = () => fontScale;

interface Growth {
  allowFontScaling?: boolean | undefined;
  maxFontSizeMultiplier?: number | null | undefined;
}

const growthOf = ({ allowFontScaling, maxFontSizeMultiplier }: Growth) => {
  if (allowFontScaling === false) return 1;
  return maxFontSizeMultiplier ? Math.min(fontScale, maxFontSizeMultiplier) : fontScale;
};

/** As on Android, the lines and the gaps between letters grow with the letters. */
function grown(style: StyleProp<TextStyle>, growth: number, defaultSize?: number): StyleProp<TextStyle> {
  if (growth === 1) return style;
  const { fontSize = defaultSize, lineHeight, letterSpacing } = StyleSheet.flatten(style) ?? {};
  return [
    style,
    fontSize !== undefined && { fontSize: fontSize * growth },
    lineHeight !== undefined && { lineHeight: lineHeight * growth },
    letterSpacing !== undefined && { letterSpacing: Number(letterSpacing) * growth },
  ];
}

/** To a fraction of a point, because the last letters go as soon as one is missing. */
function fitsWidth(text: HTMLElement) {
  const words = document.createRange();
  words.selectNodeContents(text);
  return (
    text.scrollWidth <= text.clientWidth &&
    words.getBoundingClientRect().width <= text.getBoundingClientRect().width
  );
}

/** Shrinks a text until it fits into its lines, which a browser does not do by itself. */
function shrink(text: HTMLElement, size: number) {
  // Step by step, because a smaller text may also be given less room.
  for (let fitting = size; fitting > LEAST_SIZE; fitting--) {
    text.style.fontSize = `${fitting}px`;
    // High letters stick out of their line by less than half their size.
    if (fitsWidth(text) && text.scrollHeight < text.clientHeight + fitting / 2) return;
  }
}

const fit = (size: number) => (text: unknown) => {
  if (!(text instanceof HTMLElement)) return;
  shrink(text, size);
  // The face may load only now, and be wider than the one that stood in for it.
  void document.fonts.ready.then(() => shrink(text, size));
};

/** Undefined outside a text. The outermost one tells how far those inside it grow. */
const OuterGrowth = createContext<number | undefined>(undefined);

function GrowingText({ style, ...props }: ComponentProps<typeof PlainText>) {
  const outer = use(OuterGrowth);
  if (outer !== undefined) return <PlainText {...props} style={grown(style, outer)} />;
  const growth = growthOf(props);
  const { fontSize = DEFAULT_SIZE } = StyleSheet.flatten(style) ?? {};
  return (
    <OuterGrowth value={growth}>
      <PlainText
        {...props}
        ref={props.adjustsFontSizeToFit ? fit(fontSize * growth) : props.ref}
        style={grown(style, growth, DEFAULT_SIZE)}
      />
    </OuterGrowth>
  );
}

const GrowingInput = ({ style, ...props }: ComponentProps<typeof PlainInput>) => (
  <PlainInput {...props} style={grown(style, growthOf(props), DEFAULT_SIZE)} />
);

export const Text = fontScale === 1 ? PlainText : GrowingText;
export const TextInput = fontScale === 1 ? PlainInput : GrowingInput;
