import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BottomBar } from '@/market/checkout/BottomBar';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { fmtToken } from '@/market/checkout/client/payTokens';
import { AfterOrderButtons } from '@/market/checkout/done/AfterOrderButtons';
import { BigButton } from '@/money/payments/kit/BigButton';
import { Notice } from '@/ui/states/Notice';

import type { OutsidePayment } from './PayOptions';
import type { Order } from './useOrder';

interface Props {
  order: Order;
  outsidePayment: OutsidePayment | undefined;
  onPay: () => void;
}

export function PayBar({ order: { quote, quoteError, token, refresh }, outsidePayment, onPay }: Props) {
  const strings = usePack(checkoutStrings);
  const { retry } = useStrings();

  if (outsidePayment === 'paid')
    return (
      <BottomBar>
        <Notice tone="success" message={strings.orderConfirmed} />
        <AfterOrderButtons />
      </BottomBar>
    );

  if (quoteError)
    return (
      <BottomBar>
        <Notice tone="danger" message={quoteError} />
        <BigButton label={retry} icon="refresh-cw" onPress={() => void refresh()} />
      </BottomBar>
    );

  return (
    <BottomBar>
      {outsidePayment === 'awaiting' && <Notice message={strings.awaitingPayment} />}
      <BigButton
        label={quote ? fill(strings.payAmount, { amount: fmtToken(quote.totalToken, token) }) : strings.pay}
        icon="lock"
        loading={!quote}
        onPress={onPay}
      />
    </BottomBar>
  );
}
