/*
 * Shows one cart line with its price, and below it a row for each shipping option of its product.
 * The card keeps no state: `chosen` comes from the parent and a tap goes back through `onChoose`,
 * so a row is checked only after the parent has taken the choice over.
 */
import { usePack } from '@/i18n/usePack';
import type { CartItem } from '@/market/cart/CartItem';
import { imageOf, unitPrice } from '@/market/cart/cartRules';
import { ItemMedia } from '@/market/cart/ItemMedia';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { ChoiceRow } from '@/market/checkout/ChoiceRow';
import { type DhlProduct, dhlPrice } from '@/market/checkout/client/CheckoutAddressData';
import { toUsd } from '@/money/region/fiat';
import { useRates } from '@/money/region/useRates';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { dollarText, TokenPrice } from './TokenPrice';

const PICTURE_SIZE = 72;

interface Props {
  data: CartItem;
  options: DhlProduct[];
  /**
   * Undefined when the product has no options to start from.
   */
  chosen: DhlProduct | undefined;
  onChoose: (option: DhlProduct) => void;
}

export function ShippingProductCard({ data, options, chosen, onChoose }: Props) {
  const strings = usePack(checkoutStrings);
  // The product's price is in its own currency and needs these rates to become dollars, while the
  // option prices below go to `TokenPrice` as dollars already.
  const rates = useRates();

  // Rows compare product codes, not objects, so an equal option from another copy of the data is
  // still checked. An option without a name shows its code. `spokenDetail` repeats the price as
  // plain text, because `detail` is an element.
  return (
    <FramedCard style={styles.card}>
      <View style={styles.product}>
        <ItemMedia uri={imageOf(data)} size={PICTURE_SIZE} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={cs.name}>
            {data.product.name}
          </Text>
          <TokenPrice dollars={toUsd(unitPrice(data), data.product.currency, rates)} token={data.currency} />
        </View>
      </View>
      {data.shippingType !== 'Personal' && <Text style={cs.mute}>{strings.choosShipingMethod}</Text>}
      {options.map((option) => (
        <ChoiceRow
          key={option.productCode}
          title={option.productName ?? option.productCode}
          detail={<TokenPrice dollars={dhlPrice(option)} token={data.currency} />}
          spokenDetail={dollarText(dhlPrice(option))}
          checked={option.productCode === chosen?.productCode}
          onChoose={() => onChoose(option)}
        />
      ))}
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  product: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
