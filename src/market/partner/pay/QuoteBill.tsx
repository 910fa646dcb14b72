/*
 * Shows what a quote costs, line by line, in a framed card with a muted hint below. Nothing is
 * added up here: each amount, the total included, is taken from the quote and formatted in the
 * quote's own currency.
 */
import { usePack } from '@/i18n/usePack';
import { money } from '@/market/partner/client/partnerPrices';
import type { PartnerQuote } from '@/market/partner/client/PartnerQuote';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';
import { Text } from '@/ui/primitives';

import { partnerPayStrings } from './partnerPayStrings';

export function QuoteBill({ quote }: { quote: PartnerQuote }) {
  const strings = usePack(partnerPayStrings);
  // A tax of 0 gets no line, while a shipping cost of 0 still does.
  const { subtotal, shipping, tax, total, currency } = quote;
  return (
    <FramedCard>
      <Line label={strings.items} value={money(subtotal, currency)} />
      <Line label={strings.shipping} value={money(shipping, currency)} />
      {tax ? <Line label={strings.tax} value={money(tax, currency)} /> : null}
      <Line strong label={strings.storeTotal} value={money(total, currency)} />
      <Text style={cs.mute}>{strings.feeHint}</Text>
    </FramedCard>
  );
}
