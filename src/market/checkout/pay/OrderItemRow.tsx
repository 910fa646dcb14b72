/*
 * Draws one cart line of the order with its picture, variant, quantity and amount, a note on how
 * it is delivered and, where they apply, the DHL services to choose from. The choice is not kept
 * here: a tap goes to delivery.pickDhl, and the checked row is read back from the delivery input.
 */
import type { CartItem } from '@/market/cart/CartItem';
import { amountOf, imageOf } from '@/market/cart/cartRules';
import { cartTexts } from '@/market/cart/cartTexts';
import { ItemThumb } from '@/market/cart/ItemThumb';
import { ChoiceRow } from '@/market/checkout/ChoiceRow';
import { dhlPrice } from '@/market/checkout/client/CheckoutAddressData';
import { CORVANTA_DRIVE } from '@/market/checkout/client/shippingMethods';
import { DriveItemNote, ItemNote, ShippoItemNote } from '@/market/delivery/ItemNote';
import { withColors } from '@/market/product/withColors';
import { useFiat } from '@/money/region/useFiat';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import type { Delivery } from './useDelivery';

const PICTURE_SIZE = 56;

interface Props {
  item: CartItem;
  delivery: Delivery;
}

/**
 * The first match wins. Drive is looked up by product and Shippo by store, so a product covered by
 * drive shows that note even if its store has a Shippo option. With no match and no 'Personal'
 * shipping there is no note.
 */
function DeliveryNote({ item, delivery: { drive, shippo, productData } }: Props) {
  const option = shippo.optionOf(item.storeId);
  if (drive.storeOfProduct(item.productId)) return <DriveItemNote />;
  if (option) return <ShippoItemNote option={option} />;
  return productData[item.productId]?.shipping === 'Personal' ? (
    <ItemNote icon="truck" text=" Shipped by the seller" />
  ) : null;
}

/** English in every language. */
export function OrderItemRow({ item, delivery, isLast }: Props & { isLast: boolean }) {
  const { format } = useFiat();
  // A line without total_qty counts as one piece and reads "QTY 1".
  const { productId, product, total_qty = 1 } = item;
  const variant = cartTexts.variant(item);
  // May be missing for a product; the row then shows no DHL choices.
  const info = delivery.productData[productId];
  // The first entry of shippingMethods maps product ids to the chosen method.
  const method = delivery.input.shippingMethods[0]?.[productId];
  // Choosing CORVANTA_DRIVE for the product hides its DHL services.
  const options = info?.shipping === 'Dhl' && method !== CORVANTA_DRIVE ? info.productDhl : [];

  // The amount is formatted from the product's currency, while DHL prices are written in dollars:
  // 12.5 becomes "$12.50", and a price of 0 leaves the value out. A service without a name shows
  // its code.
  return (
    <View style={[styles.item, !isLast && brand.rowDivider]}>
      <View style={styles.row}>
        <ItemThumb uri={imageOf(item)} size={PICTURE_SIZE} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={cs.name}>
            {product.name}
          </Text>
          {variant !== '' && <Text style={cs.mute}>{withColors(variant)}</Text>}
          <Text style={cs.mono}>{`QTY ${total_qty} · ${format(amountOf(item), product.currency)}`}</Text>
          <DeliveryNote item={item} delivery={delivery} />
        </View>
      </View>
      {options.map((option) => (
        <ChoiceRow
          key={option.productCode}
          title={`DHL · ${option.productName ?? option.productCode}`}
          value={dhlPrice(option) ? `$${dhlPrice(option).toFixed(2)}` : undefined}
          checked={option.productCode === method}
          onChoose={() => delivery.pickDhl(productId, option.productCode)}
        />
      ))}
    </View>
  );
}

/**
 * flex 1 gives the texts the width left beside the picture, so long names wrap there.
 */
const styles = StyleSheet.create({
  item: { gap: 6, paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
});
