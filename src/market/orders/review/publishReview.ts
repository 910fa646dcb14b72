/*
 * Publishes a product review through sendOnce and finds out what became of it when the answer is
 * missing or a refusal. The order's line tells whether the product has a review at all, and the
 * product page tells whether its words are these.
 */
import { noop } from 'es-toolkit';

import { type ProductReviewBody, Review } from '@/core/api/Review';
import { isRefusal } from '@/core/http/readFailure';
import { mayHold } from '@/core/sending/mayHold';
import { sendOnce } from '@/core/sending/sendOnce';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getPack } from '@/i18n/usePack';
import { readText } from '@/lib/read';
import { sameId } from '@/lib/sameId';
import { findMyOrder } from '@/market/orders/findMyOrder';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';

import { productReviewStrings } from './productReviewStrings';

/** Answers the server's words. An order takes one review of each product, which another phone may have published. */
export async function publishReview(body: ProductReviewBody): Promise<string | undefined> {
  const { orderId, productId, title, review, rating } = body;

  async function isReviewed() {
    const order = await findMyOrder(orderId);
    return order?.productOrder?.some((line) => line.productId === productId && line.isReview) || undefined;
  }

  async function isPublished() {
    if (!(await isReviewed())) return undefined;
    // A product that has gone, or could not be read, tells of no other review.
    const page = await fetchProductPage(productId, { isReload: true }).catch(noop);
    const own = page?.details.reviews.filter(({ user }) => sameId(user?.id, getCurrentUser()?.id)) ?? [];
    // No review of one's own on the page leaves the order's mark to decide. Otherwise one of them
    // has to match title, text and rating.
    return own.length === 0 || own.some((made) => mayHold(made, { title, review, rating })) || undefined;
  }

  const what = ['product-review', orderId, productId];
  try {
    return readText(await sendOnce(what, body, () => Review.postReview(body), isPublished));
  } catch (error) {
    // A check that fails itself counts as no review, so the caller gets the error of the sending.
    if (!isRefusal(error) || !(await isReviewed().catch(noop))) throw error;
    return getPack(productReviewStrings).reviewedAlready;
  }
}
