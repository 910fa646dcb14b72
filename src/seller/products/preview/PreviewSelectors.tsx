/*
 * Draws the choices of quantity, size and colour as dropdowns, leaving out size or colour where
 * the product has no such variants. What is picked lives in this component's own state and is
 * handed to nobody, so picking alters neither the product nor the price beside it. The stock only
 * bounds the list of quantities.
 */
import { useState } from 'react';

import { quantityProduct } from '@/core/format/quantityProduct';
import { readNumber } from '@/lib/read';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { ProductPreviewData } from './ProductPreviewData';

/**
 * Stands in for the one name, lightGray, that is not drawn by its own lower-cased name.
 */
const PALE = '#F2F2F2';

/**
 * Colour names are written in lower case for the style, so that Navy becomes navy. It is hidden
 * from screen readers because it adds nothing to the name.
 */
function Swatch({ color }: { color: string }) {
  return (
    <View
      aria-hidden
      style={[styles.swatch, { backgroundColor: color === 'lightGray' ? PALE : color.toLowerCase() }]}
    />
  );
}

/** What a buyer would choose. Here the choices are only shown. */
export function PreviewSelectors({
  total,
  variantSize = [],
  variantColor = [],
}: Pick<ProductPreviewData, 'total' | 'variantSize' | 'variantColor'>) {
  const [quantity, setQuantity] = useState(1);
  const [size, setSize] = useState<string>();
  // The first colour is chosen from the start, while size starts empty and shows its placeholder.
  // Without colours this is undefined.
  const [color, setColor] = useState(variantColor[0]?.color);
  // A total of 3 offers the first three quantities. One that is empty, unreadable or zero counts
  // as 0, and then the whole list is offered.
  const stock = readNumber(total) ?? 0;

  return (
    <View style={styles.row}>
      <Dropdown
        label="1"
        placeholder="1"
        data={stock > 0 ? quantityProduct.slice(0, stock) : quantityProduct}
        labelField="name"
        valueField="value"
        value={quantity}
        onChange={({ value }) => setQuantity(value)}
        style={styles.choice}
      />
      {variantSize.length > 0 && (
        <Dropdown
          placeholder="Size"
          data={variantSize}
          labelField="size"
          valueField="size"
          value={size}
          onChange={(option) => setSize(option.size)}
          style={styles.choice}
        />
      )}
      {variantColor.length > 0 && (
        <Dropdown
          placeholder="Color"
          data={variantColor}
          labelField="color"
          valueField="color"
          value={color}
          onChange={(option) => setColor(option.color)}
          renderLeftIcon={() => color && <Swatch color={color} />}
          renderItem={(option) => (
            <View style={styles.option}>
              <Swatch color={option.color} />
              <Text numberOfLines={1} style={styles.name}>
                {option.color}
              </Text>
            </View>
          )}
          style={styles.choice}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  // Wide enough for the name of a colour beside its swatch.
  choice: { flexGrow: 1, flexShrink: 1, flexBasis: 130 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontSize: 15 },
  swatch: { width: 18, height: 18, borderWidth: 1, borderColor: P.line, borderRadius: 9 },
});
