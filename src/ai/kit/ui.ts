/*
 * Holds the shared text styles, cards, chips, counters and badges as one style sheet. Three base
 * objects carry what several styles have in common and are spread first, so that a style can add
 * to them or override them. Colours and the theme check are read once, when the module loads.
 */
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { isDarkTheme, P } from '@/ui/theme/P';

/**
 * The const assertions keep values such as 'row' as literal types, which the style types ask for
 * where a plain string would be refused.
 */
const border = { borderWidth: 2, borderColor: P.edge, backgroundColor: P.surface } as const;
/**
 * The radius is far more than half the height, so the ends stay round. A chip with one line of
 * text needs 18 + 16 + 4 = 38, so its minimum height of 40 decides.
 */
const pill = { ...border, flexDirection: 'row', alignItems: 'center', gap: 6, borderRadius: 999 } as const;
/**
 * Has no border of its own, unlike the pill; the dark badge adds a thinner one.
 */
const badge = {
  flexDirection: 'row',
  alignItems: 'center',
  alignSelf: 'flex-start',
  gap: 5,
  paddingHorizontal: 9,
  paddingVertical: 4,
  borderRadius: 999,
} as const;

/** The look that the AI screens share. */
export const ui = StyleSheet.create({
  section: { gap: 10 },
  eyebrow: {
    fontFamily: fonts.Mono,
    fontSize: 11,
    lineHeight: 16,
    letterSpacing: 1,
    color: P.mute,
    textTransform: 'uppercase',
  },
  h2: { fontFamily: fonts.Anton, fontSize: 18, lineHeight: 26, color: P.ink, textTransform: 'uppercase' },
  intro: { fontFamily: fonts.PoppinsRegular, fontSize: 14, lineHeight: 21, color: P.mute },
  small: { fontFamily: fonts.PoppinsRegular, fontSize: 12, lineHeight: 17, color: P.mute },
  err: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, lineHeight: 19, color: P.redText },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: { ...border, gap: 12, padding: 14, borderRadius: 16 },
  chip: { ...pill, maxWidth: '100%', minHeight: 40, paddingHorizontal: 14, paddingVertical: 8 },
  chipOn: { backgroundColor: P.yellow, borderColor: isDarkTheme() ? P.yellow : P.edge },
  chipText: { flexShrink: 1, fontFamily: fonts.PoppinsSemiBold, fontSize: 13, lineHeight: 18, color: P.ink },
  counter: { ...pill, alignSelf: 'flex-start', paddingHorizontal: 12, paddingVertical: 5 },
  counterText: {
    flexShrink: 1,
    fontFamily: fonts.Mono,
    fontSize: 11,
    lineHeight: 16,
    color: P.ink,
    textTransform: 'uppercase',
  },
  badge: { ...badge, backgroundColor: P.surfaceAlt },
  badgeDark: {
    ...badge,
    borderWidth: 1,
    borderColor: 'rgba(245,240,232,0.5)',
    backgroundColor: 'rgba(11,11,11,0.6)',
  },
  badgeText: {
    flexShrink: 1,
    fontFamily: fonts.Mono,
    fontSize: 10,
    lineHeight: 14,
    color: P.ink,
    textTransform: 'uppercase',
  },
});
