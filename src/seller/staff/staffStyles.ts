import { StyleSheet } from '@/ui/primitives';

export const staffStyles = StyleSheet.create({
  page: { gap: 14 },
  store: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, marginTop: 8 },
});
