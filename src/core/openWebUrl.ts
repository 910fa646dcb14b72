import { links } from '@/platform/links';

const WEB_URL = /^https?:\/\/[^\s/\\?#]/i;

export function isWebUrl(url: string | null | undefined): url is string {
  return WEB_URL.test(url?.trim() ?? '');
}

/** Opens an address that came from outside, if it is http or https. Tells whether it opened; never rejects. */
export async function openWebUrl(url: string | null | undefined): Promise<boolean> {
  if (!isWebUrl(url)) return false;
  // Android matches schemes by case, so "HTTPS://" would find no app.
  const address = url.trim().replace(/^https?/i, (scheme) => scheme.toLowerCase());
  return links.open(address).then(
    () => true,
    () => false,
  );
}
