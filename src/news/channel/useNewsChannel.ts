/*
 * Holds the channel's choice of country and scope, and the paged list that follows from them. A
 * choice made here wins over the saved country, and a known country makes local the first scope.
 */
import { useState } from 'react';

import { usePagedList } from '@/lib/usePagedList';
import { newsChanges } from '@/news/article/newsChanges';
import { saveCorvNewsCountry } from '@/news/countries/countryPreference';
import { useNewsCountry } from '@/news/countries/useNewsCountry';
import { fetchCorvNewsFeed } from '@/news/embed/fetchCorvNewsFeed';

export type Scope = 'local' | 'world';

/** Nothing loads before the country is known. */
export function useNewsChannel() {
  const preference = useNewsCountry();
  const [picked, setPicked] = useState<string>();
  const [chosenScope, setScope] = useState<Scope>();

  const country = picked ?? preference.data?.country ?? null;
  const scope = chosenScope ?? (country ? 'local' : 'world');
  // Null for the world, so a change of country there leaves the list's key alone. New articles of
  // other countries are kept out of a local list.
  const local = scope === 'local' ? country : null;
  const articles = usePagedList(
    preference.data ? ['corvnews', scope, local] : null,
    (page) => fetchCorvNewsFeed({ country: local, scope, page }),
    { ...newsChanges, takes: (article) => !local || article.country === local },
  );

  function pickCountry(code: string) {
    setPicked(code);
    setScope('local');
    void saveCorvNewsCountry(code);
  }

  return { country, scope, setScope, pickCountry, articles };
}
