import { noop } from 'es-toolkit';

import { plainHttp } from '@/core/http/plainHttp';
import { readFailure } from '@/core/http/readFailure';
import { trySilentRefresh } from '@/core/session/silentRefresh';
import { storedSecret } from '@/core/storage/storedSecret';
import { getLanguage } from '@/i18n/appLanguage';
import { readStoredLanguage } from '@/i18n/readStoredLanguage';
import { getPack } from '@/i18n/usePack';
import { createEmitter } from '@/lib/createEmitter';
import { createQueue } from '@/lib/createQueue';
import { parseJson, readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { type GeoPosition, toGeoPosition } from '@/maps/places/devicePosition';
import { backgroundLocation } from '@/platform/backgroundLocation';
import { localNotifications } from '@/platform/localNotifications';
import type { NotificationEvent } from '@/platform/localNotifications/LocalNotifications';

import { livePositionUrl, liveStopUrl, saysNoneRuns } from './liveApi';
import { liveStrings } from './liveStrings';

const INTERVAL_MS = 6000;
const REQUEST_TIMEOUT_MS = 20_000;
/** Names the notification that says that the position is shared, and its channel. */
export const LIVE_NOTIFICATION = 'live-location';
const STOP = 'stop-live-location';

/** What the service needs with no screen and no session. The addresses stay those of its start. */
interface Orders {
  url: string;
  stopUrl: string;
  token: string;
  expiresAtMs: number;
  /** The shares that it reports for. An earlier version did not note them. */
  messageIds?: readonly string[];
  /** The button ended the reports, but the server could not be told. */
  owesStop?: boolean;
}

/** What the service is to report for, and until when. */
export type Running = Pick<Orders, 'expiresAtMs' | 'messageIds'>;

const stored = storedSecret('liveLocationOrders');
const inTurn = createQueue();
const stops = createEmitter();

/** Fires when the service ended by itself, or by the button of its notification. */
export const onServiceStopped = stops.subscribe;

async function readOrders(): Promise<Orders | undefined> {
  const { url, stopUrl, token, expiresAtMs, messageIds, owesStop } = readRecord(
    parseJson(await stored.read().catch(() => null)),
  );
  const orders = [readText(url), readText(stopUrl), readText(token), readNumber(expiresAtMs)] as const;
  const [toUrl, toStopUrl, ownToken, expiry] = orders;
  return toUrl && toStopUrl && ownToken && expiry
    ? {
        url: toUrl,
        stopUrl: toStopUrl,
        token: ownToken,
        expiresAtMs: expiry,
        messageIds: Array.isArray(messageIds) ? readList(messageIds, readId) : undefined,
        owesStop: owesStop === true,
      }
    : undefined;
}

const writeOrders = (orders: Orders) => stored.write(JSON.stringify(orders));

const giveOrders = (token: string, running: Running) =>
  writeOrders({ url: livePositionUrl(), stopUrl: liveStopUrl(), token, ...running });

/** Asks `url` for something as the member of the given token, outside the session. */
export const postAs = (token: string, url: string, body: object) =>
  plainHttp.post<unknown>(url, body, {
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
    timeout: REQUEST_TIMEOUT_MS,
  });

async function showNotification() {
  // A swipe may have started the process, and then the store does not know the language yet.
  const strings = liveStrings.in((await readStoredLanguage()) ?? getLanguage());
  const { llvNotifTitle, llvNotifText, llvStop } = strings;
  await localNotifications.createChannel({ id: LIVE_NOTIFICATION, name: llvNotifTitle, silent: true });
  await localNotifications.show({
    id: LIVE_NOTIFICATION,
    channelId: LIVE_NOTIFICATION,
    title: llvNotifTitle,
    body: llvNotifText,
    data: { type: LIVE_NOTIFICATION },
    actions: [{ id: STOP, title: llvStop }],
    ongoing: true,
  });
}

interface Follower {
  /** Stands in the notice that Android shows meanwhile. */
  title: string;
  listen: (position: GeoPosition) => unknown;
}

/** Who else needs the positions. The phone has one service for them all. */
const followers = new Set<Follower>();

async function fitService() {
  const [next] = followers;
  if (!next) return backgroundLocation.stop();
  // Only its notice changes. Behind other apps Android refuses that, and the service goes on as it is.
  await backgroundLocation.start({ intervalMs: INTERVAL_MS, title: next.title }).catch(noop);
}

/** Tells where the phone is every few seconds, also behind other apps, until the answer is called. Begin it in front. */
export function followPosition(follower: Follower): () => void {
  if (!backgroundLocation.isAvailable) return noop;
  const startIfNeeded = async () => {
    if (!(await backgroundLocation.isRunning())) await fitService();
  };
  const stopIfUnused = async () => {
    if (!(await readOrders())) await fitService();
  };
  followers.add(follower);
  void inTurn(startIfNeeded).catch(noop);
  return () => {
    followers.delete(follower);
    void inTurn(stopIfUnused).catch(noop);
  };
}

async function end() {
  await Promise.allSettled([fitService(), localNotifications.cancel(LIVE_NOTIFICATION), stored.remove()]);
}

async function endByItself() {
  await end();
  stops.emit();
}

/** Reports the member's position while the app is in the background. */
export const liveService = {
  isAvailable: backgroundLocation.isAvailable,

  start: (token: string, running: Running) =>
    inTurn(async () => {
      await giveOrders(token, running);
      await backgroundLocation.start({
        intervalMs: INTERVAL_MS,
        title: getPack(liveStrings).llvNotifTitle,
      });
      // The service's own notification stays when this one may not show.
      await showNotification().catch(noop);
    }),

  /**
   * The app has started anew, perhaps while the service runs, which it answers. A restart of the phone took the
   * notification away.
   */
  resume: (token: string, running: Running) =>
    inTurn(async () => {
      if (!(await backgroundLocation.isRunning())) return false;
      await giveOrders(token, running);
      await showNotification().catch(noop);
      return true;
    }),

  /** A new token, or other shares. The service itself is not started anew, which Android refuses in the background. */
  change: (changes: { token: string } | Running) =>
    inTurn(async () => {
      const orders = await readOrders();
      if (orders) await writeOrders({ ...orders, ...changes });
    }),

  stop: () => inTurn(end),
  /** Whether this phone began a share that may still run, also when the service has ended with the app since. */
  hasBegun: () => inTurn(async () => ((await readOrders())?.expiresAtMs ?? 0) > Date.now()),
  /** What the notification's button ended without the server hearing of it. */
  owedStop: () =>
    inTurn(async () => {
      const orders = await readOrders();
      return orders?.owesStop ? orders : undefined;
    }),
  /** The server has heard of it. */
  forgetOwedStop: () =>
    inTurn(async () => {
      if ((await readOrders())?.owesStop) await stored.remove();
    }),
};

/** Behind other apps nothing else renews the session, whose new token then reaches the orders. */
async function renewIfRefused(error: unknown) {
  if (readFailure(error).status === 401) await trySilentRefresh();
}

/** Call once per process, also without a screen: the service hands over its positions here. */
export function defineLiveReports() {
  backgroundLocation.setHandler(async (position) => {
    for (const { listen } of followers) listen(toGeoPosition(position));
    const orders = await readOrders();
    if (orders?.owesStop || (!orders && followers.size > 0))
      return followers.size > 0 ? undefined : inTurn(fitService);
    if (!orders || orders.expiresAtMs <= Date.now()) return inTurn(endByItself);
    // The next position tries again.
    const answer = await postAs(orders.token, orders.url, toGeoPosition(position)).catch(renewIfRefused);
    return saysNoneRuns(answer?.data) ? inTurn(endByItself) : undefined;
  });
}

/** Tells whether the event belongs to the live location's notification. */
export async function handleLiveNotificationEvent({ type, notification, actionId }: NotificationEvent) {
  if (notification.data.type !== LIVE_NOTIFICATION) return false;
  if (type === 'dismiss') {
    // Since Android 14 it can be swiped away, and nothing else says that the position is still shared.
    await inTurn(async () => {
      const orders = await readOrders();
      if (orders && !orders.owesStop) await showNotification();
    });
  } else if (actionId === STOP) {
    const orders = await readOrders();
    const hasStopped =
      !orders ||
      (await postAs(orders.token, orders.stopUrl, {}).then(
        () => true,
        () => false,
      ));
    // Whatever the server said, nothing more is sent.
    await inTurn(async () => {
      await endByItself();
      if (!hasStopped) await writeOrders({ ...orders, owesStop: true });
    });
  }
  return true;
}
