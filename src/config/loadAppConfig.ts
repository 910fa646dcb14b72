import { mainApi } from '@/core/http/apiClient';
import { quietStorage } from '@/core/storage/quietStorage';
import { createPatience, type Patience } from '@/lib/line';
import { readRecord } from '@/lib/read';

import { readAppConfig } from './AppConfig';
import { setAppConfig } from './appConfigStore';

const STORAGE_KEY = '@cvrq_app_config';

/** Puts the last run's configuration in force, and tells whether there is one. Never rejects. */
export async function hydrateAppConfigFromStorage() {
  const config = readAppConfig(await quietStorage.getJson(STORAGE_KEY));
  if (config) setAppConfig(config);
  return Boolean(config);
}

/**
 * Asks the server and keeps its answer for the next start. A failure leaves things as they are. With `patience` it then
 * tries again: on a phone's first run, most of the app is off until there is an answer.
 */
export async function fetchAppConfig(patience?: Patience) {
  const body = await mainApi.get('app-config').catch(() => undefined);
  const config = readAppConfig(readRecord(body).data || body);
  if (!config) return void patience?.(() => void fetchAppConfig(patience));
  setAppConfig(config);
  await quietStorage.setJson(STORAGE_KEY, config);
}

/** In this order, so that the stored copy can never replace a fresher answer. */
export async function loadAppConfig() {
  const isStored = await hydrateAppConfigFromStorage();
  await fetchAppConfig(isStored ? undefined : createPatience());
}
