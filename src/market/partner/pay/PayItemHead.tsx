/*
 * Shows the item about to be paid for, with its picture, shop, title and choice, beside a stepper
 * for the quantity. The quantity belongs to the owner: the stepper only reports the next value,
 * and the new one comes back as a prop.
 */
import { cartStrings } from '@/market/cart/cartStrings';
import { ItemThumb } from '@/market/cart/ItemThumb';
import { CART_MAX_QTY, type PartnerChoiceToBuy } from '@/market/partner/cart/PartnerCartLine';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { cs } from '@/ui/checkout/cs';
import { Stepper } from '@/ui/inputs/Stepper';
import { StyleSheet, Text, View } from '@/ui/primitives';

interface Props {
  item: PartnerChoiceToBuy;
  quantity: number;
  onQuantity: (quantity: number) => void;
  locked: boolean;
}

export function PayItemHead({ item, quantity, onQuantity, locked }: Props) {
  const { fewer, more } = usePackWithoutArabic(cartStrings);
  // The lock holds in three places: touches do not reach the stepper, a change that still arrives
  // is dropped, and the maximum falls to the present quantity. With 3 chosen the maximum is 3, so
  // there is no step up either.
  return (
    <View style={styles.row}>
      <View style={styles.item}>
        <ItemThumb uri={item.image ?? undefined} size={72} icon="shopping-bag" />
        <View style={styles.texts}>
          <Text style={cs.mono}>{item.shopName}</Text>
          <Text numberOfLines={2} style={cs.name}>
            {item.title}
          </Text>
          {item.choice ? <Text style={cs.mute}>{item.choice}</Text> : null}
        </View>
      </View>
      <View pointerEvents={locked ? 'none' : 'auto'}>
        <Stepper
          value={quantity}
          onChange={(next) => locked || onQuantity(next)}
          max={locked ? quantity : CART_MAX_QTY}
          fewer={fewer}
          more={more}
        />
      </View>
    </View>
  );
}

/**
 * Of the item's basis of 174, the picture takes 72 and the gap 12, which leaves 90 for the texts
 * before the stepper has to wrap.
 */
const styles = StyleSheet.create({
  // On a narrow phone the quantity goes below, in place of breaking the words of the name.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
  item: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 174,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  texts: { flex: 1, gap: 2 },
});
