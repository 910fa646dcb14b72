/*
 * Draws one variant as a line: a box in its colour, its size with its stock-keeping unit, and a
 * field for the quantity. The parent holds the quantity and gets each edit back as digits, so it
 * must pass the new text in again for the field to change.
 */
import type { ReactNode } from 'react';

import { typedDigits } from '@/lib/amount';
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { describeVariant, type VariantRow } from './VariantRow';

interface Props {
  row: VariantRow;
  quantityHint: string;
  quantity: string;
  /** Without it the quantity can only be read. */
  onChange?: (quantity: string) => void;
  /**
   * Drawn in the middle of the colour box, over its paint.
   */
  children?: ReactNode;
}

/** A variant in the sheets that list them. */
export function VariantLine({ row, quantityHint, quantity, onChange, children }: Props) {
  // Missing parts come as N/A. The row's own quantity is left aside, because the field shows the
  // parent's.
  const { size, sku } = describeVariant(row);
  return (
    <View style={styles.line}>
      <View style={[styles.box, row.color ? { backgroundColor: row.color } : null]}>{children}</View>
      <Text numberOfLines={1} style={[sb.body, styles.text]}>
        {`${size} - ${sku}`}
      </Text>
      <TextInput
        accessibilityLabel={`${quantityHint}: ${size} - ${sku}`}
        placeholder={quantityHint}
        keyboardType="number-pad"
        editable={onChange !== undefined}
        value={quantity}
        onChangeText={(text) => onChange?.(typedDigits(text))}
        style={[brand.input, styles.quantity]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 10 },
  box: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: P.edge,
    borderRadius: 10,
  },
  text: { flex: 1 },
  quantity: { width: 96 },
});
