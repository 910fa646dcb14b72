/*
 * Asks for the answered tab in one query and looks for a row with both the given id and the
 * reply's text. The reply is trimmed first, as it is when sent, because the texts must match
 * exactly.
 */
import { Review } from '@/core/api/Review';
import { readList } from '@/lib/read';

import { NO_SORTS, reviewQuery } from './reviewRules';
import { readSellerReviewRow } from './SellerReviewRow';

const ANSWERED_TAB = 2;
const EVERY_REVIEW = 1000;

/** Whether the seller's reply to a review is public. */
export async function fetchIsAnsweredWith(reviewId: string, reply: string): Promise<boolean> {
  const query = reviewQuery(EVERY_REVIEW, { tab: ANSWERED_TAB, isSorted: false }, NO_SORTS);
  const answered = readList(await Review.getreview(query), readSellerReviewRow);
  return answered.some(
    ({ id, productReviewReply }) => id === reviewId && productReviewReply.includes(reply.trim()),
  );
}
