import { useLastPresent } from '@/lib/useLastPresent';
import type { OrderLine } from '@/market/orders/MarketOrder';
import { useDollarsPer } from '@/money/region/useDollarsPer';

import { ReviewModel } from './ReviewModel';

interface Rated {
  line: OrderLine;
  orderId: string;
}

interface Props {
  /** The sheet shows while there is one. */
  rated: Rated | undefined;
  onRated: (rated: Rated) => void;
  onClose: () => void;
}

/** The review of a product that an order brought, which goes out under the order's id. */
export function OrderedReview({ rated, onRated, onClose }: Props) {
  const { price = 0, defaultPrice = 0, currency } = useLastPresent(rated)?.line ?? {};
  const rate = useDollarsPer(currency || 'QVR');
  return (
    <ReviewModel
      isVisible={rated !== undefined}
      selectedOrder={rated && { ...rated.line, id: rated.orderId }}
      cryptoValue={rate ? (price || defaultPrice) / rate : 0}
      onPressSubmit={() => rated && onRated(rated)}
      onPressCancle={onClose}
    />
  );
}
