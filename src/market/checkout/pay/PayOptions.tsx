import { usePack } from '@/i18n/usePack';
import type { PaymentSession } from '@/market/checkout/card/PaymentSession';
import { StripePayOption } from '@/market/checkout/card/StripePayOption';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import { SectionTitle } from '@/money/payments/kit/SectionTitle';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

import { PayOption } from './PayOption';
import type { Order } from './useOrder';

/** "paid": the order is booked. "awaiting": a transfer or an invoice for it is open. */
export type OutsidePayment = 'paid' | 'awaiting';

interface Props {
  order: Order;
  disabled: boolean;
  onOutsidePayment: (state: OutsidePayment) => void;
}

export function PayOptions({ order, disabled, onOutsidePayment }: Props) {
  const strings = usePack(checkoutStrings);
  const { token, balances } = order;
  const outside = { body: () => order.input, disabled };
  const transfer = { ...outside, kind: 'zibbo', onCreated: () => onOutsidePayment('awaiting') };

  function onCredited({ creditedToBalance }: PaymentSession) {
    // Money that only reached the balance has bought nothing yet.
    if (creditedToBalance) void order.refresh();
    else onOutsidePayment('paid');
  }

  return (
    <>
      <SectionTitle title={strings.payWith} />
      <View style={styles.options}>
        <PayOption token="rAVUD" order={order} />
        <PayOption token="vCVQ" order={order} />
        {(Boolean(balances.GIFT) || token === 'GIFT') && <PayOption token="GIFT" order={order} />}
        {order.isShort(token) && (
          <Notice tone="warning" message={strings.short}>
            {token !== 'GIFT' && (
              <TextButton
                title={strings.topUp}
                onPress={() =>
                  navigate(screens.corvantaPayHome, { action: token === 'vCVQ' ? 'packages' : 'topup' })
                }
              />
            )}
          </Notice>
        )}
        <StripePayOption {...outside} onCredited={onCredited} />
        <BankPayOption {...transfer} />
        <BtcPayOption {...transfer} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ options: { gap: 10 } });
