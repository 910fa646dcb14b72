import { usePack } from '@/i18n/usePack';
import { getCartItems } from '@/market/catalogue/cartEntries';
import { StripePayOption } from '@/market/checkout/card/StripePayOption';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import { isCredited, type BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet, View } from '@/ui/primitives';

import { BalanceOptions } from './BalanceOptions';
import type { Order } from './useOrder';
import { ORDER_KIND, type OutsidePayment } from './useOutsidePayment';

interface Props {
  order: Order;
  disabled: boolean;
  /** The outside options stay mounted then, because their sheets hold the receipt. */
  isPaid: boolean;
  onOutsidePayment: (state: OutsidePayment) => void;
}

export function PayOptions({ order, disabled, isPaid, onOutsidePayment }: Props) {
  const strings = usePack(checkoutStrings);
  const outside = { body: () => order.input, disabled };
  const transfer = { ...outside, kind: ORDER_KIND, onCreated: () => onOutsidePayment('awaiting') };

  function onCredited({ creditedToBalance }: { creditedToBalance?: boolean }) {
    // Money that only reached the balance has bought nothing yet.
    onOutsidePayment(creditedToBalance ? 'none' : 'paid');
    void (creditedToBalance ? order.refresh() : getCartItems());
  }

  function onInvoice(invoice: BtcInvoice) {
    if (invoice.state === 'credited') onCredited(invoice);
    else if (isCredited(invoice)) onCredited({ creditedToBalance: true });
    else if (invoice.state === 'expired') onOutsidePayment('none');
  }

  return (
    <>
      <SectionTitle title={strings.payWith} />
      <View style={styles.options}>
        {!isPaid && <BalanceOptions order={order} />}
        <StripePayOption {...outside} onCredited={onCredited} />
        <BankPayOption {...transfer} />
        <BtcPayOption {...transfer} onChange={onInvoice} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ options: { gap: 10 } });
