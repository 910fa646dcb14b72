import { matcherFor } from '@/lib/matcherFor';
import type { Query } from '@/lib/queryText';

import type { SellerReviewRow } from './SellerReviewRow';

export const REVIEW_TABS = ['All', 'New', 'Answered', 'Removed'] as const;

/** What each tab adds to the query. */
const STATUS_FLAGS = [undefined, 'isNew', 'isAnswered', 'isRemoved'] as const;

/** The chosen codes; empty for a group without a choice. */
export interface ReviewSorts {
  product: string;
  publication: string;
  review: string;
}

export const NO_SORTS: ReviewSorts = { product: '', publication: '', review: '' };

/** "All" is sorted only when the seller has saved the sorts for it. */
export interface ReviewScope {
  tab: number;
  isSorted: boolean;
}

export function reviewQuery(limit: number, { tab, isSorted }: ReviewScope, sorts: ReviewSorts): Query {
  const { product, publication, review } = isSorted ? sorts : NO_SORTS;
  const flag = STATUS_FLAGS[tab];
  return { page: 1, limit, product, publication, review, ...(flag && { [flag]: true }) };
}

export function searchReviews(reviews: readonly SellerReviewRow[], search: string) {
  const fits = matcherFor(search);
  return reviews.filter(({ title, description, storeName }) => fits(title, description, storeName));
}
