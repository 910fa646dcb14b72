/*
 * Draws one product of an order with its details and, when a handler is given, a rating chip.
 * Pressing the product opens its page; the chip stands outside that touchable, so rating does not
 * navigate.
 */
import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { ItemThumb } from '@/market/cart/ItemThumb';
import type { GroupedLine } from '@/market/orders/orderRules';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { withColors } from '@/market/product/withColors';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Chip } from '@/ui/buttons/Chip';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';

interface Props {
  line: GroupedLine;
  /** Given while the buyer may rate the product. */
  onRate?: () => void;
}

export function OrderLineRow({ line, onRate }: Props) {
  const strings = usePack(ordersStrings);
  // `refunds` maps a refund status to the number of pieces in it. The number is printed when it is
  // below `qty`: with 3 bought and 1 refunded the text starts with `1 × `, while with all 3 it
  // names the state alone.
  const { productId, productName, productImage, variantColor, variantSize, refunds, qty } = line;
  // Travels with the product id, so that the product page is told which colour and size were
  // bought.
  const variant = { colorValue: variantColor, sizeValue: variantSize };
  // A line without a size passes on the falsy value itself, so the size label is not filled with
  // nothing.
  return (
    <View style={styles.row}>
      <Touchable
        style={styles.product}
        onPress={() => navigate(screens.productDetails, { data: { id: productId }, variant })}
      >
        <ItemThumb uri={productImage} size={56} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={cs.body}>
            {productName}
          </Text>
          <Text style={cs.mono}>
            {withColors(
              dotted(
                fill(strings.qty, { n: qty }),
                variantColor,
                variantSize && fill(strings.size, { size: variantSize }),
                line.isCancelled && strings.cancelled,
                ...Object.entries(refunds).map(
                  ([status, n]) => (n < qty ? `${n} × ` : '') + fill(strings.refundState, { status }),
                ),
              ),
            )}
          </Text>
        </View>
      </Touchable>
      {onRate && <Chip label={strings.rate} onPress={onRate} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 12 },
  product: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
});
