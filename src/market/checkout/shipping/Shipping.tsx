/*
 * Lets the buyer pick one carrier option per product and hands the result to the checkout screen.
 * The starting picks come from `firstChoices`, and taps on the product cards then replace them in
 * local state. The address data of the route stays untouched until the buyer goes on, when
 * `recordChoices` makes a copy with the picks in it.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { AddressConatiner } from '@/market/checkout/AddressConatiner';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { type DhlProduct, dhlPrice } from '@/market/checkout/client/CheckoutAddressData';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BigButton } from '@/ui/buttons/BigButton';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { P } from '@/ui/theme/P';

import { firstChoices, recordChoices } from './shippingChoices';
import { ShippingProductCard } from './ShippingProductCard';
import { dollarText } from './TokenPrice';

const TITLE = 'Shipping';

export function Shipping() {
  const { addressData, cartData } = useRouteParams(screens.shipping);
  const { next } = useStrings();
  const strings = usePack(checkoutStrings);
  // Without a cart there are no cards and no choices, and `sPrice` starts at 0.
  const items = cartData?.cartdata ?? [];
  // The function runs on the first render only, so later renders don't reset the picks. Choices
  // and price share one state and so change together.
  const [{ choices, sPrice }, setChosen] = useState(() => firstChoices(items, addressData));

  // Replaces this product's pick and keeps the others. `sPrice` becomes the price of the option
  // just tapped, not a sum: 14 after 6.5 gives 14. Building on `now` keeps both of two quick taps.
  const handleProductSelect = (productId: string, option: DhlProduct) =>
    setChosen((now) => ({ choices: { ...now.choices, [productId]: option }, sPrice: dhlPrice(option) }));
  const goOn = () =>
    navigate(screens.checkout, { addressData: recordChoices(addressData, choices), cartData, sPrice });

  // Cards are keyed by cart line but choices by product id, so two lines of one product share a
  // pick. The flat rate is only shown, not chosen, and a rate of 0 hides it.
  return (
    <BrandScreen title={TITLE}>
      <View style={styles.column}>
        <AddressConatiner addressData={addressData} onPressEditAddress={goBack} />
        {items.map((item) => (
          <ShippingProductCard
            key={item.id}
            data={item}
            options={addressData.productData[item.productId]?.productDhl ?? []}
            chosen={choices[item.productId]}
            onChoose={(option) => handleProductSelect(item.productId, option)}
          />
        ))}
        {addressData.shippingRate ? (
          <FramedCard style={styles.flatRate}>
            <Icon type="MaterialIcons" name="radio-button-checked" color={P.redText} />
            <Text style={[cs.body, styles.grow]}>{strings.personal}</Text>
            <Text style={cs.name}>{dollarText(addressData.shippingRate)}</Text>
          </FramedCard>
        ) : null}
        <View style={styles.next}>
          <BigButton title={next} icon="arrow-right" onPress={goOn} />
        </View>
      </View>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  column: { gap: 14 },
  flatRate: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1 },
  next: { width: '50%', alignSelf: 'flex-end' },
});
