import { type ProductReviewBody, Review } from '@/core/api/Review';
import { isRefusal } from '@/core/http/readFailure';
import { createAccountStore } from '@/lib/createAccountStore';
import { readText } from '@/lib/read';
import { findMyOrder } from '@/market/orders/findMyOrder';

/** What was sent without an answer. A refusal may then only mean that it has arrived. */
const unsure = createAccountStore(() => new Set<string>());

/** Answers the server's words. Without an answer the order tells whether it is published all the same. */
export async function publishReview(review: ProductReviewBody): Promise<string | undefined> {
  const key = `${review.orderId}/${review.productId}`;
  try {
    return readText(await Review.postReview(review));
  } catch (error) {
    if (!isRefusal(error)) unsure.get().add(key);
    // Otherwise another phone has published another one.
    if (!unsure.get().has(key)) throw error;
    const order = await findMyOrder(review.orderId);
    const isIt = (line: { productId: string }) => line.productId === review.productId;
    if (!order?.productOrder?.some((line) => isIt(line) && line.isReview)) throw error;
    return undefined;
  }
}
