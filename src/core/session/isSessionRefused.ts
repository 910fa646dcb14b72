import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { plainHttp } from '@/core/http/plainHttp';

const TIMEOUT_MS = 8000;

/**
 * Whether the main API refuses the token for the member's own record, too. One service alone may refuse a session that
 * holds. Without an answer nothing is known, and nothing ends.
 */
export const isSessionRefused = (token: string | null) =>
  plainHttp
    .get(`${FennikBaseUrl}user/me`, {
      headers: { Accept: 'application/json', ...bearerHeader(token) },
      timeout: TIMEOUT_MS,
      validateStatus: null,
    })
    .then(
      ({ status }) => status === 401,
      () => false,
    );
