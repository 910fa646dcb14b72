import { useEffect, useState } from 'react';

import { Review } from '@/core/api/Review';
import { onForegroundPush } from '@/core/push/foregroundPushes';
import { readRows } from '@/lib/read';
import { lengthOf, useGrowingList } from '@/lib/useGrowingList';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { NO_SORTS, reviewQuery, type ReviewSorts } from './reviewRules';
import { readSellerReviewRow } from './SellerReviewRow';

const REVIEW_PUSH = '5';

/** A sort counts from the next load on, whichever that is. */
export function useReviews() {
  const [sorts, setSorts] = useState(NO_SORTS);
  const [scope, setScope] = useState<{ tab: number; isSorted: boolean; round: number; start?: number }>({
    tab: 0,
    isSorted: false,
    round: 0,
  });
  const source = useGrowingList(
    ['seller-reviews', scope],
    async (limit, signal) =>
      readRows(await Review.getreview(reviewQuery(limit, scope, sorts), signal), readSellerReviewRow),
    { start: scope.start },
  );
  // The notice of a new review leads back to the list, where that is open already.
  const { reload } = source;
  useOnReturn(useIsWatched(), reload);
  useEffect(() => onForegroundPush(({ type }) => void (type === REVIEW_PUSH && reload())), [reload]);

  const showAll = (isSorted: boolean, start?: number) =>
    setScope(({ round }) => ({ tab: 0, isSorted, start, round: round + 1 }));

  return {
    source,
    tab: scope.tab,
    showTab: (tab: number) => tab !== scope.tab && setScope({ ...scope, tab, isSorted: tab > 0 }),
    sortBy: (group: keyof ReviewSorts) => (code: string) => setSorts((now) => ({ ...now, [group]: code })),
    /** As many reviews again, of every status, sorted as chosen. */
    saveSorts: () => showAll(true, lengthOf(source)),
    startOver: () => showAll(false),
  };
}
