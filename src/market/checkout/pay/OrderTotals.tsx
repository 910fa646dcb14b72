/*
 * Renders the price lines of an order from its current quote, each amount going through `format`,
 * with a placeholder while the price is being worked out.
 */
import { useBlackFridayStrings } from '@/config/season/seasonTexts';
import { usePack } from '@/i18n/usePack';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { useFiat } from '@/money/region/useFiat';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';
import { StyleSheet } from '@/ui/primitives';
import { Skeleton } from '@/ui/states/Skeleton';

import type { Order } from './useOrder';

export function OrderTotals({ order: { quote, quoteError, code } }: { order: Order }) {
  const strings = usePack(checkoutStrings);
  const saleText = useBlackFridayStrings();
  const { format } = useFiat();
  // An error leaves this empty, because PayBar tells it. Without one, a missing quote means that
  // the price is still on its way.
  if (!quote) return quoteError ? null : <Skeleton style={styles.skeleton} />;
  // Undefined and zero differ for shipping: undefined drops the line, while 0 shows it with the
  // text for free.
  const { shippingUsd, promo } = quote;

  return (
    <FramedCard>
      {quote.subtotalUsd !== undefined && <Line label={strings.subtotal} value={format(quote.subtotalUsd)} />}
      {shippingUsd !== undefined && (
        <Line label={strings.shipping} value={shippingUsd ? format(shippingUsd) : strings.free} />
      )}
      {promo?.applied && (
        <Line accent label={saleText('codeLine', { code })} value={`−${format(promo.savedUsd)}`} />
      )}
      <Line strong label={strings.total} value={format(quote.totalUsd)} />
    </FramedCard>
  );
}

const styles = StyleSheet.create({ skeleton: { height: 124, borderRadius: 16 } });
