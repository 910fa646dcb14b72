import { readToken } from '@/core/session/jwt';

/** For a request that must carry one particular token, or that bypasses the shared client. */
export function bearerHeader(token: string | null | undefined): Record<string, string> {
  return token ? { Authorization: `Bearer ${token}` } : {};
}

/** The usable token in an "Authorization" value. */
export function readBearerToken(authorization: unknown): string | null {
  return typeof authorization === 'string' ? readToken(authorization.replace(/^bearer\s+/i, '')) : null;
}
