/*
 * Loads the hashtag ranking and the local news for the member's region and merges them into one
 * state for the trends page. The two requests fail separately, so news can show without a ranking
 * and the other way round.
 */
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useRegion } from '@/money/region/useRegion';
import { fetchCorvNewsFeed } from '@/news/embed/fetchCorvNewsFeed';

import { fetchTrends } from './fetchTrends';

const MAX_NEWS = 24;
const COUNTRY_CODE = /^[A-Z]{2}$/;

/** When the member's country changes, what is shown stays until an answer replaces it. */
export function useTrends(hideNews: boolean) {
  const region = useRegion().country ?? undefined;
  const ranking = useLoad(['trends', region], () => fetchTrends(region));
  // A null key means there is nothing to load, so hidden news is not requested. The region in the
  // key starts a new load when it changes.
  const feed = useLoad(hideNews ? null : ['local-news', region], () =>
    fetchCorvNewsFeed({ country: region, scope: 'local', page: 1 }),
  );
  const trends = useLastPresent(ranking.data);
  const news = useLastPresent(feed.data)?.items ?? [];
  // The country that the server ranked for wins over the member's own, as the lists belong to it.
  // The empty string fails COUNTRY_CODE and ends up as undefined.
  const country = trends?.country ?? region ?? '';

  return {
    isLoading: !trends && ranking.status === 'loading',
    hasFailed: !trends && ranking.status === 'failed',
    hasNewsFailed: news.length === 0 && feed.status === 'failed',
    reload: () => Promise.all([ranking.reload(), feed.reload()]),
    local: trends?.local ?? [],
    global: trends?.global ?? [],
    country: COUNTRY_CODE.test(country) ? country : undefined,
    news: hideNews ? [] : news.slice(0, MAX_NEWS),
  };
}
