/*
 * Lays out a list row for an outside item: a thumbnail on the left, the shop's name on the right
 * and the caller's children beneath it.
 */
import type { ReactNode } from 'react';

import { ItemThumb } from '@/market/cart/ItemThumb';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  image?: string | null;
  shopName: string;
  /**
   * Only names the row for assistive technology. It isn't drawn, so the children must show it.
   */
  title: string;
  children: ReactNode;
}

/** An item of an outside shop in a list, with whatever the list says of it. */
export function ShopItemRow({ image, shopName, title, children }: Props) {
  return (
    <View role="group" aria-label={title} style={styles.row}>
      <ItemThumb uri={image ?? undefined} size={64} icon="shopping-bag" />
      <View style={styles.texts}>
        <Text style={cs.mono}>{shopName}</Text>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: P.line,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 3 },
});
