import { once } from 'es-toolkit';

import { whenDrawn } from '@/platform/appState';
import { remoteConfig } from '@/platform/remoteConfig';

const DEFAULT_TEXT = 'Corvanta Beta';
const FETCH_OPTIONS = { fallback: DEFAULT_TEXT, minimumFetchIntervalMs: 60 * 60 * 1000, timeoutMs: 5000 };

/** Fetches the tester's mark once per process. */
export const initBetaWatermark = once(async () => {
  await whenDrawn();
  const text = await remoteConfig.fetchText('betaTesterEmail', FETCH_OPTIONS).catch(() => '');
  return text.trim() || DEFAULT_TEXT;
});

/** The mark is switched off: screens get the empty text whatever was fetched. */
export const useBetaWatermark = () => '';
