/*
 * Builds the style sheet for the branded parts of seller mode from a few shared fragments. The
 * fragments are spread first in an entry and the entry's own keys follow, so a later key replaces
 * the fragment's. Changing a fragment therefore changes every entry that spreads it, except where
 * the entry sets that key itself.
 */
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { generateShadow } from '@/ui/theme/shadows';

/**
 * For headlines. `addTileLabel` shows the override at work: it spreads this and then swaps `P.ink`
 * for `P.onYellow`. `as const` keeps `'uppercase'` a literal type, as the style types demand; a
 * plain `string` would not fit.
 */
const display = { fontFamily: fonts.Anton, color: P.ink, textTransform: 'uppercase' } as const;
const mono = { fontFamily: fonts.Mono, textTransform: 'uppercase' } as const;
/**
 * Centres the content on both axes of a tile or button with a size of its own.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * Pushes two children to opposite ends. A lone child would sit at the start.
 */
const between = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' } as const;
/**
 * Shared by the cards and the square back button, so that they seem to lie at one height.
 */
const softShadow = generateShadow(P.black, 0, 4, 0.06, 12, 2);
/**
 * The base of `card` and `itemCard`. Width includes padding and border in React Native, so the 240
 * of `itemCard` leaves 240 - 2 × 16 = 208 for its content, less two hairlines.
 */
const card = {
  ...softShadow,
  padding: 16,
  borderWidth: StyleSheet.hairlineWidth,
  borderColor: P.line,
  borderRadius: 16,
  backgroundColor: P.surface,
};

/** The styles of seller mode's headers, shelves and calls to action. */
export const brand = StyleSheet.create({
  screenHeader: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 12 },
  screenHeaderTop: { ...between, minHeight: 40, marginBottom: 12 },
  headerActions: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  squareButton: {
    ...softShadow,
    minWidth: 40,
    minHeight: 40,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  addButton: { ...centered, width: 40, height: 40, borderRadius: 12, backgroundColor: P.yellow },
  addButtonPressed: { backgroundColor: P.red },
  eyebrowPill: {
    alignSelf: 'flex-start',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 999,
    backgroundColor: P.yellow,
  },
  eyebrowText: { ...mono, fontSize: 10, letterSpacing: 1.8, color: P.onYellow },
  screenTitle: { ...display, fontSize: 34, lineHeight: 44 },
  sectionTitle: { ...display, fontSize: 28, lineHeight: 36 },
  sectionTitleRow: { ...between, marginBottom: 12 },
  sectionTitleLeft: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  iconTile: { ...centered, width: 40, height: 40, borderRadius: 12, backgroundColor: P.yellow },
  addPlus: { ...centered, width: 32, height: 32, borderRadius: 16, backgroundColor: '#1A73E8' },
  searchBox: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 46,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: P.line,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  searchInput: { flex: 1, fontFamily: fonts.InterRegular, fontSize: 15, color: P.ink },
  sectionHeader: { alignItems: 'flex-end', marginHorizontal: 20, marginTop: 18, marginBottom: 6 },
  viewAll: { ...mono, fontSize: 11, letterSpacing: 1.4, color: P.redText },
  card: { ...card, marginHorizontal: 20, marginBottom: 8 },
  cardTopRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  cardIconTile: { ...centered, width: 44, height: 44, borderRadius: 12, backgroundColor: P.yellow },
  cardHeadline: { ...display, flexShrink: 1, fontSize: 19, lineHeight: 25 },
  cardLede: {
    marginTop: 10,
    fontFamily: fonts.InterRegular,
    fontSize: 13.5,
    lineHeight: 19,
    color: P.mute,
  },
  cta: {
    minHeight: 46,
    paddingHorizontal: 22,
    paddingVertical: 10,
    borderRadius: 999,
  },
  ctaLabel: { ...display, fontSize: 16, lineHeight: 21 },
  itemCard: { ...card, width: 240 },
  itemTitle: { ...display, fontSize: 18, lineHeight: 24 },
  itemMeta: { ...mono, fontSize: 10, letterSpacing: 1.2, color: P.mute },
  addTile: { ...centered, width: 120, gap: 8, padding: 12, borderRadius: 16, backgroundColor: P.yellow },
  addTileLabel: { ...display, fontSize: 14, lineHeight: 19, color: P.onYellow, textAlign: 'center' },
});

/**
 * A plain object outside the style sheet, with the same values as `itemTitle`; a change to one
 * does not reach the other.
 */
export const sellerBrandHeading = { ...display, fontSize: 18, lineHeight: 24 } as const;
