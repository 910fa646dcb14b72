/*
 * Layout shared by the staff screens. The store row and the buttons wrap, so long texts move to a
 * new line.
 */
import { StyleSheet } from '@/ui/primitives';

export const staffStyles = StyleSheet.create({
  page: { gap: 14 },
  store: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12, marginTop: 8 },
});
