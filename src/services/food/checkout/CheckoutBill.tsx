/*
 * Shows what the order costs, or why it has no price. It takes everything from the checkout hook
 * and decides only which of three things to show: what is missing to the minimum order, another
 * price error, or the bill itself. The bill fills in as the quote arrives.
 */
import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { formatDistance, formatEta } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { foodCheckoutStrings } from './foodCheckoutStrings';
import type { useFoodCheckout } from './useFoodCheckout';

/** What the order comes to, and when it would arrive. */
export function CheckoutBill({ checkout }: { checkout: ReturnType<typeof useFoodCheckout> }) {
  const strings = usePack(foodCheckoutStrings);
  const { minMissing } = usePack(corvEatStrings);
  const { retry } = useStrings();
  const language = useLanguage();
  const { quote, totals, isPricing, priceError, reprice, missing, cart } = checkout;
  // Without a quote both are undefined, so neither gets a part in the caption below.
  const { distanceKm, etaMinutes } = quote ?? {};

  // This goes before the plain error, because a shortage comes with a price error too, and asking
  // again would not help. One pizza at 7.50 against a minimum of 12 gives 4.50 missing.
  if (missing > 0) {
    const whatIsMissing = fill(minMissing, { n: formatEur(missing, language) });
    return <Notice tone="danger" title={priceError} message={whatIsMissing} />;
  }
  // The hook leaves out reprice where what was asked for is gone, and then the button is left out
  // too.
  if (priceError)
    return (
      <Notice tone="danger" message={priceError}>
        {reprice && <TextButton title={retry} onPress={() => void reprice()} />}
      </Notice>
    );

  // The subtotal comes from the cart and can stand at once. Fees and total wait for the quote,
  // since before it they would be shown too low.
  return (
    <FramedCard>
      <Line label={strings.subtotal} value={formatEur(totals.subtotal, language)} />
      {quote && <Line label={strings.deliveryLabel} value={formatEur(totals.delivery, language)} />}
      {quote && <Line label={strings.serviceFee} value={formatEur(totals.service ?? 0, language)} />}
      {isPricing && <Typography variant="caption">{strings.quoteLoading}</Typography>}
      {quote && <Line strong label={strings.total} value={formatEur(totals.total, language)} />}
      <Typography variant="caption">
        {dotted(
          etaMinutes !== undefined && fill(strings.etaAbout, { eta: formatEta(etaMinutes) }),
          distanceKm !== undefined && `${strings.distance} ${formatDistance(distanceKm, language)}`,
          cart.demo && strings.testOrderNoCharge,
        )}
      </Typography>
    </FramedCard>
  );
}
