import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { payAmountLabel } from '@/market/partner/client/partnerPrices';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Notice } from '@/ui/states/Notice';

import { partnerPayStrings } from './partnerPayStrings';
import type { PartnerPayment } from './usePartnerPayment';

interface Props {
  payment: PartnerPayment;
  /** A transfer or an invoice from an earlier visit may pay for this very item. */
  isAwaiting: boolean;
  disabled: boolean;
  onPayAnyway: () => void;
  onDone: () => void;
}

export function PayFooter({ payment, isAwaiting, disabled, onPayAnyway, onDone }: Props) {
  const strings = usePack(partnerPayStrings);
  const { awaitingPayment, payAnyway } = usePack(checkoutStrings);
  const { Done, retry } = useStrings();
  const { quote, problem, payToken, isPaid, isUnsettled, covers, requote, pay } = payment;

  if (isPaid) return <BigButton title={Done} onPress={onDone} />;
  if (problem && !problem.offersSite && !problem.isFinal)
    return <BigButton title={retry} icon="refresh-cw" onPress={() => void requote()} />;
  if (isAwaiting && !isUnsettled)
    return (
      <>
        <Notice tone="warning" message={awaitingPayment} />
        <BrandButton variant="ghost" title={payAnyway} onPress={onPayAnyway} />
      </>
    );

  const amount = quote && payAmountLabel(quote.amounts[payToken], payToken, strings.giftCards);
  return (
    <BigButton
      title={amount ? fill(strings.pay, { amount }) : strings.title}
      icon="lock"
      loading={payment.paying || payment.isRequoting}
      // The balance may be short because this very order was paid from it. The bill of what has gone stays on show.
      disabled={disabled || !(isUnsettled || (!problem && covers(payToken)))}
      onPress={pay}
    />
  );
}
