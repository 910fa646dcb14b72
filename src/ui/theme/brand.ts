/*
 * Builds one shared style sheet out of the palette and the faces. The colours are read from `P`
 * once, when the module loads, so `bootTheme` has to settle before the first import; a later
 * change to `P` would not reach these styles. Small fragments and `hardShadow` are spread into the
 * entries that share a look, and keys written after a spread override what it brought in.
 */
import { StyleSheet } from '@/ui/primitives';

import { fonts } from './fonts';
import { P } from './P';
import { hardShadow } from './shadows';

/**
 * `as const` keeps `uppercase` a literal type; widened to a string it would not fit
 * `textTransform` in the sheet. Size and line height are left to the entries that spread this.
 */
const display = { fontFamily: fonts.Anton, textTransform: 'uppercase' } as const;
/**
 * Centres children on both axes whichever way they are laid out, so `button` can switch to a row
 * after spreading it.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * The common frame is 2 wide. `card` and `button` set `borderWidth: 3` after the spread and end up
 * at 3; placed before it, that key would lose to the 2 here.
 */
const outline = { borderWidth: 2, borderColor: P.edge };

/** The styles of the brand kit, which screens also use for cards, hints and body texts. */
export const brand = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.bg },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingBottom: 6,
    backgroundColor: P.bg,
  },
  headerTitle: { ...display, fontSize: 26, lineHeight: 34, color: P.ink },
  eyebrow: {
    fontFamily: fonts.Mono,
    fontSize: 11,
    letterSpacing: 1.6,
    color: P.redText,
    textTransform: 'uppercase',
  },
  card: {
    ...outline,
    ...hardShadow(4),
    backgroundColor: P.surface,
    borderWidth: 3,
    borderRadius: 16,
    overflow: 'hidden',
  },
  cardBody: { padding: 16 },
  section: {
    marginTop: 14,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: P.line,
  },
  sectionTitle: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 13,
    color: P.mute,
    marginBottom: 2,
    marginStart: 2,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 2, paddingVertical: 12 },
  iconPlain: { ...centered, width: 28 },
  iconPride: { width: 34, height: 34, borderRadius: 17, marginHorizontal: -3 },
  rowDivider: { borderBottomWidth: 1, borderBottomColor: P.line },
  iconTile: { ...centered, ...outline, width: 36, height: 36, borderRadius: 10, backgroundColor: P.yellow },
  label: { fontFamily: fonts.PoppinsRegular, fontSize: 16, color: P.ink },
  sub: { fontFamily: fonts.PoppinsRegular, fontSize: 12, color: P.mute, marginTop: 2 },
  body: { fontFamily: fonts.PoppinsRegular, fontSize: 14, lineHeight: 20, color: P.ink },
  hint: { fontFamily: fonts.PoppinsRegular, fontSize: 12, color: P.mute },
  chip: {
    ...outline,
    borderRadius: 999,
    paddingHorizontal: 14,
    paddingVertical: 8,
    backgroundColor: P.surface,
  },
  chipText: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: P.ink },
  headerAction: {
    ...outline,
    alignItems: 'center',
    minWidth: 64,
    borderRadius: 999,
    paddingHorizontal: 14,
    paddingVertical: 6,
    backgroundColor: P.yellow,
  },
  headerActionText: { ...display, fontSize: 14, lineHeight: 20, letterSpacing: 0.6, color: P.onYellow },
  button: {
    ...centered,
    ...outline,
    ...hardShadow(3),
    flexDirection: 'row',
    borderWidth: 3,
    borderRadius: 999,
    paddingVertical: 13,
    paddingHorizontal: 18,
  },
  buttonText: { ...display, fontSize: 17, lineHeight: 22, letterSpacing: 0.6 },
  input: {
    ...outline,
    backgroundColor: P.surface,
    borderRadius: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
    fontFamily: fonts.PoppinsRegular,
    fontSize: 15,
    color: P.ink,
  },
});
