import { StyleSheet } from '@/ui/primitives';

export const importStyles = StyleSheet.create({
  stack: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  fill: { flex: 1 },
  /** What comes after it goes below where large letters leave no room. */
  grow: { flexGrow: 1 },
  /** For a field in a stack, whose gap does the spacing. */
  field: { marginTop: 0, marginBottom: 0 },
});
