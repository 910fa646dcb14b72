import type { TextStyle, ViewStyle } from 'react-native';

import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/** Channels are dark in every theme. */
export const LOOK = {
  bg: '#0A1222',
  surface: '#121C30',
  bubble: '#1B2740',
  line: '#2B3A57',
  text: P.white,
  mute: '#90A0BE',
  // One step beside the blue that the pink theme replaces.
  accent: '#1A72E8',
};

// No style sheet: that would rewrite these colours for the theme.
export const look = {
  screen: { flex: 1, backgroundColor: LOOK.bg } satisfies ViewStyle,
  bubble: { backgroundColor: LOOK.bubble } satisfies ViewStyle,
  bar: { borderTopWidth: 1, borderTopColor: LOOK.line, backgroundColor: LOOK.surface } satisfies ViewStyle,
  text: { color: LOOK.text } satisfies TextStyle,
  mute: { color: LOOK.mute } satisfies TextStyle,
  field: {
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 14,
    fontFamily: fonts.PoppinsRegular,
    fontSize: 15,
    color: LOOK.text,
    borderColor: LOOK.line,
    backgroundColor: LOOK.surface,
  } satisfies TextStyle,
};
