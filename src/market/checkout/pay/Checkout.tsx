/*
 * Runs the payment step, joining the order with its quote, a payment made outside and the placing
 * of the order. The cart handed over by the route fills the screen first and the server's cart
 * replaces it once loaded. Both ways to pay feed isPaid and isLocked, which freeze the choices and
 * stop further reloads. The pay bar calls placing.askToConfirm, and the actual payment starts from
 * the confirmation sheet, which works on the same order and placing objects.
 */
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { endCartNote } from '@/market/cart/cartNote';
import { AddressConatiner } from '@/market/checkout/AddressConatiner';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { CheckoutDriveSection } from '@/market/delivery/CheckoutDriveSection';
import { CheckoutShippoSection } from '@/market/delivery/CheckoutShippoSection';
import { useFiat } from '@/money/region/useFiat';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { CheckoutHeader } from '@/ui/checkout/CheckoutHeader';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet, View } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { Notice } from '@/ui/states/Notice';

import { BlackFridayCheckoutCode } from './BlackFridayCheckoutCode';
import { ConfirmPaymentSheet } from './ConfirmPaymentSheet';
import { hasUnsettledDelivery } from './hasUnsettledDelivery';
import { OrderItemRow } from './OrderItemRow';
import { OrderTotals } from './OrderTotals';
import { PayBar } from './PayBar';
import { PayOptions } from './PayOptions';
import { useOrder } from './useOrder';
import { useOutsidePayment } from './useOutsidePayment';
import { usePlaceOrder } from './usePlaceOrder';

export function Checkout() {
  const { addressData, cartData } = useRouteParams(screens.checkout);
  const strings = usePack(checkoutStrings);
  const { format } = useFiat();
  // Built from the route's cart, with an empty list when the route brought none.
  const order = useOrder(addressData, cartData?.cartdata ?? []);
  // Has to come before usePlaceOrder, which receives outside.mayPay.
  const outside = useOutsidePayment();
  // The server prices the cart that it holds, which may have changed since this one was handed on.
  const cart = useLoad(['order-cart'], CheckoutApi.cart);
  // A loaded cart wins even when it is empty: if the route brought 3 lines and the server holds 0,
  // no rows are shown. With neither cart the list is empty too.
  const items = (cart.data ?? cartData)?.cartdata ?? [];
  const placing = usePlaceOrder(order, items, outside.mayPay);
  const { delivery, quote } = order;
  // The screen stays below the thanks, so Back must not find it asking to be paid again.
  const isPaid = placing.isPlaced || outside.isPaid;
  // Tied to isPaid and not to one way of paying, so an outside payment ends the note as well.
  useOnChange(isPaid, endCartNote);
  // Covers a payment that is running, done or awaited. The code and the pay options are frozen
  // meanwhile, as a change would alter the order being paid for.
  const isLocked = placing.paying || isPaid || outside.isAwaiting;
  // Coming back to the screen, a changed quote error, the sheet opening or closing and a changed
  // placing error each reload the cart. The isPaid guard matters in all of them: a reload after
  // payment would replace the paid rows with whatever the server's cart holds by then.
  useOnReturn(useIsWatched(), () => isPaid || cart.reload());
  useOnChange(order.quoteError, () => isPaid || cart.reload());
  useOnChange(placing.sheet.visible, () => isPaid || cart.reload());
  useOnChange(placing.error, () => isPaid || cart.reload());
  // Its money has bought this very cart, or is on the balance.
  useOnChange(outside.isAwaiting, () => isPaid || outside.isAwaiting || order.refresh());
  // Judged only on the server's cart, so it is false until that has loaded, and false again once
  // the order is paid. While true, it disables the pay options and gives the pay bar a way back to
  // the address step with the fresh cart.
  const lacksDelivery =
    !isPaid && cart.data !== undefined && hasUnsettledDelivery(cart.data, addressData, cartData);
  // Opening the sheet reloads the cart, and that reload may be what reveals the unsettled
  // delivery; the sheet then closes before the member confirms.
  useOnChange(lacksDelivery, () => lacksDelivery && placing.sheet.close());

  return (
    <View style={cs.screen}>
      <CheckoutHeader title={strings.payment} step={2} />
      {/* A tap on a way to pay first ends the typing of a discount code, so that it counts. */}
      <FormScrollView keyboardShouldPersistTaps="never" contentContainerStyle={[cs.pad, styles.content]}>
        {addressData.digitalOnly ? (
          <Notice icon="download" message={strings.digitalDelivery} />
        ) : (
          <AddressConatiner addressData={addressData} onPressEditAddress={goBack} />
        )}
        <SectionTitle title={strings.yourOrder} />
        <FramedCard style={styles.items}>
          {items.map((item) => (
            <OrderItemRow key={item.id} item={item} delivery={delivery} isLast={item === items.at(-1)} />
          ))}
        </FramedCard>
        <OrderTotals order={order} />
        <CheckoutDriveSection drive={delivery.drive} />
        <CheckoutShippoSection
          sp={delivery.shippo}
          formatUsd={format}
          hiddenStoreIds={delivery.courierStoreIds}
        />
        <BlackFridayCheckoutCode
          code={order.code}
          promo={quote?.promo}
          disabled={isLocked}
          formatUsd={format}
          onApply={order.setCode}
          onRemove={() => order.setCode('')}
        />
        <PayOptions
          order={order}
          items={items}
          onChanged={cart.reload}
          disabled={isLocked || !quote || lacksDelivery}
          isPaid={isPaid}
          outside={outside}
        />
      </FormScrollView>
      <PayBar
        order={order}
        isPaid={isPaid}
        isAwaiting={outside.isAwaiting}
        isPaying={placing.paying}
        onAddress={lacksDelivery ? () => navigate(screens.address, { data: cart.data }) : undefined}
        hasAddress={!addressData.digitalOnly}
        onPayAnyway={outside.payAnyway}
        onPay={placing.askToConfirm}
      />
      <ConfirmPaymentSheet order={order} placing={placing} />
    </View>
  );
}

/**
 * Stands after cs.pad in the style list, so its values win where both set the same padding.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 4, paddingBottom: 24 },
  items: { marginBottom: 14, paddingVertical: 2 },
});
