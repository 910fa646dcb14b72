/*
 * Collects text and row styles in the bank's colours, together with the width of its thin rules.
 * The colours are read from B when the module loads, so the styles keep the values B held then.
 */
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { B } from './B';

/**
 * The thinnest line the device can draw, which depends on its pixel density.
 */
export const hair = StyleSheet.hairlineWidth;

/** The text styles that the bank's screens share. */
export const s = StyleSheet.create({
  h2: { fontFamily: fonts.PoppinsSemiBold, fontSize: 18, color: B.ink },
  p: { marginTop: 4, fontFamily: fonts.PoppinsRegular, fontSize: 13, lineHeight: 19, color: B.mute },
  small: { fontFamily: fonts.PoppinsRegular, fontSize: 12, lineHeight: 17, color: B.mute },
  hint: { marginTop: 4, fontFamily: fonts.PoppinsRegular, fontSize: 11, lineHeight: 16, color: B.mute },
  body: { fontFamily: fonts.PoppinsMedium, fontSize: 14, lineHeight: 20, color: B.ink },
  /** An IBAN's groups would change places in a right-to-left line. */
  mono: { fontFamily: fonts.Mono, letterSpacing: 0.3, writingDirection: 'ltr' },
  error: { fontFamily: fonts.PoppinsMedium, fontSize: 13, lineHeight: 19, color: B.red },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  ruled: { borderTopWidth: hair, borderTopColor: B.line },
});
