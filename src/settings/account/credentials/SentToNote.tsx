/*
 * Prints a label and, in a heavier font, the address that a code was sent to.
 */
import { StyleSheet, Text } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { fonts } from '@/ui/theme/fonts';

export function SentToNote({ label, address }: { label: string; address: string }) {
  return (
    <Text style={brand.body}>
      {label}: <Text style={styles.address}>{address}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({ address: { fontFamily: fonts.PoppinsSemiBold } });
