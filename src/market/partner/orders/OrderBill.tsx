/*
 * Lists what an order cost in its own currency and, where known, how it was paid and what was
 * charged in total.
 */
import { usePack } from '@/i18n/usePack';
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { money } from '@/market/partner/client/partnerPrices';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';

import { paidAmount, payMethod } from './partnerOrderRules';
import { partnerOrderStrings } from './partnerOrderStrings';

export function OrderBill({ order }: { order: PartnerOrder }) {
  const strings = usePack(partnerOrderStrings);
  const { subtotal, shipping, tax, total, currency, payToken } = order;
  // An empty string when the order carries no token amount, and the line for the total paid is
  // then left out.
  const paid = paidAmount(order, strings);

  // A tax of zero or none gets no line, while a shipping cost of zero still does. The pay method
  // shows only when the order names a pay token.
  return (
    <FramedCard>
      <Line label={strings.soItems} value={money(subtotal, currency)} />
      <Line label={strings.soShipping} value={money(shipping, currency)} />
      {tax ? <Line label={strings.soTax} value={money(tax, currency)} /> : null}
      <Line label={strings.soStoreTotal} value={money(total, currency)} />
      {payToken ? <Line label={strings.soPayMethod} value={payMethod(order, strings)} /> : null}
      {paid ? <Line accent label={strings.soTotalPaidLabel} value={paid} /> : null}
    </FramedCard>
  );
}
