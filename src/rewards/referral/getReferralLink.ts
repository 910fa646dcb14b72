/*
 * Fetches the member's invite link and brings answers of different shapes into one `ReferralLink`.
 * `adaptReferralLink` fills the gaps between address and code, and returns null only when both are
 * missing. A 404 also ends as null, while other failures reach the caller.
 */
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { env } from '@/env';
import { firstText, readId, readNumbers, readRecord, readText, unwrapData } from '@/lib/read';

const NOT_FOUND = 404;

export interface ReferralLink {
  /** Without "https://". */
  shortUrl: string;
  fullUrl: string;
  clicks: number;
  signups: number;
  code: string | null;
}

export const withoutScheme = (url: string) => url.replace(/^https?:\/\//, '');

export function adaptReferralLink(value: unknown): ReferralLink | null {
  const answer = readRecord(value);
  const address = firstText(answer.share_url, answer.fullUrl) ?? '';
  const code = readId(answer.code) ?? readText(answer.shortUrl) ?? null;
  if (!address && !code) return null;

  // An address that does not start with `http` gives way to one built from the code. Without a
  // code there is nothing to build from, so the address stays as it came.
  const isWhole = address.startsWith('http') || !code;
  const fullUrl = isWhole ? address : `https://${env.webHost}/r/${code}`;
  return {
    fullUrl,
    shortUrl: readText(answer.shortUrl) ?? withoutScheme(fullUrl),
    code,
    ...readNumbers(answer, ['clicks', 'signups']),
  };
}

/** The member's invite link with its counts, or null when the member has none. */
export async function getReferralLink(): Promise<ReferralLink | null> {
  try {
    return adaptReferralLink(unwrapData(await mainApi.get('user/me/referral-link')));
  } catch (error) {
    if (readFailure(error).status === NOT_FOUND) return null;
    throw error;
  }
}
