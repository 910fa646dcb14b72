/*
 * Gathers the colours, spacing, type, shadows and motion values of the design into one object,
 * `t`, built once when the module loads. A colour is either a fixed literal, a pair settled by
 * `byTheme`, a literal passed through `pk`, or a value read from `P`. Each ends up as a plain
 * string, so changing `P` later does not alter a token. Sizes that go through `fontSizeTxt` are
 * fixed in the same way by the window at start-up, while the `brandType` sizes are not scaled at
 * all.
 */
import { BRAND_BEZIER } from '@/ui/motion/BRAND_BEZIER';

import { fonts, type FontFace } from './fonts';
import { isDarkTheme, P } from './P';
import { pk } from './pinkColors';
import { fontSizeTxt } from './scaling';
import { generateShadow, hardShadow } from './shadows';
import { MIN_TARGET, PILL } from './sizes';

/**
 * Settles a pair once, at load. The light side is a literal, not a palette role: `background` is
 * #FFFFFF in the light theme and `P.bg` in the dark one.
 */
const byTheme = (light: string, dark: string) => (isDarkTheme() ? dark : light);
/**
 * The line height is not scaled with the font, so it must leave room for the largest size. The
 * scale is capped at 1.2: `balanceLarge` grows from 28 to at most 34 (33.6 rounded up), still
 * below its 36.
 */
const text = (fontFamily: FontFace, fontSize: number, lineHeight: number) => ({
  fontFamily,
  fontSize,
  lineHeight,
});
/**
 * Sets no line height. For Anton, `antonLineHeight` lists one by font size: `hero` at 48 pairs
 * with `s48`, which is 63.
 */
const caps = (fontFamily: FontFace, fontSize: number, letterSpacing: number) =>
  ({ fontFamily, fontSize, letterSpacing, textTransform: 'uppercase' }) as const;
/**
 * Used alone and inside `inkCard`, where the shadow spread after it shares no key with it, so both
 * survive. The colour is a literal and therefore the same in both themes.
 */
const inkBorder = { borderWidth: 3, borderColor: '#0B0B0B' };

/** The design tokens. They read the palette once, so this module must load after `bootTheme`. */
export const t = {
  color: {
    primary: '#E53E3E',
    primaryText: '#FFFFFF',
    background: byTheme('#FFFFFF', P.bg),
    surface: byTheme('#F4F4F8', P.surfaceAlt),
    surfaceElevated: byTheme('#FFFFFF', P.surface),
    border: byTheme('#E0E0E5', 'rgba(245,240,232,0.18)'),
    divider: byTheme('#F0F0F4', 'rgba(245,240,232,0.10)'),
    textPrimary: byTheme('#000000', P.ink),
    textSecondary: byTheme('#666', '#C9C3B9'),
    textTertiary: byTheme('#888', P.mute),
    textMuted: byTheme('#999', P.mute),
    success: '#1F9D55',
    successSurface: '#EDF7F0',
    warning: '#7A5A00',
    warningSurface: '#FFF8E6',
    danger: '#B53C20',
    dangerSurface: '#FFF1EE',
    info: '#2F7AC9',
    accentYellow: '#E5A100',
  },
  space: { xs: 4, sm: 8, md: 12, lg: 16, xl: 20, xxl: 28 },
  radius: { sm: 8, md: 10, lg: 12, xl: 16, pill: PILL },
  type: {
    pageTitle: text(fonts.PoppinsSemiBold, fontSizeTxt(20), 28),
    sectionTitle: text(fonts.PoppinsSemiBold, fontSizeTxt(15), 22),
    body: text(fonts.PoppinsRegular, fontSizeTxt(14), 20),
    bodyStrong: text(fonts.PoppinsSemiBold, fontSizeTxt(14), 20),
    caption: text(fonts.PoppinsRegular, fontSizeTxt(12), 18),
    captionStrong: text(fonts.PoppinsSemiBold, fontSizeTxt(12), 18),
    label: text(fonts.PoppinsRegular, 11, 16),
    monospace: text(fonts.Mono, 12, 18),
    balanceLarge: text(fonts.PoppinsSemiBold, fontSizeTxt(28), 36),
  },
  tap: { activeOpacity: 0.85, minTarget: MIN_TARGET },
  motion: { fast: 150, std: 220, slow: 320 },
  layout: { screenPaddingH: 20, headerMarginBottom: 16, sectionGap: 20 },
  brand: {
    red: pk('#DC001E'),
    redDeep: '#A8000F',
    redGlow: '#FF1A38',
    yellow: pk('#FABE00'),
    yellowSoft: '#FFD647',
    yellowDeep: '#B58800',
    ink: P.ink,
    inkSoft: byTheme('#2A2A2A', '#D8D2C8'),
    cream: P.bg,
  },
  brandNeutral: { grey700: '#4D4D4D', grey500: '#888888', grey300: '#C9C9C9', grey100: '#ECECEC' },
  brandFonts: { display: fonts.Anton, body: fonts.InterRegular, mono: fonts.Mono },
  brandType: {
    hero: caps(fonts.Anton, 48, -0.8),
    h1: caps(fonts.Anton, 38, -0.5),
    h2: caps(fonts.Anton, 28, -0.3),
    h3: caps(fonts.Anton, 22, -0.2),
    lede: text(fonts.InterMedium, 15, 22),
    body: text(fonts.InterRegular, 14, 21),
    bodySm: text(fonts.InterRegular, 12, 18),
    bodyBold: text(fonts.InterBold, 14, 21),
    btnLabel: caps(fonts.InterSemiBold, 15, 0.3),
    eyebrow: caps(fonts.Mono, 10, 1.8),
    tag: caps(fonts.Mono, 11, 1.6),
    tagSm: caps(fonts.Mono, 10, 1.4),
  },
  brandSpace: { xs: 4, sm: 8, md: 12, base: 16, lg: 20, xl: 24, xxl: 32, xxxl: 48, gutter: 20 },
  brandRadius: { none: 0, sm: 6, md: 12, lg: 20, pill: 999 },
  brandShadow: {
    inkBorder,
    inkCard: { ...inkBorder, ...hardShadow(6, '#0B0B0B') },
    redGlow: generateShadow('#DC001E', 0, 8, 0.22, 20, 4),
  },
  antonLineHeight: {
    s14: 19,
    s16: 21,
    s18: 24,
    s20: 26,
    s22: 29,
    s24: 32,
    s26: 34,
    s28: 37,
    s32: 42,
    s36: 47,
    s38: 50,
    s44: 58,
    s48: 63,
    s56: 73,
  },
  brandMotion: {
    bezier: BRAND_BEZIER,
    bezierSnap: [0.5, 0, 0.2, 1],
    durFastMs: 140,
    durBaseMs: 240,
    durSlowMs: 480,
  },
} as const;
