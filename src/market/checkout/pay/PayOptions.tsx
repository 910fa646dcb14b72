/*
 * Lists the ways to pay for the cart: the buyer's balances, a card, a bank transfer and a bitcoin
 * invoice. The three outside ways share one `option`, whose `mayPay` must agree before money is
 * asked for outside the balance. It checks that no other payment is open, then that the cart and
 * its price are still those on show. What comes back through `onCredited` and `onInvoice` either
 * marks the order as paid or merely refreshes it.
 */
import { isVerdict } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import type { CartItem } from '@/market/cart/CartItem';
import { getCartItems } from '@/market/catalogue/cartEntries';
import { StripePayOption } from '@/market/checkout/card/StripePayOption';
import { CART } from '@/market/checkout/CART';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import { isCredited, type BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { BalanceOptions } from './BalanceOptions';
import { isOrderAsSeen } from './isOrderAsSeen';
import { isSamePrice, type Price } from './isSamePrice';
import { isCodeRefused, useChangeText } from './useChangeText';
import type { Order } from './useOrder';
import { ORDER_KIND, type OutsidePayment } from './useOutsidePayment';

interface Props {
  order: Order;
  /** Those on show. */
  items: readonly CartItem[];
  /** Nothing was paid, because the cart holds other items by now. */
  onChanged: () => unknown;
  disabled: boolean;
  /** The outside options stay mounted then, because their sheets hold the receipt. */
  isPaid: boolean;
  outside: OutsidePayment;
}

export function PayOptions({ order, items, onChanged, disabled, isPaid, outside }: Props) {
  const strings = usePack(checkoutStrings);
  const changeText = useChangeText(order.code);
  // The outside ways get `input` rather than `body`, because `payWith` names a balance.
  const option = { body: () => order.input, mayPay, disabled };

  /** What stops every order is told here, since no way to pay outside does so. */
  function isPriceAsSeen(now: Price) {
    // The refused code needs its own check: isSamePrice looks for a discount lost since the price
    // was shown, so a code refused both then and now would pass it.
    if (!isCodeRefused(order.code, now.quote) && isSamePrice(now, { quote: order.quote, items })) return true;
    toast.show(changeText(now.quote), toast.LONG);
    return false;
  }

  async function mayPay() {
    // A verdict from the server yields undefined and stops the payment. After any other failure,
    // or an empty answer, the quote on show stands in.
    const reading = order.readPrice().then(
      (now) => now ?? order.quote,
      (error) => (isVerdict(error) ? undefined : order.quote),
    );
    const [isFree, quote] = await Promise.all([outside.mayPay(), reading]);
    if (!isFree || !quote) return false;
    // The cart is read after the price, so that a change made while the price was being worked out
    // is still noticed.
    const { cartdata } = await CheckoutApi.cart();
    // Each check shows its own toast when it fails, and `&&` keeps the buyer from getting two.
    if (isOrderAsSeen(cartdata, items) && isPriceAsSeen({ quote, items: cartdata })) return true;
    onChanged();
    void order.requote();
    return false;
  }

  // Money that only reached the balance has bought nothing yet.
  function onCredited({ creditedToBalance }: { creditedToBalance?: boolean }) {
    if (creditedToBalance) return void order.refresh();
    // Noting the payment first turns off `isAwaiting` and the balance options without waiting for
    // the cart to be read again.
    outside.notePaid();
    void getCartItems();
  }

  function onInvoice(invoice: BtcInvoice) {
    void outside.readInvoices();
    // A 'credited' invoice says itself whether the money went to the balance. One that isCredited
    // accepts in another state is taken as balance money, so it does not mark the order as paid.
    if (invoice.state === 'credited') onCredited(invoice);
    else if (isCredited(invoice)) onCredited({ creditedToBalance: true });
  }

  return (
    <>
      <SectionTitle title={strings.payWith} />
      <View style={styles.options}>
        {!isPaid && <BalanceOptions order={order} />}
        <StripePayOption {...option} onCredited={onCredited} />
        <BankPayOption {...option} what={CART} kind={ORDER_KIND} />
        <BtcPayOption {...option} what={CART} kind={ORDER_KIND} onChange={onInvoice} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ options: { gap: 10 } });
