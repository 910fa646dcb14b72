import { useEffect } from 'react';

import { mainApi, marketApi } from '@/core/http/apiClient';
import { quietStorage } from '@/core/storage/quietStorage';
import { createAccountStore } from '@/lib/createAccountStore';
import { createSharedRequest } from '@/lib/createSharedRequest';
import { isRecord, readList, readRecord, readText, unwrapData } from '@/lib/read';
import { useStore } from '@/lib/useStore';
import { deviceCountry } from '@/market/partner/client/countries';

const STORAGE_KEY = 'cq_zibbo_country';
const TIMEOUT_MS = 8000;
const FRESH_FOR_MS = 30 * 60_000;
const COUNTRY_CODE = /^[A-Z]{2}$/;

/** The country that the outside shops are shown for. */
export interface PartnerRegion {
  /** Off: the phone's country counts, and there is nothing to choose. */
  enabled: boolean;
  country: string;
  selectable: string[];
}

interface Loaded {
  region: PartnerRegion | null;
  at: number;
}

/** Missing before the first load. A load that failed counts as no region for as long as any other. */
const loaded = createAccountStore<Loaded | null>(() => null);

function readPartnerRegion(value: unknown): PartnerRegion | null {
  if (!isRecord(value) || !('enabled' in value)) return null;
  return {
    enabled: value.enabled === true,
    country: readText(value.country) ?? '',
    selectable: readList(value.selectable, readText),
  };
}

async function chosenCountry() {
  const stored = await quietStorage.getText(STORAGE_KEY);
  return stored && COUNTRY_CODE.test(stored) ? stored : undefined;
}

async function detectCountry(): Promise<string | undefined> {
  const params = { ipFallback: 1, country: deviceCountry() };
  try {
    return readText(
      readRecord(unwrapData(await mainApi.get('geo/region', { params, timeoutMs: TIMEOUT_MS }))).country,
    );
  } catch {
    return deviceCountry();
  }
}

async function fetchRegion(): Promise<PartnerRegion | null> {
  const manual = await chosenCountry();
  const params = manual ? { manual } : { country: await detectCountry() };
  return marketApi.get('zibbo-region', { params, timeoutMs: TIMEOUT_MS }).then(
    (answer) => readPartnerRegion(unwrapData(answer)),
    () => null,
  );
}

const load = createSharedRequest(async () => {
  const region = await fetchRegion();
  loaded.set({ region, at: Date.now() });
  return region;
});

/** Never fails. */
export async function getZibboRegion(): Promise<PartnerRegion | null> {
  const kept = loaded.get();
  return kept && Date.now() - kept.at < FRESH_FOR_MS ? kept.region : load();
}

/** The country to ask the catalogue for. */
export async function zibboCountry(): Promise<string> {
  const region = await getZibboRegion();
  return (region?.enabled && region.country) || deviceCountry();
}

/** The choice stays on the phone. */
export async function setZibboCountry(code: string) {
  await quietStorage.setText(STORAGE_KEY, code);
  const region = await load();
  // It joined a load that had begun before the choice.
  if (region?.country !== code) await load();
}

/** Undefined until the first answer, null without a region. */
export function useZibboRegion(): PartnerRegion | null | undefined {
  useEffect(() => void getZibboRegion(), []);
  return useStore(loaded)?.region;
}
