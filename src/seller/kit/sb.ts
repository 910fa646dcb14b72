/*
 * Holds the styles that the seller kit's components and the order cards share. Many entries are
 * bases that need a second style over them: `pill` and `pillText` set shape and type but no
 * colours, which `SellerPill` and `OrderPill` add, and `emptyCard` is laid over `card`. Sizes fit
 * one another, so change them together: the `radio` ring of 22 with a border of 2 leaves 18
 * inside, and its dot of 10 keeps a gap of 4 all round.
 */
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { generateShadow } from '@/ui/theme/shadows';

/**
 * Changes how the text is drawn, not the string, so labels can stay in their normal case in the
 * translations.
 */
const capitals = { textTransform: 'uppercase' } as const;
/**
 * Used where a fixed box holds something smaller, such as the dot in `radio` or the icon in
 * `emptyIcon`, and in `loader`, which has padding instead of a fixed size.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * A hairline along the bottom edge. `option` spreads it too, so the last row of a sheet has a line
 * beneath it like the others.
 */
const rule = { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: P.line };
/**
 * Kept outside the sheet so that `fieldCard` can spread it. There `paddingTop: 2` beats `padding:
 * 16` for the top edge, and the other three sides stay at 16. The shadow is spread last, so its
 * keys would win over any of the same name above.
 */
const card = {
  marginHorizontal: 20,
  marginBottom: 14,
  padding: 16,
  borderWidth: StyleSheet.hairlineWidth,
  borderColor: P.line,
  borderRadius: 16,
  backgroundColor: P.surface,
  ...generateShadow(P.black, 0, 4, 0.06, 12, 2),
};

/** The styles of seller mode's rows and cards. Its sheets are `SellerSheet`s. */
export const sb = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.bg },
  card,
  /** For one that begins with a field, which brings a margin of its own. */
  fieldCard: { ...card, paddingTop: 2 },
  cardTitle: { ...capitals, fontFamily: fonts.Anton, fontSize: 20, lineHeight: 26, color: P.ink },
  eyebrow: { ...capitals, fontFamily: fonts.Mono, fontSize: 10, letterSpacing: 1.4, color: P.mute },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, color: P.ink },
  body: { fontFamily: fonts.PoppinsRegular, fontSize: 14, lineHeight: 20, color: P.ink },
  meta: { fontFamily: fonts.PoppinsRegular, fontSize: 13, color: P.mute },
  mono: { fontFamily: fonts.Mono, fontSize: 12, color: P.ink },
  value: { fontFamily: fonts.Anton, fontSize: 26, lineHeight: 34, color: P.ink },
  row: { flexDirection: 'row', alignItems: 'center' },
  between: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  divider: { ...rule, marginVertical: 12 },
  avatar: { width: 48, height: 48, borderRadius: 12, backgroundColor: P.surfaceAlt },
  iconBtn: { ...centered, width: 40, height: 40, borderRadius: 12, backgroundColor: P.yellow },
  listContent: { paddingTop: 8, paddingBottom: 40 },
  emptyCard: { alignItems: 'flex-start', marginTop: 16 },
  emptyIcon: {
    ...centered,
    width: 52,
    height: 52,
    marginBottom: 14,
    borderRadius: 14,
    backgroundColor: P.yellow,
  },
  emptyTitle: { ...capitals, fontFamily: fonts.Anton, fontSize: 22, lineHeight: 29, color: P.ink },
  emptyText: {
    marginTop: 6,
    fontFamily: fonts.PoppinsRegular,
    fontSize: 14,
    lineHeight: 20,
    color: P.mute,
  },
  loader: { ...centered, paddingVertical: 48 },
  /** Around what stands between the header and a list. */
  gutter: { marginHorizontal: 20, marginBottom: 12 },
  /** Around a `TabSwitch`, which has a gutter of its own. */
  tabs: { marginBottom: 10 },
  searchRow: { flexDirection: 'row', alignItems: 'center', gap: 10, marginHorizontal: 20, marginBottom: 12 },
  searchBox: { flex: 1, borderRadius: 14, backgroundColor: P.surface },
  filterBtn: { width: 46, height: 46, borderRadius: 14, backgroundColor: P.yellow },
  option: { ...rule, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14 },
  optionText: { flex: 1, fontFamily: fonts.PoppinsRegular, fontSize: 15, color: P.ink },
  radio: {
    ...centered,
    width: 22,
    height: 22,
    borderWidth: 2,
    borderColor: P.mute,
    borderRadius: 11,
  },
  radioOn: { borderColor: P.red },
  radioDot: { width: 10, height: 10, borderRadius: 5, backgroundColor: P.red },
  pill: { alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 999 },
  pillText: { ...capitals, fontFamily: fonts.Mono, fontSize: 10, letterSpacing: 1 },
  sectionLabel: {
    ...capitals,
    marginHorizontal: 20,
    fontFamily: fonts.Mono,
    fontSize: 11,
    letterSpacing: 1.6,
    color: P.redText,
  },
});
