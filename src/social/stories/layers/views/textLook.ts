/*
 * Works out the styles of a text sticker: one for the box and a list for the words inside it. The
 * text's colour paints the box when the style is 'solid', the edge and the words when it is
 * 'outline', and only the words otherwise.
 */
import type { TextStyle, ViewStyle } from 'react-native';

import { fixedDirection } from '@/platform/direction';
import { DESIGN_W, PAINT } from '@/social/stories/layers/canvas';
import { boxStyleOf } from '@/social/stories/layers/layerRules';
import type { BoxStyle, LayerFields } from '@/social/stories/layers/StoryLayer';
import { mediaColor } from '@/ui/theme/pinkColors';

import { look } from './look';

/**
 * Entries must be in upper case, because the colour is raised to it before the look-up.
 */
const LIGHT_COLORS = new Set(['#FFFFFF', '#F5F0E8', '#FABE00']);

/** The box and the words of a text, alike in the composer and on the canvas. */
export function textLook(text: LayerFields['text']): { box: ViewStyle; words: TextStyle[] } {
  const boxStyle = boxStyleOf(text);
  const color = mediaColor(text.color);
  // Looks at the layer's own colour, not at what mediaColor made of it: '#fabe00' is found and
  // gets ink words. Only 'solid' uses this.
  const contrast = LIGHT_COLORS.has(text.color.toUpperCase()) ? PAINT.ink : PAINT.white;
  const boxes: Record<BoxStyle, ViewStyle> = {
    plain: {},
    solid: { backgroundColor: color },
    soft: { backgroundColor: PAINT.glass },
    outline: { borderWidth: 2.5, borderColor: color },
  };

  // Only plain words get a shadow, as they have neither a fill nor an edge to set them off.
  return {
    box: {
      // Its sides are the author's, whatever the reader's language.
      ...fixedDirection('ltr'),
      maxWidth: DESIGN_W - 24,
      paddingHorizontal: 14,
      paddingVertical: 6,
      borderRadius: 12,
      ...boxes[boxStyle],
    },
    words: [
      {
        fontFamily: text.font,
        fontSize: 28,
        textAlign: text.align ?? 'center',
        color: boxStyle === 'solid' ? contrast : color,
      },
      boxStyle === 'plain' ? look.shadow : {},
    ],
  };
}
