/*
 * Derives a further set of design values, from single colours up to ready-made style fragments,
 * out of `P`, `t` and `fonts`. Later constants read earlier ones, so their order matters: `color`
 * and `font` must exist before `type`, and `type` before the fragments that spread it. The
 * constants are worked out once at load, from the palette as it stands then.
 */
import { fonts } from './fonts';
import { isDarkTheme, P } from './P';
import { hardShadow } from './shadows';
import { t } from './t';

/**
 * `inkMute` follows the palette only in dark mode and is a fixed colour otherwise. The literals
 * are the same in each theme.
 */
export const color = {
  bg: P.bg,
  surface: P.surface,
  surfaceSunken: P.surfaceAlt,
  ink: P.ink,
  inkMute: isDarkTheme() ? P.mute : '#5C574F',
  line: P.line,
  red: t.brand.red,
  yellow: t.brand.yellow,
  onRed: '#FFFFFF',
  onYellow: P.onYellow,
  success: '#1B9E5A',
  intensity: '#0B0B0B',
};

export const token = { CVQ: color.red, vCVQ: color.yellow };

export const font = {
  display: fonts.Anton,
  heading: fonts.Anton,
  body: fonts.InterRegular,
  mono: fonts.Mono,
};

export const type = {
  display: { fontFamily: font.display, fontSize: 40, letterSpacing: -0.5 },
  h1: { fontFamily: font.display, fontSize: 32, letterSpacing: -0.3 },
  h2: { fontFamily: font.display, fontSize: 24 },
  sectionHead: { fontFamily: font.display, fontSize: 20 },
  body: { fontFamily: font.body, fontSize: 16, lineHeight: 24 },
  bodySm: { fontFamily: font.body, fontSize: 14, lineHeight: 20 },
  caption: { fontFamily: font.body, fontSize: 12, color: color.inkMute },
  eyebrow: { fontFamily: font.mono, fontSize: 12, letterSpacing: 1, textTransform: 'uppercase' },
  mono: { fontFamily: font.mono, fontSize: 14 },
} as const;

export const space = t.brandSpace;

export const radius = { pill: 999, card: 16 };

export const elevation = {
  flat: {},
  card: { borderWidth: 1, borderColor: color.line },
  brandCard: { borderWidth: 3, borderColor: color.ink, ...hardShadow(6, color.ink) },
};

export const eyebrowPill = {
  container: {
    alignSelf: 'flex-start',
    marginBottom: 10,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: radius.pill,
    backgroundColor: color.yellow,
  },
  text: { ...type.eyebrow, color: color.onYellow },
} as const;

export const liveBarStatic = {
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 6,
    backgroundColor: color.red,
  },
  dot: { width: 8, height: 8, marginEnd: 8, borderRadius: 4, backgroundColor: color.yellow },
  text: { ...type.eyebrow, color: color.onRed },
} as const;

export const skeleton = { base: color.surfaceSunken, highlight: color.bg };

/** What to show in place of the fiat value of a token that has no price yet. */
export function fiatLabel(amount: number | null | undefined): string | undefined {
  // Null, undefined and 0 all count as having no price. Any other amount returns undefined,
  // meaning that no replacement text is needed: 0 gives the label, 0.01 does not.
  return amount == null || amount === 0 ? 'LISTED AT LAUNCH' : undefined;
}
