import { usePack } from '@/i18n/usePack';
import { priceText } from '@/market/partner/client/partnerPrices';
import { ShopItemRow } from '@/market/partner/ShopItemRow';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { removeFromCart, setCartQty } from './partnerCart';
import { CART_MAX_QTY, type PartnerCartLine } from './PartnerCartLine';
import { partnerCartStrings } from './partnerCartStrings';

export function CartLineRow({ line, onBuy }: { line: PartnerCartLine; onBuy: () => void }) {
  const strings = usePack(partnerCartStrings);
  const { key, qty, title } = line;
  const change = (next: number) => () => void setCartQty(key, next);

  return (
    <ShopItemRow image={line.image} shopName={line.shopName} title={title}>
      <Text numberOfLines={2} style={cs.body}>
        {title}
      </Text>
      {line.choice ? <Text style={cs.mute}>{line.choice}</Text> : null}
      <Text style={cs.name}>{priceText(line).main}</Text>
      <View style={styles.controls}>
        <View style={styles.stepper}>
          <IconButton
            icon={qty > 1 ? 'minus' : 'trash-2'}
            label={qty > 1 ? strings.decrease : strings.shopCartRemove}
            size={16}
            onPress={change(qty - 1)}
          />
          <Text aria-live="polite" style={cs.name}>
            {qty}
          </Text>
          <IconButton
            icon="plus"
            label={strings.increase}
            size={16}
            disabled={qty >= CART_MAX_QTY}
            onPress={change(qty + 1)}
          />
        </View>
        <BrandButton small variant="secondary" title={strings.shopCartBuyOne} onPress={onBuy} />
      </View>
      <TextButton title={strings.shopCartRemove} onPress={() => void removeFromCart(key)} />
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
  stepper: { flexDirection: 'row', alignItems: 'center', borderRadius: 999, backgroundColor: P.surfaceAlt },
});
