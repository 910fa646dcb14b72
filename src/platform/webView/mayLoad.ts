import { links } from '@/platform/links';
import type { WebViewProps } from '@/platform/webView/WebViewProps';

const WEB_PAGE = /^(https?:|about:)/i;

/** A call, a message, a place, a shop for apps: whatever opens does nothing by itself. */
const HARMLESS = /^(tel|mailto|sms|geo|market):/i;

/** None of these names another app. */
const NEVER_AN_APP = /^(corvanta|javascript|data|blob|file|content|intent|android-app|chrome|view-source):/i;

/** "intent://pay#Intent;scheme=bank;…" is how a page for Android writes "bank://pay". */
function plainAddress(url: string) {
  const scheme = /^intent:.*#Intent;(?:.*;)?scheme=([a-z][a-z\d+.-]*);/i.exec(url)?.[1];
  return scheme ? url.replace(/^intent:/i, `${scheme}:`).replace(/#Intent;.*$/i, '') : url;
}

type Owner = Pick<WebViewProps, 'shouldLoad' | 'opensApps'>;

/**
 * The owner is asked first, because it may be waiting for a link back into the app. What is no web page goes to the app
 * that it is for.
 */
export function mayLoad(url: string, { shouldLoad, opensApps }: Owner = {}): boolean {
  if (shouldLoad?.(url) === false) return false;
  if (WEB_PAGE.test(url)) return true;
  const address = plainAddress(url);
  if (HARMLESS.test(address) || (opensApps && !NEVER_AN_APP.test(address)))
    void links.open(address).catch(() => undefined);
  return false;
}
