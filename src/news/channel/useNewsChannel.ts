import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useLoad } from '@/lib/useLoad';
import { usePagedList } from '@/lib/usePagedList';
import { loadCorvNewsCountry, saveCorvNewsCountry } from '@/news/countries/countryPreference';
import { toIso2 } from '@/news/countries/toIso2';
import { fetchCorvNewsFeed } from '@/news/embed/fetchCorvNewsFeed';

export type Scope = 'local' | 'world';

/** Nothing loads before the country is known. */
export function useNewsChannel() {
  const { country: named, countryCode } = useCurrentUser() ?? {};
  const ofMember = toIso2(named) ?? countryCode;
  const preference = useLoad(['news-country', ofMember], () => loadCorvNewsCountry(ofMember));
  const [picked, setPicked] = useState<string>();
  const [chosenScope, setScope] = useState<Scope>();

  const country = picked ?? preference.data?.country ?? null;
  const scope = chosenScope ?? (country ? 'local' : 'world');
  const local = scope === 'local' ? country : null;
  const articles = usePagedList(preference.data ? ['corvnews', scope, local] : null, (page) =>
    fetchCorvNewsFeed({ country: local, scope, page }),
  );

  function pickCountry(code: string) {
    setPicked(code);
    setScope('local');
    void saveCorvNewsCountry(code);
  }

  return { country, scope, setScope, pickCountry, articles };
}
