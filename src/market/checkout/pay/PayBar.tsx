/*
 * Shows the one bottom bar that fits the state of the order. The early returns form a ranking, so
 * when several conditions hold the first one wins, and the pay button is reached when none does.
 * Nothing is kept here: the state comes in through the props, and each press goes back out through
 * a callback or the order's `refresh`.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BottomBar } from '@/market/checkout/BottomBar';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { fmtToken } from '@/market/checkout/client/payTokens';
import { AfterOrderButtons } from '@/market/checkout/done/AfterOrderButtons';
import { partnerPayStrings } from '@/market/partner/pay/partnerPayStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Notice } from '@/ui/states/Notice';

import { EMPTY_OR_PAID } from './errorText';
import type { Order } from './useOrder';

interface Props {
  order: Order;
  isPaid: boolean;
  /** Something else is open that may pay for this very cart. */
  isAwaiting: boolean;
  isPaying: boolean;
  /** Given when something that must be shipped has joined the cart since its delivery was settled. */
  onAddress?: () => void;
  /** There is one, for the others. */
  hasAddress: boolean;
  onPay: () => void;
  onPayAnyway: () => void;
}

export function PayBar({
  order: { quote, quoteError, token, refresh },
  isPaid,
  isAwaiting,
  isPaying,
  onAddress,
  hasAddress,
  onPay,
  onPayAnyway,
}: Props) {
  const strings = usePack(checkoutStrings);
  const partnerStrings = usePack(partnerPayStrings);
  const { retry } = useStrings();

  // Paid must win over everything below, since paying empties the cart and the next quote may then
  // fail with EMPTY_OR_PAID.
  if (isPaid)
    return (
      <BottomBar>
        <Notice tone="success" message={strings.orderConfirmed} />
        <AfterOrderButtons />
      </BottomBar>
    );

  // errorText returns this very constant, so comparing the text is enough. Rewording it at one
  // place alone would bring back the retry button for a cart that has nothing to pay.
  if (quoteError === EMPTY_OR_PAID)
    return (
      <BottomBar>
        <Notice tone="warning" message={quoteError} />
        <AfterOrderButtons />
      </BottomBar>
    );

  // Ranks above other quote errors, because a retry would not settle the delivery.
  if (onAddress)
    return (
      <BottomBar>
        <Notice tone="warning" message={hasAddress ? strings.cartChanged : partnerStrings.noAddress} />
        <BigButton
          title={hasAddress ? strings.checkAddress : partnerStrings.addAddress}
          icon="map-pin"
          onPress={onAddress}
        />
      </BottomBar>
    );

  // `refresh` also reloads the balances and, after a carrier problem, the carrier's offers, which
  // `requote` would not.
  if (quoteError)
    return (
      <BottomBar>
        <Notice tone="danger" message={quoteError} />
        <BigButton title={retry} icon="refresh-cw" onPress={() => void refresh()} />
      </BottomBar>
    );

  if (isAwaiting)
    return (
      <BottomBar>
        <Notice tone="warning" message={strings.awaitingPayment} />
        <BrandButton variant="ghost" title={strings.payAnyway} onPress={onPayAnyway} />
      </BottomBar>
    );

  // A new token clears the quote until its own price arrives, so the amount and its token belong
  // together.
  return (
    <BottomBar>
      <BigButton
        title={quote ? fill(strings.payAmount, { amount: fmtToken(quote.totalToken, token) }) : strings.pay}
        icon="lock"
        loading={!quote || isPaying}
        onPress={onPay}
      />
    </BottomBar>
  );
}
