/*
 * Lets sellers list, answer and report the reviews of products in stores where they hold the
 * 'customers' right. Reviews live inside their listings, so the routes first flatten them into
 * rows that pair the two. The list filters and sorts these rows, while replying and reporting
 * search them for one review and change it in place, which also moves it to another status.
 */
import { orderBy } from 'es-toolkit';

import type { Fields } from '../../kit/fields.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import type { Listing } from '../../world/market/Listing.ts';
import { listings } from '../../world/market/products.ts';
import type { StoredReview } from '../../world/market/reviews.ts';
import { getStore } from '../../world/market/stores.ts';
import { storesWith } from '../../world/market/storeTeams.ts';
import { getMember } from '../../world/members.ts';
import { eitherBlocks } from '../../world/relations.ts';

/**
 * Keeps a review beside its listing, whose name and store are needed for sorting and for the
 * answer.
 */
interface Row {
  listing: Listing;
  review: StoredReview;
}

/**
 * Removal outranks replies: a removed review is neither new nor answered, even if it was never
 * replied to.
 */
const isNew = ({ review }: Row) => review.replies.length === 0 && !review.isRemoved;

/**
 * The keys are also the names of the query's flags. The three tests exclude each other, so a row
 * passes just one of them.
 */
const STATUSES = {
  isNew,
  isAnswered: ({ review }: Row) => review.replies.length > 0 && !review.isRemoved,
  isRemoved: ({ review }: Row) => review.isRemoved,
};

/** By the query's name: what to sort by, and the code for the lowest first. Without any, the newest comes first. */
const SORTS = [
  // As the app labels them, "increasing" begins with the best.
  ['review', ({ review }: Row) => review.rating, 'decreasing'],
  ['publication', ({ review }: Row) => review.createdAt, 'OldestToLatest'],
  ['product', ({ listing }: Row) => listing.name.toLowerCase(), 'increasing'],
] as const;

/**
 * The date always comes last as a tie-breaker. With `review` set to 'increasing' the order is
 * descending, so a 5 comes before a 4, and of two 5s the newer is first.
 */
function sorted(rows: Row[], query: Fields) {
  const chosen = SORTS.filter(([name]) => query.optional.text(name));
  return orderBy(
    rows,
    [...chosen.map(([, valueOf]) => valueOf), ({ review }) => review.createdAt],
    [
      ...chosen.map(([name, , ascending]) =>
        query.text(name) === ascending ? ('asc' as const) : ('desc' as const),
      ),
      'desc',
    ],
  );
}

/**
 * The store filter here guards all the routes below, as each of them finds its reviews through
 * these rows.
 */
function rowsOf(memberId: number): Row[] {
  const storeIds = storesWith(memberId, 'customers').map(({ id }) => id);
  return listings()
    .filter(({ storeId }) => storeIds.includes(storeId))
    .flatMap((listing) => listing.reviews.map((review) => ({ listing, review })));
}

function answerOf(row: Row) {
  const { listing, review } = row;
  const { firstName, lastName, avatarUrl } = getMember(review.memberId);
  const store = getStore(listing.storeId);
  return {
    id: review.id,
    title: review.title,
    rating: review.rating,
    description: review.text,
    storeName: store.name,
    storeImage: store.avatar,
    productName: listing.name,
    firstName,
    lastName,
    userId: review.memberId,
    userImage: avatarUrl,
    dateTime: review.createdAt,
    isNew: isNew(row),
    isReply: review.replies.length > 0,
    productReviewReply: review.replies.map(({ text }) => ({ reply: text })),
  };
}

market.get('review', ({ me, query }) => {
  // Without a flag this is empty, and `every` on an empty list holds, so all rows stay.
  const asked = Object.entries(STATUSES).filter(([name]) => query.optional.flag(name));
  const rows = rowsOf(me.id).filter((row) => asked.every(([, holds]) => holds(row)));
  return sorted(rows, query).slice(0, query.number('limit')).map(answerOf);
});

/**
 * Searches only the member's own rows, so a review from a store without the right is treated like
 * an id that doesn't exist.
 */
const reviewToAnswer = (memberId: number, body: Fields) =>
  found(rowsOf(memberId).find(({ review }) => review.id === body.number('productReviewId'))).review;

market.post('review/reply', ({ me, body }) => {
  const review = reviewToAnswer(me.id, body);
  const text = body.optional.text('replyDescription');
  if (!text) refuse(400, 'EMPTY_REPLY', { message: 'Write your answer first.' });
  // A block in either direction stops the answer.
  if (eitherBlocks(me.id, review.memberId)) refuse(403, 'USER_UNAVAILABLE');
  // With its first reply the review stops being new and counts as answered.
  review.replies.push({ userId: me.id, text, isDeleted: false });
  return 'Your answer was published';
});

market.post('review/report', ({ me, body }) => {
  const review = reviewToAnswer(me.id, body);
  if (!body.optional.text('reportDescription'))
    refuse(400, 'EMPTY_REPORT', { message: 'Say what is wrong with it first.' });
  // Reporting takes effect at once. The review stays in its listing and can still be listed under
  // isRemoved.
  review.isRemoved = true;
  return 'The review was reported';
});
