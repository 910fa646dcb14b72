import { useLanguage } from '@/i18n/appLanguage';
import { useLoad } from '@/lib/useLoad';
import { useZibboRegion } from '@/market/partner/region/partnerRegion';

import { getMarketHome, peekMarketHome } from './marketHome';

/** Undefined while it has to be fetched, null where there is none. A fresh one is there at once. */
export function useMarketHome() {
  const language = useLanguage();
  const region = useZibboRegion();
  const country = (region?.enabled && region.country) || undefined;
  const { data } = useLoad(region === undefined ? null : ['partner-home', language, country], () =>
    getMarketHome(language),
  );
  return data === undefined ? peekMarketHome(language, country) : data;
}
