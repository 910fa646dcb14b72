/*
 * Shared frame and layout for the search's tiles. Two `half` tiles take 97% of a `grid` row, and
 * `space-between` turns the other 3% into the gap.
 */
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

export const searchStyles = StyleSheet.create({
  tile: { borderWidth: 2, borderColor: P.edge, borderRadius: 14, backgroundColor: P.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  texts: { flex: 1, alignItems: 'flex-start' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  half: { width: '48.5%' },
});
