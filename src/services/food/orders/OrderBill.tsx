/*
 * Lists the dishes of an order, then the delivery fee, the service fee and the total, and last the
 * address with any notes. Dish prices come straight from the items, while the three sums come from
 * cartTotals.
 */
import { compact } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { foodCheckoutStrings } from '@/services/food/checkout/foodCheckoutStrings';
import { cartTotals, EMPTY_CART } from '@/services/food/FoodCart';
import type { FoodOrder } from '@/services/food/FoodOrder';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';
import { Divider } from '@/ui/Divider';
import { Typography } from '@/ui/text/Typography';

import { foodOrderStrings } from './foodOrderStrings';

/** What was ordered, what it came to and where it goes. */
export function OrderBill({ order }: { order: FoodOrder }) {
  const { yourItems, testOrder } = usePack(foodOrderStrings);
  const strings = usePack(foodCheckoutStrings);
  const language = useLanguage();
  // Only an undefined price leaves the value blank; a dish priced at 0 shows a zero sum. The price
  // is per piece, so 2 at 7.50 show 15. The city appears only along with an address line, never
  // alone.
  const { items, isTest, address } = order;
  // The empty cart takes the place of the buyer's current one, so what is in that cart now cannot
  // alter the bill of an order already placed. A missing service fee is shown as 0.
  const { delivery, service, total } = cartTotals(EMPTY_CART, order);

  return (
    <FramedCard>
      <Typography variant="eyebrow">{yourItems}</Typography>
      {items.map(({ qty, name, priceEur }, index) => (
        <Line
          key={index}
          label={`${qty} × ${name}`}
          value={priceEur === undefined ? '' : formatEur(priceEur * qty, language)}
        />
      ))}
      <Divider />
      <Line label={strings.deliveryLabel} value={formatEur(delivery, language)} />
      <Line label={strings.serviceFee} value={formatEur(service ?? 0, language)} />
      <Line strong label={dotted(strings.total, isTest && testOrder)} value={formatEur(total, language)} />
      {address.line ? (
        <Typography variant="caption">{compact([address.line, address.city]).join(', ')}</Typography>
      ) : null}
      {address.notes && <Typography variant="caption">{`“${address.notes}”`}</Typography>}
    </FramedCard>
  );
}
