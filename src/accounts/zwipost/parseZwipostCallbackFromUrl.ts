/*
 * Picks code and state out of a callback link; a missing state becomes '', which redeemState
 * refuses.
 */
import { readAuthLink } from '@/accounts/session/readAuthLink';

export function parseZwipostCallbackFromUrl(url: string): { code: string; state: string } | null {
  const link = readAuthLink(url);
  if (link?.segments[0] !== 'zwipost' || link.segments[1] !== 'callback') return null;

  const code = link.query('code');
  return code ? { code, state: link.query('state') ?? '' } : null;
}
