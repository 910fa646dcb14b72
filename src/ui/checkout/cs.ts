/*
 * Shared text styles, boxes and the bar at the bottom. Components put their own styles after these
 * in a list, as Line does with `anton` over `body`, so a change here reaches every place that does
 * not override it. `bottomBar` is positioned absolutely and takes no room, so what scrolls beneath
 * it needs its own space at the end.
 */
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Spread into `thumb` and `pill` to give them the same border.
 */
const edge = { borderWidth: 2, borderColor: P.edge };

/** The styles that the cart, the checkout and the payment screens share. */
export const cs = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.bg },
  pad: { paddingHorizontal: 16 },
  body: { fontFamily: fonts.PoppinsRegular, fontSize: 14, color: P.ink },
  mute: { fontFamily: fonts.PoppinsRegular, fontSize: 12, color: P.mute },
  mono: { fontFamily: fonts.Mono, fontSize: 11, letterSpacing: 0.5, color: P.mute },
  name: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, color: P.ink },
  anton: { fontFamily: fonts.Anton, textTransform: 'uppercase', color: P.ink },
  thumb: { ...edge, width: 72, height: 72, borderRadius: 12, backgroundColor: '#E8E2D6' },
  pill: { ...edge, paddingHorizontal: 10, paddingVertical: 4, borderRadius: 999, backgroundColor: P.surface },
  pillText: {
    fontFamily: fonts.Mono,
    fontSize: 10,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: P.ink,
  },
  bottomBar: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    padding: 16,
    borderTopWidth: 3,
    borderColor: P.edge,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: P.bg,
  },
});
