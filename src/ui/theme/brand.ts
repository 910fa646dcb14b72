import { StyleSheet } from '@/ui/primitives';

import { fonts } from './fonts';
import { P } from './P';
import { hardShadow } from './shadows';

export const B = {
  ink: P.ink,
  red: P.red,
  yellow: P.yellow,
  cream: P.bg,
  mute: P.mute,
  line: P.line,
  white: P.surface,
  onRed: P.onRed,
  onYellow: P.onYellow,
  inkBg: P.inkBg,
};

const display = { fontFamily: fonts.Anton, textTransform: 'uppercase' } as const;
const centered = { alignItems: 'center', justifyContent: 'center' } as const;
const outline = { borderWidth: 2, borderColor: P.edge };

/** The styles of the brand kit, which screens also use for cards, hints and body texts. */
export const brand = StyleSheet.create({
  screen: { flex: 1, backgroundColor: B.cream },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingBottom: 6,
    backgroundColor: B.cream,
  },
  headerTitle: { ...display, fontSize: 26, lineHeight: 34, color: B.ink },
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
    backgroundColor: B.white,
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
    color: B.mute,
    marginBottom: 2,
    marginStart: 2,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 2, paddingVertical: 12 },
  iconPlain: { ...centered, width: 28 },
  iconPride: { width: 34, height: 34, borderRadius: 17, marginHorizontal: -3 },
  rowDivider: { borderBottomWidth: 1, borderBottomColor: P.line },
  iconTile: { ...centered, ...outline, width: 36, height: 36, borderRadius: 10, backgroundColor: B.yellow },
  label: { fontFamily: fonts.PoppinsRegular, fontSize: 16, color: B.ink },
  sub: { fontFamily: fonts.PoppinsRegular, fontSize: 12, color: B.mute, marginTop: 2 },
  body: { fontFamily: fonts.PoppinsRegular, fontSize: 14, lineHeight: 20, color: B.ink },
  hint: { fontFamily: fonts.PoppinsRegular, fontSize: 12, color: B.mute },
  chip: {
    ...outline,
    borderRadius: 999,
    paddingHorizontal: 14,
    paddingVertical: 8,
    backgroundColor: B.white,
  },
  chipText: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: B.ink },
  headerAction: {
    ...outline,
    alignItems: 'center',
    minWidth: 64,
    borderRadius: 999,
    paddingHorizontal: 14,
    paddingVertical: 6,
    backgroundColor: B.yellow,
  },
  headerActionText: { ...display, fontSize: 14, lineHeight: 20, letterSpacing: 0.6, color: B.onYellow },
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
    backgroundColor: B.white,
    borderRadius: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
    fontFamily: fonts.PoppinsRegular,
    fontSize: 15,
    color: B.ink,
  },
});
