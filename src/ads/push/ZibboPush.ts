import { marketApi } from '@/core/http/apiClient';
import { readRecord, unwrapData } from '@/lib/read';

const CONSENT = 'store-push/consent';
const OPTIONS = { timeoutMs: 30_000 };

const readOptIn = (answer: unknown) => Boolean(readRecord(unwrapData(answer)).optIn);

/** Offers that stores send to their followers. @provisional Only the member's consent so far. */
export const ZibboPush = {
  consent: async () => readOptIn(await marketApi.get(CONSENT, OPTIONS)),
  setConsent: async (optIn: boolean) => readOptIn(await marketApi.put(CONSENT, { optIn }, OPTIONS)),
};
