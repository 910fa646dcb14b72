import { links } from '@/platform/links';

const WEB_URL = /^https?:\/\/[^\s/\\?#]/i;

export function isWebUrl(url: string | null | undefined): url is string {
  return WEB_URL.test(url?.trim() ?? '');
}

// Android matches schemes by case, so "HTTPS://" would find no app.
const toAddress = (url: string) => url.trim().replace(/^https?/i, (scheme) => scheme.toLowerCase());

/** Opens an address that came from outside, if it is http or https. Tells whether it opened; never rejects. */
export async function openWebUrl(url: string | null | undefined): Promise<boolean> {
  if (!isWebUrl(url)) return false;
  return links.open(toAddress(url)).then(
    () => true,
    () => false,
  );
}

/**
 * Shows a stranger's page in a browser tab over the app. Never in a web view of ours, which could use what the member
 * has allowed the app: the camera, the microphone, the place.
 */
export async function showStrangersPage(url: string): Promise<void> {
  if (isWebUrl(url)) await links.openInBrowser(toAddress(url)).catch(() => openWebUrl(url));
}
