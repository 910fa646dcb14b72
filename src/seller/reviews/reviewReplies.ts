import { Review } from '@/core/api/Review';
import { CodedError } from '@/core/http/CodedError';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { readList } from '@/lib/read';

import { NO_SORTS, reviewQuery } from './reviewRules';
import { readSellerReviewRow } from './SellerReviewRow';

const ANSWERED_TAB = 2;
const EVERY_REVIEW = 1000;

interface Reply {
  reviewId: string;
  text: string;
  /** How many replies the seller knew of. */
  known: number;
}

/** A colleague has replied while this one was written. Nothing was sent. */
export class AnsweredError extends CodedError {
  override name = 'AnsweredError';

  readonly replies: string[];

  constructor(replies: string[]) {
    super('ANSWERED_MEANWHILE');
    this.replies = replies;
  }
}

async function fetchReplies({ reviewId }: Pick<Reply, 'reviewId'>) {
  const query = reviewQuery(EVERY_REVIEW, { tab: ANSWERED_TAB, isSorted: false }, NO_SORTS);
  const answered = readList(await Review.getreview(query), readSellerReviewRow);
  const replies = answered.find(({ id }) => id === reviewId)?.productReviewReply ?? [];
  // They have no ids, and none is ever taken away.
  return replies.map((text, place) => ({ id: `${reviewId}/${place}`, text }));
}

/** Public, and for good: a reply can be neither changed nor deleted. */
export const reviewReplies = createMaker({
  kind: 'review-reply',
  list: fetchReplies,
  textOf: ({ reviewId, text }) => ({ reviewId, text }),
  async prepare(reply: Reply) {
    const replies = await fetchReplies(reply);
    if (replies.length > reply.known) throw new AnsweredError(replies.map(({ text }) => text));
  },
  create: ({ reviewId, text }: Reply) =>
    Review.orderReviewSeller({ replyDescription: text, productReviewId: Number(reviewId), avatar: null }),
  isIt: (made, { text }) => mayHold(made, { text }),
});
