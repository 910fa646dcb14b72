/*
 * Draws a card with stores that wait for a rating, and hands the pressed one to `onRate`.
 */
import { usePack } from '@/i18n/usePack';
import { orderMark } from '@/market/orders/orderDisplayId';
import { ordersStrings } from '@/market/orders/ordersStrings';
import type { PendingReview } from '@/market/orders/review/StoreReviews';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Text } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { brand } from '@/ui/theme/brand';

/**
 * With five stores waiting, the first two are shown, in the order given; the others appear as
 * those ahead of them leave the list.
 */
const SHOWN = 2;

interface Props {
  stores: PendingReview[];
  onRate: (store: PendingReview) => void;
}

/** The stores that sold something lately and are not rated yet. */
export function ReviewsWaiting({ stores, onRate }: Props) {
  const strings = usePack(ordersStrings);
  const shown = stores.slice(0, SHOWN);
  // Drops the frame and the title too, so no empty card is left.
  if (shown.length === 0) return null;

  // The row key joins order and store, since one store may come up twice. The divider goes under
  // every row but the last.
  return (
    <FramedCard>
      <Text style={cs.name}>{strings.reviewsWaiting}</Text>
      {shown.map((store, index) => (
        <ListRow
          key={store.orderId + store.storeId}
          title={store.storeName || strings.store}
          // Two orders from one store are rated apart.
          subtitle={store.orderId && orderMark(store.orderId)}
          value={strings.rate}
          chevron
          onPress={() => onRate(store)}
          style={index < shown.length - 1 && brand.rowDivider}
        />
      ))}
    </FramedCard>
  );
}
