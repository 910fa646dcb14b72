/*
 * Draws the checkout form: the dishes, the delivery address with a note for the courier, the bill,
 * the choice of balance and the button that orders. All state and rules come from useFoodCheckout,
 * and this component only decides which parts appear. An address leads to a quote, and the quote
 * enables the button and brings up the balances. A cart without lines gets a screen of its own.
 */
import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { BalanceOptions } from '@/market/checkout/pay/BalanceOptions';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { AddressSheet } from '@/services/address/AddressSheet';
import { useAddressText } from '@/services/address/useAddressText';
import { TestBadge } from '@/services/embed/TestBadge';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { foodOrderStrings } from '@/services/food/orders/foodOrderStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { Icon } from '@/ui/icons/Icon';
import { BrandField } from '@/ui/inputs/BrandField';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Notice } from '@/ui/states/Notice';
import { P } from '@/ui/theme/P';

import { CartLineRow } from './CartLineRow';
import { CheckoutBill } from './CheckoutBill';
import { foodCheckoutStrings } from './foodCheckoutStrings';
import { MAX_COURIER_NOTE, useFoodCheckout } from './useFoodCheckout';

export function CorvEatCheckout() {
  const strings = usePack(foodCheckoutStrings);
  const { payWith } = usePack(checkoutStrings);
  const { addressTitle, demoBadge } = usePack(corvEatStrings);
  const { findRestaurant } = usePack(foodOrderStrings);
  const language = useLanguage();
  const sheet = useSheet();
  // One checkout serves the form, the bill and the button, so that the price shown is the one that
  // payment.pay checks before it sends.
  const checkout = useFoodCheckout();
  const { cart, address, quote, totals, choice, note, orderError, payment } = checkout;
  const addressText = useAddressText(address);

  // This return stands after all the hooks, so that their order is the same with and without
  // dishes. The payment is handed to this screen as well, because the cart empties while it is
  // still finishing.
  if (cart.lines.length === 0)
    return (
      // The cart is empty once it is ordered, a moment before the order opens.
      <BrandScreen eyebrow="CorvEat" title={strings.checkoutTitle} sending={payment}>
        <EmptyState
          icon="shopping-bag"
          title={strings.emptyCart}
          action={{ label: findRestaurant, onPress: () => navigate(screens.corvEatHome) }}
        />
      </BrandScreen>
    );

  // Without a quote the button is disabled and an ellipsis stands for the total. A test order
  // needs the quote too, but names no total and offers no balances, since the hook sends no
  // payWith for it. The bill waits for an address, because nothing can be priced before there is
  // one.
  return (
    <BrandScreen
      eyebrow={dotted('CorvEat', cart.restaurantName)}
      title={strings.checkoutTitle}
      sending={payment}
      footer={
        <>
          {orderError && <Notice tone="danger" message={orderError} />}
          <BigButton
            title={
              cart.demo
                ? strings.placeTestOrder
                : fill(strings.placeOrder, { total: quote ? formatEur(totals.total, language) : '…' })
            }
            loading={payment.busy}
            disabled={!quote}
            onPress={payment.pay}
          />
        </>
      }
    >
      {cart.demo && <TestBadge label={demoBadge} />}
      <FramedCard style={styles.card}>
        {cart.lines.map((line) => (
          <CartLineRow key={line.key} line={line} />
        ))}
      </FramedCard>
      <SectionTitle title={addressTitle} />
      <FramedCard style={styles.card}>
        <ListRow
          title={address ? addressText : strings.chooseAddressFirst}
          leading={<Icon name="map-pin" color={P.redText} />}
          chevron
          onPress={sheet.open}
        />
        <BrandField
          placeholder={strings.notesPlaceholder}
          value={note}
          maxLength={MAX_COURIER_NOTE}
          onChangeText={checkout.setNote}
        />
      </FramedCard>
      <View style={styles.bill}>{address && <CheckoutBill checkout={checkout} />}</View>
      {!cart.demo && quote && (
        <View style={styles.options}>
          <SectionTitle title={payWith} />
          <BalanceOptions order={choice} texts={strings} />
        </View>
      )}
      <AddressSheet
        {...sheet.props}
        near={address}
        onPick={(next) => {
          // The checkout's own setter is used and not the store's, because it decides what becomes
          // of the note: the first address takes over what was already written, while a later one
          // does not.
          checkout.setAddress(next);
          sheet.close();
        }}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 10, gap: 4 },
  bill: { marginTop: 20 },
  options: { gap: 10 },
});
