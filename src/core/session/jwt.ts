import { DAY_MS } from '@/lib/durations';
import { isRecord, parseJson, readId, readRecord, type UnknownRecord } from '@/lib/read';

export const EXPIRY_SKEW_SECONDS = 30;

/**
 * Three non-empty parts between dots. That also rules out what a header built from a missing
 * value leaves behind: "undefined", "null", "[object Object]" or a doubled "Bearer".
 */
export function isUsableToken(value: unknown): value is string {
  return typeof value === 'string' && /^[^.]+\.[^.]+\.[^.]+$/.test(value.trim());
}

export function readToken(value: unknown): string | null {
  return isUsableToken(value) ? value : null;
}

function base64UrlDecode(text: string): string | undefined {
  const padded = text.padEnd(Math.ceil(text.length / 4) * 4, '=');
  try {
    return atob(padded.replaceAll('-', '+').replaceAll('_', '/'));
  } catch {
    // A token may be usable and still have no claims that can be read.
    return undefined;
  }
}

/** The payload. The signature is the server's to check. */
export function decodeTokenClaims(token: unknown): UnknownRecord | null {
  if (!isUsableToken(token)) return null;
  const [, payload = ''] = token.split('.');
  const claims = parseJson(base64UrlDecode(payload));
  return isRecord(claims) ? claims : null;
}

export function tokenUserId(token: unknown): string | undefined {
  return readId(readRecord(decodeTokenClaims(token)?.data).id);
}

/** True only when both tokens name a member and the members differ. */
export function nameDifferentUsers(token: unknown, otherToken: unknown): boolean {
  const id = tokenUserId(token);
  const otherId = tokenUserId(otherToken);
  return id !== undefined && otherId !== undefined && id !== otherId;
}

export function tokenIatAgeDays(token: unknown): number | null {
  const issuedAt = decodeTokenClaims(token)?.iat;
  return typeof issuedAt === 'number' ? Math.floor((Date.now() - issuedAt * 1000) / DAY_MS) : null;
}

/** How long it was made to last, which needs no clock that is right. */
export function tokenLifeMs(token: unknown): number | undefined {
  const { iat, exp } = readRecord(decodeTokenClaims(token));
  return typeof iat === 'number' && typeof exp === 'number' ? (exp - iat) * 1000 : undefined;
}

/** A token that does not say when it expires counts as alive. */
export function isTokenExpired(token: unknown, skewSeconds = EXPIRY_SKEW_SECONDS, now = Date.now()): boolean {
  const expiresAt = decodeTokenClaims(token)?.exp;
  return typeof expiresAt === 'number' && now >= (expiresAt - skewSeconds) * 1000;
}
