/*
 * Takes buyers' reviews of products and of stores, and lists the delivered orders whose store is
 * still to be reviewed. A product review is handed to the listing and leaves a mark on the order's
 * lines, while store reviews are kept in state here, which the pending list reads back. Both kinds
 * ask for a delivered order of the member's own.
 */
import { refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { getOrder, ordersOf } from '../../world/market/orders.ts';
import { getListing } from '../../world/market/products.ts';
import { addReview } from '../../world/market/reviews.ts';
import { getStore } from '../../world/market/stores.ts';
import { eitherBlocks } from '../../world/relations.ts';

interface StoreReview {
  storeId: number;
  memberId: number;
  /**
   * The pending list drops an order only when a review carries its id.
   */
  orderId?: string;
  rating: number;
  review: string;
  createdAt: string;
}

const storeReviews = createState((): StoreReview[] => []);

const PENDING_DAYS = 30;

market.post('review', ({ me, body }) => {
  const order = getOrder(body.text('orderId'));
  const productId = body.number('productId');
  // One product can stand on several lines, for instance in two variants. Cancelled lines give no
  // right to a review.
  const lines = order.lines.filter((line) => line.productId === productId && line.state !== 'cancelled');
  if (order.buyerId !== me.id || order.stage !== 'DELIVERED' || lines.length === 0)
    refuse(403, 'REVIEW_NOT_ALLOWED');
  if (lines.some(({ isReviewed }) => isReviewed)) refuse(409, 'ALREADY_REVIEWED');

  const rating = body.number('rating');
  addReview(getListing(productId), me.id, {
    rating,
    title: body.optional.text('title') ?? '',
    text: body.optional.text('review') ?? '',
  });
  // One review covers all the lines of this product in the order. The same product in another
  // order has its own marks and can be reviewed again.
  for (const line of lines) line.isReviewed = true;
  return { message: 'Review published' };
});

market.get('review/store/pending', ({ me }) => {
  const since = Date.now() - PENDING_DAYS * 24 * 60 * 60 * 1000;
  // A missing deliveredAt parses to NaN, and NaN > since is false, so an order without a delivery
  // date is left out.
  const items = ordersOf(me.id)
    .filter(({ stage, deliveredAt = '' }) => stage === 'DELIVERED' && Date.parse(deliveredAt) > since)
    .filter(({ id }) => !storeReviews().some(({ orderId }) => orderId === id))
    .map(({ id, storeId }) => ({ orderId: id, storeId, storeName: getStore(storeId).name }));
  return { items };
});

market.post('review/:storeId', ({ me, params, body }) => {
  const store = getStore(params.storeId);
  const orderId = body.optional.text('orderId');
  // With an order id only that order counts. Without one, any delivered order from this store will
  // do.
  const delivered = ordersOf(me.id).filter(
    (order) =>
      order.storeId === store.id && order.stage === 'DELIVERED' && (!orderId || order.id === orderId),
  );
  if (eitherBlocks(me.id, store.userId)) refuse(403, 'STORE_BLOCKED');
  if (delivered.length === 0) refuse(403, 'REVIEW_NOT_ALLOWED');
  if (storeReviews().some((review) => review.memberId === me.id && review.orderId === orderId))
    refuse(409, 'ALREADY_REVIEWED');
  storeReviews().push({
    storeId: store.id,
    memberId: me.id,
    orderId,
    rating: body.number('rating'),
    review: body.optional.text('review') ?? '',
    createdAt: now(),
  });
  return { message: 'Thank you' };
});
