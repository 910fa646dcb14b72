import { isDarkTheme, P } from '@/ui/theme/P';

const pick = (dark: string, pink: string) => (isDarkTheme() ? dark : pink);

/** The bank's own palette. */
export const B = {
  bg: P.bg,
  surface: P.surface,
  line: P.line,
  ink: P.ink,
  mute: P.mute,
  soft: pick('#232220', '#FFE3F0'),
  accent: P.ink,
  onAccent: pick('#0C0C0C', P.white),
  /** Money that came in, and what is done. */
  green: pick('#3DBE6A', '#0E7A3B'),
  inBg: pick('#16301F', '#E6F4EC'),
  red: pick('#FF6B6B', '#C4262E'),
  amberBg: pick('#2A2414', '#FFF7E6'),
  amberInk: pick('#F2C46B', '#8A5A00'),
};
