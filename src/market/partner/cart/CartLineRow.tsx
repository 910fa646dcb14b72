/*
 * Shows one cart line with its price and the controls to change, buy or remove it. Quantity and
 * removal go straight to the cart store, while buying is left to the parent, which owns the pay
 * sheet.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { priceText } from '@/market/partner/client/partnerPrices';
import { ShopItemRow } from '@/market/partner/ShopItemRow';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { Stepper } from '@/ui/inputs/Stepper';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { removeFromCart, setCartQty } from './partnerCart';
import { CART_MAX_QTY, type PartnerCartLine } from './PartnerCartLine';
import { partnerCartStrings } from './partnerCartStrings';

/**
 * The price shown is for one unit and doesn't grow with the quantity. The stepper runs from 0 to
 * CART_MAX_QTY, so setCartQty must also handle 0.
 */
export function CartLineRow({ line, onBuy }: { line: PartnerCartLine; onBuy: () => void }) {
  const common = useStrings();
  const strings = usePack(partnerCartStrings);
  // The key joins product and variant, so two variants of one product are separate lines, and a
  // change here touches just one of them.
  const { key, qty, title } = line;

  return (
    <ShopItemRow image={line.image} shopName={line.shopName} title={title}>
      <Text numberOfLines={2} style={cs.body}>
        {title}
      </Text>
      {line.choice ? <Text style={cs.mute}>{line.choice}</Text> : null}
      <Text style={cs.name}>{priceText(line).main}</Text>
      <View style={styles.controls}>
        <Stepper
          value={qty}
          onChange={(next) => void setCartQty(key, next)}
          min={0}
          max={CART_MAX_QTY}
          fewer={strings.decrease}
          more={strings.increase}
        />
        <BrandButton small variant="secondary" title={strings.shopCartBuyOne} onPress={onBuy} />
      </View>
      <TextButton title={common.remove} onPress={() => void removeFromCart(key)} />
    </ShopItemRow>
  );
}

const styles = StyleSheet.create({
  controls: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
