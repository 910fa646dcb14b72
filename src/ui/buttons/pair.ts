import { StyleSheet } from '@/ui/primitives';

/** Two buttons in a row, all but equally wide. They stand one above the other where a word would break. */
export const pair = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  half: { flexGrow: 1, minWidth: '47%', paddingHorizontal: 8 },
});
