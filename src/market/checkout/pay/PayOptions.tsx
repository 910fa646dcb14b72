import { bfErrorKey, useBlackFridayStrings } from '@/config/season/seasonTexts';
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
  const saleText = useBlackFridayStrings();
  const option = { body: () => order.input, mayPay, disabled };

  /** What stops every order is told here, since no way to pay outside does so. */
  async function mayPay() {
    const promo = order.quote?.promo;
    if (order.code && promo && !promo.applied) {
      toast.show(saleText(bfErrorKey(promo.reason)), toast.LONG);
      return false;
    }
    const isDue = order.readPrice().then(
      () => true,
      (error) => !isVerdict(error),
    );
    if (!(await Promise.all([outside.mayPay(), isDue])).every(Boolean)) return false;
    const { cartdata } = await CheckoutApi.cart();
    if (isOrderAsSeen(cartdata, items)) return true;
    onChanged();
    void order.requote();
    return false;
  }

  // Money that only reached the balance has bought nothing yet.
  function onCredited({ creditedToBalance }: { creditedToBalance?: boolean }) {
    if (creditedToBalance) return void order.refresh();
    outside.notePaid();
    void getCartItems();
  }

  function onInvoice(invoice: BtcInvoice) {
    void outside.readInvoices();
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
