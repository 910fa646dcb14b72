import { splitUrl } from '@/lib/splitUrl';

/** @provisional Reads only a token in the query. */
export function parseMagicLinkTokenFromUrl(url: string): string | null {
  return (url.includes('auth/magic-link') && splitUrl(url)?.query('token')) || null;
}
