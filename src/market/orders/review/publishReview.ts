import { type ProductReviewBody, Review } from '@/core/api/Review';
import { isRefusal } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { readText } from '@/lib/read';
import { findMyOrder } from '@/market/orders/findMyOrder';

import { productReviewStrings } from './productReviewStrings';

/** What was sent without an answer. A refusal may then only mean that it has arrived. */
const unsure = createAccountStore(() => new Set<string>());

/**
 * Answers the server's words. After a failure the order tells whether it is published all the same, or whether another
 * phone has published another one, which is all that an order takes.
 */
export async function publishReview(review: ProductReviewBody): Promise<string | undefined> {
  // What has been changed since is no repeat.
  const key = JSON.stringify(review);
  try {
    return readText(await Review.postReview(review));
  } catch (error) {
    if (!isRefusal(error)) unsure.get().add(key);
    const order = await findMyOrder(review.orderId);
    const isIt = (line: { productId: string }) => line.productId === review.productId;
    if (!order?.productOrder?.some((line) => isIt(line) && line.isReview)) throw error;
    return unsure.get().has(key) ? undefined : getPack(productReviewStrings).reviewedAlready;
  }
}
