/*
 * Makes the reviews of a listing, averages them and shapes them for reading. Reviews live in the
 * listing's own `reviews` array, newest first, whether seeded by `seedReviews` or put in front by
 * `addReview`. A removed review stays in that array, but `ratingOf` and `reviewsFor` both go
 * through `shownReviews` and so leave it out. Deleted replies are kept too, flagged rather than
 * dropped.
 */
import { meanBy } from 'es-toolkit';

import { cycle } from '../../kit/seeding.ts';
import { createIds } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { getMember, idOf } from '../members.ts';
import type { Username } from '../people.ts';
import type { Listing } from './Listing.ts';

/** What a buyer thinks of a product, as the server keeps it. */
export interface StoredReview {
  id: number;
  memberId: number;
  rating: number;
  title: string;
  text: string;
  createdAt: string;
  /**
   * Oldest first: `reviewsFor` takes the last one that is not deleted as the seller's response.
   */
  replies: { userId: number; text: string; isDeleted: boolean }[];
  /** The seller reported it. */
  isRemoved: boolean;
}

type Words = Pick<StoredReview, 'rating' | 'title' | 'text'>;

const nextReviewId = createIds(10_001);

/**
 * Gives each review an array of replies of its own, so that adding to one leaves the others alone.
 */
const aReview = (memberId: number, words: Words, createdAt: string): StoredReview => ({
  id: nextReviewId(),
  memberId,
  ...words,
  createdAt,
  replies: [],
  isRemoved: false,
});

/** Adds a buyer's rating of something they received. */
export function addReview(listing: Listing, memberId: number, words: Words): StoredReview {
  const review = aReview(memberId, words, now());
  // Changes the listing's array in place, so the next `ratingOf` counts the new review.
  listing.reviews.unshift(review);
  return review;
}

const shownReviews = ({ reviews }: Pick<Listing, 'reviews'>) => reviews.filter(({ isRemoved }) => !isRemoved);

/** The average of what buyers can read; 0 without any. */
export function ratingOf(listing: Pick<Listing, 'reviews'>): number {
  const shown = shownReviews(listing);
  // The mean of nothing would be NaN, hence the check. The result is not rounded: 5, 5 and 4 give
  // 4.666…
  return shown.length > 0 ? meanBy(shown, ({ rating }) => rating) : 0;
}

/** A listing's reviews with what both its buyers and its seller read. */
export function reviewsFor(listing: Listing) {
  return shownReviews(listing).map(({ id, memberId, rating, title, text, createdAt, replies }) => {
    // Read on each call, as the review stores only the member's id.
    const { firstName, lastName, avatarUrl } = getMember(memberId);
    return {
      id,
      rating,
      title,
      review: text,
      createdAt,
      user: {
        id: memberId,
        Profile: { firstName, lastName, avatarUrl },
      },
      sellerResponse: replies.findLast(({ isDeleted }) => !isDeleted)?.text,
      ProductReplyReview: replies.map((reply) => ({
        userId: reply.userId,
        replyDes: reply.text,
        isDeleted: reply.isDeleted,
      })),
    };
  });
}

/**
 * The order matters: the armchair takes the first three, and the others start at a place that
 * depends on their id.
 */
const OPINIONS: [Username, ...(readonly [rating: number, title: string, text: string])][] = [
  ['liam', 5, 'Better than the photos', 'Even better than in the photos. Arrived in two days.'],
  ['maya', 4, 'Lovely', 'Lovely quality, and packed without any plastic.'],
  ['diego', 5, 'A perfect gift', 'Bought one as a gift and came back for my own.'],
  ['hana', 3, 'Smaller than expected', 'Good, though a little smaller than I expected.'],
];
const REPLIES = [
  'Thank you so much!',
  'So glad that you like it.',
  'Sorry to hear that. Write to me, please.',
];

/** Sofia's products have more to read, in every state. The armchair is rated 5, 5 and 4. */
const BUSY_STORE_IDS = new Set([1, 7]);
const ARMCHAIR_ID = 513;

export function seedReviews(productId: number, storeId: number): StoredReview[] {
  const isBusy = BUSY_STORE_IDS.has(storeId);
  const isArmchair = productId === ARMCHAIR_ID;
  // Outside the busy stores, the id decides between 0 and 3 reviews: 503 gives 505 % 4 = 1, and
  // 502 gives 504 % 4 = 0.
  const count = isBusy ? 4 : (productId + 2) % 4;
  const opinions = isArmchair
    ? OPINIONS.slice(0, 3)
    : Array.from({ length: count }, (_, index) => cycle(OPINIONS, productId + index));

  // Dates run back 2, 8, 14 and 20 days, which keeps the newest first. In a busy store the second
  // and fourth reviews get a reply, deleted in the armchair's case, and the third is removed where
  // the product id is even, the armchair aside.
  return opinions.map(([username, rating, title, text], index) => ({
    ...aReview(idOf(username), { rating, title, text }, ago({ days: 2 + index * 6 })),
    replies:
      isBusy && index % 2 === 1
        ? [{ userId: idOf('sofia'), text: cycle(REPLIES, productId), isDeleted: isArmchair }]
        : [],
    isRemoved: isBusy && !isArmchair && index === 2 && productId % 2 === 0,
  }));
}
