import { splitUrl } from '@/lib/splitUrl';

/** @provisional Looks for the callback's path anywhere in the link. */
export function parseZwipostCallbackFromUrl(url: string): { code: string; state: string } | null {
  const link = url.includes('auth/zwipost/callback') ? splitUrl(url) : undefined;
  const code = link?.query('code');
  return code ? { code, state: link?.query('state') ?? '' } : null;
}
