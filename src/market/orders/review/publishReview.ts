import { type ProductReviewBody, Review } from '@/core/api/Review';
import { readText } from '@/lib/read';
import { findMyOrder } from '@/market/orders/findMyOrder';

/** Answers the server's words. After a failure the order tells whether it is published all the same. */
export async function publishReview(review: ProductReviewBody): Promise<string | undefined> {
  try {
    return readText(await Review.postReview(review));
  } catch (error) {
    const order = await findMyOrder(review.orderId);
    const isIt = (line: { productId: string }) => line.productId === review.productId;
    if (!order?.productOrder?.some((line) => isIt(line) && line.isReview)) throw error;
    return undefined;
  }
}
