import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useLoad } from '@/lib/useLoad';

import { loadCorvNewsCountry } from './countryPreference';
import { toIso2 } from './toIso2';

/** The country whose news the member reads, and writes unless they name another. */
export function useNewsCountry() {
  const { country: named, countryCode } = useCurrentUser() ?? {};
  // Whoever has chosen their country in the settings has its number here, not its name.
  const ofMember = toIso2(named) ?? countryCode;
  return useLoad(['news-country', ofMember], () => loadCorvNewsCountry(ofMember));
}
