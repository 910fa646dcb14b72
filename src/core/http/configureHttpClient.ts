import { isAxiosError } from 'axios';

import { resetAuthTokenCache } from '@/core/session/sessionTokens';
import { resetSilentRefreshGuard } from '@/core/session/silentRefresh';

import { httpClient } from './httpClient';
import { reactToRefusal } from './reactToRefusal';

let refusalInterceptor: number | undefined;

/**
 * Call at start, before the stored session is restored. The client sends requests without it, but
 * from then on a refusal can refresh or end the session. The caller still gets its error.
 */
export function configureHttpClient() {
  // The app's screens may start again in the same process, with requests under way.
  if (refusalInterceptor === undefined) resetAuthTokenCache();
  resetSilentRefreshGuard();
  refusalInterceptor ??= httpClient.interceptors.response.use(undefined, (error: unknown) => {
    if (isAxiosError(error)) reactToRefusal(error);
    throw error;
  });
}
