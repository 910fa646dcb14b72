/*
 * Draws one product of the inventory with its picture, name, store and what is left, and a button
 * that asks the screen to open the adjusting sheet. The count comes from the list's item, unless
 * the product, which the card reads itself, turns out to be stocked by variant.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { hasVariantStock, stockLeft } from '@/market/product/variantRules';
import { sb } from '@/seller/kit/sb';
import { useProductOfRow } from '@/seller/products/useProductOfRow';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';

import type { InventoryItem } from './InventoryItem';
import { inventoryStrings } from './inventoryStrings';

interface Props {
  item: InventoryItem;
  /**
   * A new value makes the card read its product again, as the list alone would not bring the stock
   * of the variants.
   */
  refreshCount: number;
  onUpdate: () => void;
}

export function ProductCard({ item, refreshCount, onUpdate }: Props) {
  const { update } = useStrings();
  const strings = usePack(inventoryStrings);
  const product = useProductOfRow(item.id, refreshCount);
  // Until the product has been read, the item's own count stands in. With seven sizes of 3 each it
  // then becomes 21. Zero is drawn like any other number; only an undefined count, for goods that
  // are not counted, leaves the line out.
  const left = product && hasVariantStock(product) ? stockLeft(product) : item.remained;
  return (
    <View style={[sb.card, sb.row, styles.card]}>
      <UIImage source={{ uri: item.image }} standIn="picture" style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={sb.title}>
          {item.name}
        </Text>
        {left !== undefined && <Text style={sb.mono}>{fill(strings.available, { n: left })}</Text>}
        {item.storeName ? (
          <Text numberOfLines={2} style={sb.meta}>
            {item.storeName}
          </Text>
        ) : null}
      </View>
      <BrandButton
        small
        variant="secondary"
        title={update}
        accessibilityLabel={`${update}: ${item.name}`}
        onPress={onUpdate}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexWrap: 'wrap', gap: 12 },
  picture: { width: 64, height: 64, borderRadius: 12 },
  // Where large letters leave less, the button goes below.
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 85, gap: 3 },
});
