import { env } from '@/env';

const ABSOLUTE_URL = /^(?:[a-z][a-z\d+.-]*:|[/\\]{2})/i;
/** A host ends wherever a network stack would end it, or "foreign#@own" would pass for ours. */
const WEB_AUTHORITY = /^(?:https?:)?\/\/([^/?#\\]*)/i;

/** In lower case and with its port. */
export function hostOf(url: string): string | undefined {
  return WEB_AUTHORITY.exec(url)?.[1]?.split('@').at(-1)?.toLowerCase();
}

const SERVICE_HOSTS = [
  env.FennikBaseUrl,
  env.StoreBaseUrl,
  env.SocketBaseUrl,
  env.rewardsBaseUrl,
  env.bitcoinBaseUrl,
  env.publicApiBaseUrl,
].map(hostOf);

const OWN_DOMAINS = env.ownDomains.map((domain) => domain.toLowerCase());

/** Whether a request goes to our own back end, and so may carry the member's token. A relative one does. */
export function isCorvantaOwnedUrl(url: string | null | undefined): boolean {
  const address = url?.trim() ?? '';
  if (!ABSOLUTE_URL.test(address)) return true;

  const host = hostOf(address);
  if (!host) return false;
  return (
    SERVICE_HOSTS.includes(host) ||
    OWN_DOMAINS.some((domain) => host === domain || host.endsWith(`.${domain}`))
  );
}
