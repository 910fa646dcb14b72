import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

export const GUTTER = 12;
export const AVATAR_SIZE = 38;

/** What the feed card and the older card have in common. */
export const cardStyles = StyleSheet.create({
  card: {
    paddingBottom: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
    backgroundColor: P.bg,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingStart: GUTTER,
    paddingEnd: 4,
  },
  byline: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  shrinks: { flexShrink: 1 },
  text: { paddingHorizontal: GUTTER },
  /** Anything that stands above the media. */
  block: { marginHorizontal: GUTTER, marginBottom: 8 },
});
