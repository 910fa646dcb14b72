import { splitUrl } from '@/lib/splitUrl';

/**
 * Reads "https://any.host/auth/…" and "corvanta://auth/…" alike. `segments` is what follows "auth",
 * and is empty for any other link.
 */
export function readAuthLink(url: string) {
  const link = splitUrl(url);
  if (!link) return undefined;

  const path = link.path.split('/').filter(Boolean);
  const fromHost = link.host === 'auth' ? path : [];
  return { segments: path[0] === 'auth' ? path.slice(1) : fromHost, query: link.query };
}
