import { mainApi } from '@/core/http/apiClient';
import { quietStorage } from '@/core/storage/quietStorage';
import { readRecord } from '@/lib/read';

import { readAppConfig } from './AppConfig';
import { setAppConfig } from './appConfigStore';

const STORAGE_KEY = '@cvrq_app_config';

/** Puts the last run's configuration in force. Never rejects. */
export async function hydrateAppConfigFromStorage() {
  const config = readAppConfig(await quietStorage.getJson(STORAGE_KEY));
  if (config) setAppConfig(config);
}

/** Asks the server and keeps its answer for the next start. A failure leaves things as they are. */
export async function fetchAppConfig() {
  const body = await mainApi.get('app-config').catch(() => undefined);
  const config = readAppConfig(readRecord(body).data || body);
  if (!config) return;
  setAppConfig(config);
  await quietStorage.setJson(STORAGE_KEY, config);
}

/** In this order, so that the stored copy can never replace a fresher answer. */
export async function loadAppConfig() {
  await hydrateAppConfigFromStorage();
  await fetchAppConfig();
}
