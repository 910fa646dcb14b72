import { sandboxOrigin } from '@/env';

/** Whether an address is good enough for an ad: encrypted, or the sandbox's own, which speaks plain http. */
export const isSecureWebUrl = (url: string) =>
  url.startsWith('https://') || (sandboxOrigin !== '' && url.startsWith(`${sandboxOrigin}/`));
