/*
 * Sends a warning with the token's age and state for a failed authentication, and remembers in a
 * module-level set what it has sent, so that repeats stay silent until the set is emptied.
 */
import { crashReporter } from '@/platform/crashReporter';
import { deviceInfo } from '@/platform/deviceInfo';

import type { AuthFailure } from './AuthFailureError';
import { isTokenExpired, isUsableToken, tokenIatAgeDays } from './jwt';
import { getTokenSource } from './sessionTokens';

const reported = new Set<string>();

export const forgetReportedAuthFailures = () => reported.clear();

/** Tells the crash reporter once in a session of each plane, endpoint and code. */
export function reportAuthFailure({ plane, endpoint, code, status, token }: AuthFailure) {
  // Status and token are not part of the key, so the same code at the same endpoint stays silent
  // even for a newer token.
  const key = [plane, endpoint, code].join('|');
  if (reported.has(key)) return;
  reported.add(key);

  // Null when the token has no numeric `iat`: the tag then says "unknown", while the extra keeps
  // the null.
  const ageDays = tokenIatAgeDays(token);
  crashReporter.captureMessage('v3_auth_401', {
    level: 'warning',
    tags: {
      area: 'auth',
      feature: 'auth.v3.401',
      auth_plane: plane,
      auth_code: code,
      build: `${deviceInfo.version}+${deviceInfo.buildNumber}`,
      endpoint,
      token_source: getTokenSource(),
      token_iat_age: String(ageDays ?? 'unknown'),
    },
    extra: {
      status,
      tokenPresent: isUsableToken(token),
      tokenExpired: isTokenExpired(token),
      tokenIatAgeDays: ageDays,
    },
  });
}
