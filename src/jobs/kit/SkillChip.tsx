/*
 * Draws one label inside a rounded pill. It holds no state and takes no presses, so whoever uses
 * it lays out and repeats the chips.
 */
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export const SkillChip = ({ label }: { label: string }) => (
  <View style={styles.chip}>
    <Text style={styles.label}>{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 999, backgroundColor: P.surfaceAlt },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 13, lineHeight: 18, color: P.ink },
});
