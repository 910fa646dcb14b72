/*
 * Opens and receives links in a browser, sorted by their scheme. The app's own go straight to the
 * subscribers in this page, the sandbox's open in a new tab, and others that are known appear in a
 * notice to click. Subscribers hear the sandbox's link events as well.
 */
import { sandboxOrigin } from '@/env';
import { createEmitter } from '@/lib/createEmitter';

import { element } from './browser/element';
import { showDialog } from './browser/showDialog';
import { showFloating } from './browser/showFloating';
import type { Links } from './links';
import { onSandboxEvent } from './sandbox/onSandboxEvent';
import { recordSandboxCall } from './sandbox/recordSandboxCall';

const APP_LINK = /^corvanta:/i;
/**
 * Any other scheme, such as `ftp:`, makes `open` reject and `canOpen` answer false.
 */
const OUTSIDE_LINK = /^(https?|mailto|tel|sms|geo|market):/i;
const NOTICE_MS = 6000;

const ownLinks = createEmitter<string>();

async function open(url: string): Promise<void> {
  // Comes before the recording, so the app's own links are not recorded as calls.
  if (APP_LINK.test(url)) return ownLinks.emit(url);
  if (!OUTSIDE_LINK.test(url)) throw new Error('No app handles this address');

  recordSandboxCall('links', 'open', url);
  // The slash makes the origin match as a whole: one that ends in port 80 would otherwise match
  // port 8080 too.
  if (url.startsWith(`${sandboxOrigin}/`)) {
    window.open(url, '_blank', 'noopener');
    return;
  }
  // The sandbox's addresses are invented, so leaving this machine takes one more click.
  const link = element('a', { href: url, target: '_blank', rel: 'noopener noreferrer' }, url);
  // `open` is done once the notice is up, whether or not the member clicks the link.
  showFloating(
    'top',
    element(
      'div',
      { className: 'device-card device-notice', role: 'status' },
      element('strong', {}, 'Opens outside Corvanta'),
      link,
    ),
    NOTICE_MS,
  );
}

/** A page opened with `?link=…` counts as started by that link. */
export const links: Links = {
  initial: async () => new URLSearchParams(location.search).get('link'),
  subscribe(listener) {
    // A listener has two sources, so the returned function must end both.
    const stops = [ownLinks.subscribe(listener), onSandboxEvent('link', ({ url }) => listener(url))];
    return () => stops.forEach((stop) => stop());
  },
  canOpen: async (url) => APP_LINK.test(url) || OUTSIDE_LINK.test(url),
  open,
  openInBrowser: open,
  openSettings: () =>
    showDialog<void>({
      title: 'App settings',
      message: 'In a browser, permissions are in the site settings beside the address bar.',
      actions: [{ text: 'OK', value: undefined }],
      dismissal: { value: undefined },
    }),
};
