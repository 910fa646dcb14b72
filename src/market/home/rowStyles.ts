import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** What the home's rows and their cards share. */
export const rowStyles = StyleSheet.create({
  row: { gap: 8 },
  gutter: { marginHorizontal: 16 },
  card: {
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  cardBody: { gap: 2, padding: 10 },
  cornerBadge: {
    position: 'absolute',
    top: 8,
    start: 8,
    maxWidth: '80%',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: P.yellow,
  },
});
