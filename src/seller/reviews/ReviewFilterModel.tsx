/*
 * Adds sorting by review to the shared sort sheet. The other props pass through untouched, while
 * onSortByReview goes in with its own title and two options.
 */
import { usePack } from '@/i18n/usePack';
import { type OnSort, SortSheet, type SortSheetProps } from '@/seller/kit/SortSheet';

import { reviewsStrings } from './reviewsStrings';

export function ReviewFilterModel({ onSortByReview, ...sheet }: SortSheetProps & { onSortByReview: OnSort }) {
  const strings = usePack(reviewsStrings);
  const options = [
    { code: 'increasing', label: strings.hightolwt },
    { code: 'decreasing', label: strings.lwtohigh },
  ];
  return <SortSheet {...sheet} own={{ title: strings.review, onSort: onSortByReview, options }} />;
}
