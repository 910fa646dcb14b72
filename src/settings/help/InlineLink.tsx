/*
 * Shows an underlined, pressable text. It is a text and not a button, so it can stand inside a
 * sentence.
 */
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/** A link in running text. */
export function InlineLink({ label, onPress }: { label: string; onPress: () => void }) {
  // The press event is dropped, so `onPress` is called without arguments.
  return (
    <Text role="link" onPress={() => onPress()} style={styles.link}>
      {label}
    </Text>
  );
}

const styles = StyleSheet.create({
  link: { color: P.ink, fontFamily: fonts.PoppinsSemiBold, textDecorationLine: 'underline' },
});
