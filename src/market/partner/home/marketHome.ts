import { marketApi } from '@/core/http/apiClient';
import { toServerLang } from '@/i18n/languages';
import { createAccountStore } from '@/lib/createAccountStore';
import { deviceCountry } from '@/market/partner/client/countries';
import { zibboCountry } from '@/market/partner/region/partnerRegion';

import { normalizeHome, type PartnerHome } from './PartnerHome';

const TIMEOUT_MS = 45_000;
const FRESH_FOR_MS = 30 * 60_000;
const EMPTY_FRESH_FOR_MS = 10 * 60_000;

interface Entry {
  country: string;
  lang: string;
  at: number;
  home: PartnerHome | null;
}

/** The last answer, whatever it was. */
const cache = createAccountStore<Entry | null>(() => null);

/** Without a request: null for a country that has no home, undefined when it has to be asked for. */
export function peekMarketHome(
  language: string,
  country = cache.get()?.country ?? deviceCountry(),
): PartnerHome | null | undefined {
  const entry = cache.get();
  if (!entry || entry.country !== country || entry.lang !== toServerLang(language)) return undefined;
  const freshFor = entry.home ? FRESH_FOR_MS : EMPTY_FRESH_FOR_MS;
  return Date.now() - entry.at < freshFor ? entry.home : undefined;
}

/** Never fails: an unreachable home is none. */
export async function getMarketHome(language: string): Promise<PartnerHome | null> {
  const country = await zibboCountry();
  const kept = peekMarketHome(language, country);
  if (kept !== undefined) return kept;

  const lang = toServerLang(language);
  const home = await marketApi
    .get('shopify-catalog/home', { params: { country, lang }, timeoutMs: TIMEOUT_MS })
    .then(normalizeHome, () => null);
  cache.set({ country, lang, at: Date.now(), home });
  return home;
}
