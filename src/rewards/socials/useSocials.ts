/*
 * Gives a screen the social platforms, the one being worked on, and the actions that connect and
 * disconnect an account. Connecting leaves the app: connect opens the address it was given, and
 * the outcome arrives later through the socialCallback store, where an effect tells it in a toast
 * and reloads the list. Disconnecting stays inside the app, behind a question and a fresh look at
 * the list. Both mark the platform in the busy store, which has to be cleared on every way out.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { track } from '@/config/analytics/track';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createStore } from '@/lib/createStore';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { watchScreen } from '@/navigation/watchScreen';
import { useAppState } from '@/platform/appState';
import { confirmAlert } from '@/platform/confirmAlert';
import { links } from '@/platform/links';
import { toast } from '@/ui/toast';

import {
  type ConnectedPlatform,
  connectPlatform,
  disconnectPlatform,
  emptyConnectedPlatforms,
  getConnectedPlatforms,
  platformLabel,
} from './connectedPlatforms';
import { socialCallback } from './socialCallback';
import { socialsStrings } from './socialsStrings';

/**
 * A check that itself fails counts as yes, so the opening is still tried. A plain no throws, and
 * connect turns that into its toast.
 */
async function openAuthorization(authUrl: string) {
  const canOpen = await links.canOpen(authUrl).catch(() => true);
  if (!canOpen) throw new Error(`device cannot open authUrl: ${authUrl}`);
  await links.open(authUrl);
}

export function useSocials() {
  const { paymentsUnreachable } = useStrings();
  const strings = usePack(socialsStrings);
  const listed = useLoad(['social-platforms'], getConnectedPlatforms);
  const [busy] = useState(() => createStore<string | undefined>(undefined));
  const busyPlatform = useStore(busy);
  const callback = useStore(socialCallback);

  // Whoever comes back without a callback gave up, and may try again.
  useOnReturn(useAppState() === 'active', () => busy.set(undefined));

  // As an effect event it reads the current strings and list, yet a change in those does not run
  // it again.
  const takeCallback = useEffectEvent(() => {
    if (!callback) return;
    // Emptied first, so that one callback is not told twice. The effect then runs once more and
    // ends at the null check.
    socialCallback.set(null);
    const label = platformLabel(callback.platform);
    if (callback.status === 'success') toast.show(fill(strings.nowConnected, { label }));
    else toast.show(fill(strings.notConnected, { label }), toast.LONG);
    busy.set(undefined);
    void listed.reload();
  });
  useEffect(() => takeCallback(), [callback]);

  async function connect(platform: string) {
    track('CONNECT_SOCIAL_TAP', { platform });
    busy.set(platform);
    const isStillHere = watchScreen();
    try {
      const { authUrl } = await connectPlatform(platform);
      // Opened only if the member has not left the screen during the request. Busy then stays set
      // until a callback or the return to the app clears it.
      if (isStillHere()) await openAuthorization(authUrl);
      else busy.set(undefined);
    } catch (error) {
      busy.set(undefined);
      const { kind, serverMessage } = readFailure(error);
      const isUnheard = kind !== 'other' && !isRefusal(error);
      // The transport's own words and the server's codes would tell the member nothing.
      const said = readCodeInMessage(serverMessage) ? undefined : serverMessage;
      // An unheard call gets the general text. Otherwise the server's message is shown, or
      // "unknown error" when it is missing or holds a code.
      const reason = isUnheard ? paymentsUnreachable : (said ?? strings.unknownError);
      toast.show(fill(strings.notStarted, { label: platformLabel(platform), reason }), toast.LONG);
    }
  }

  /** Another phone may have connected another account since, which the member has not seen here. */
  async function findNewerHandle(platform: string) {
    const handleIn = (rows?: ConnectedPlatform[] | null) =>
      rows?.find((row) => row.platform === platform && row.connected)?.handle;
    // What cannot be read is no reason to leave an account connected.
    const newest = handleIn(await getConnectedPlatforms().catch(() => null));
    const shown = handleIn(listed.data);
    return newest && shown && newest !== shown ? newest : undefined;
  }

  async function disconnect(platform: string) {
    const label = platformLabel(platform);
    track('DISCONNECT_SOCIAL_TAP', { platform });
    const isAgreed = await confirmAlert({
      title: fill(strings.disconnectQuestion, { label }),
      message: strings.disconnectText,
      cancelText: strings.cancel,
      confirmText: strings.disconnect,
      destructive: true,
    });
    if (!isAgreed) return;

    busy.set(platform);
    try {
      const newer = await findNewerHandle(platform);
      if (newer) {
        toast.show(fill(strings.connectedToAnother, { label, handle: newer }), toast.LONG);
        return await listed.reload();
      }
      await disconnectPlatform(platform).catch(async (error: unknown) => {
        // Perhaps only the answer was lost.
        const rows = isRefusal(error) ? undefined : await getConnectedPlatforms();
        // A refusal is final. After another failure the list decides: if the platform is no longer
        // connected there, the error ends here and the success toast follows.
        if (!rows || rows.some((row) => row.platform === platform && row.connected)) throw error;
      });
      toast.show(fill(strings.disconnected, { label }));
      // The reload may fail, and must not be what takes the link off.
      listed.update(
        (rows) =>
          rows?.map((row) =>
            row.platform === platform ? { ...row, connected: false, handle: null } : row,
          ) ?? null,
      );
      await listed.reload();
    } catch {
      toast.show(fill(strings.notDisconnected, { label }), toast.LONG);
    } finally {
      busy.set(undefined);
    }
  }

  // The built-in list fixes which platforms appear and in what order. Loaded rows replace its
  // entries, and a platform it lacks is left out.
  const platforms = emptyConnectedPlatforms().map(
    (row) => listed.data?.find(({ platform }) => platform === row.platform) ?? row,
  );
  return { platforms, busyPlatform, connect, disconnect };
}
