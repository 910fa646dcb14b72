/*
 * Draws one ordered product as a row: picture, store, name and quantity, then whatever children
 * the caller passes at the end.
 */
import type { ReactNode } from 'react';

import { ItemThumb } from '@/market/cart/ItemThumb';
import type { OrderedProduct } from '@/market/orders/MarketOrder';
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';

/** A product that may be cancelled. */
export function EntryRow({
  entry: { product, total_qty },
  children,
}: {
  entry: OrderedProduct;
  children?: ReactNode;
}) {
  return (
    <View style={styles.row}>
      <ItemThumb uri={product.image} size={56} />
      <View style={styles.texts}>
        <Text style={sb.meta}>{product.store.name}</Text>
        <Text numberOfLines={2} style={sb.title}>
          {product.name}
        </Text>
        <Text style={sb.meta}>Q.ty: {total_qty}</Text>
      </View>
      {children}
    </View>
  );
}

/**
 * The texts take the width that the picture and the children leave, and the name is cut after two
 * lines.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
});
