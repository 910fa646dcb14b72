import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { useInterval } from '@/lib/useInterval';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useAppState } from '@/platform/appState';

import type { ZibboDriveTracking } from './DriveDelivery';
import { type DriveSide, onZibboDrivePush } from './drivePushes';
import { isDeliveryFinal } from './driveStatus';
import { ZibboDriveApi } from './ZibboDriveApi';

const POLL_MS = 10_000;

/** No courier brings the order, or the member has no part in it. */
const NOT_THEIRS = new Set<number | undefined>([403, 404]);

interface Answer {
  /** `null` for an order that no courier brings. Missing after a failure. */
  tracking?: ZibboDriveTracking | null;
  error?: unknown;
}

async function ask(orderId: string, signal: AbortSignal): Promise<Answer> {
  try {
    return { tracking: await ZibboDriveApi.order(orderId, signal) };
  } catch (error) {
    return NOT_THEIRS.has(readFailure(error).status) ? { tracking: null } : { error };
  }
}

/**
 * Follows an order's courier while the screen is in front: every 10 seconds until the delivery has ended, and at
 * each push about it. A failure leaves the last answer standing. Draw it with the order's id as its key.
 */
export function useDriveTracking(orderId: string, side: DriveSide, isOn = true) {
  const isInFront = useAppState() === 'active';
  const isShown = useIsFocused() && isInFront && isOn;
  const isAsking = useRef(false);
  const load = useLoad(isOn && orderId ? ['drive-tracking', orderId] : null, async (signal) => {
    isAsking.current = true;
    const answer = await ask(orderId, signal);
    if (!signal.aborted) isAsking.current = false;
    return answer;
  });
  const known = useLastPresent(load.data?.error ? undefined : load.data);
  const lastTracking = useLastPresent(load.data?.tracking);
  // A store must be free to ship once no courier does. The buyer keeps what there was to read, such as the code.
  const held = side === 'customer' ? lastTracking : known?.tracking;
  const tracking = isOn ? held : undefined;
  const isFinal = isDeliveryFinal(tracking?.delivery.status ?? '');

  /** On a slow line, the answer that is on its way is not given up for the next. */
  function poll() {
    if (!isAsking.current) void load.reload();
  }
  useInterval(poll, isShown && !isFinal && orderId ? POLL_MS : null);
  useOnReturn(isShown, () => isFinal || poll());

  const onPush = useEffectEvent((about: DriveSide, id: string) => {
    if (about === side && (!id || id === orderId)) void load.reload();
  });
  useEffect(() => onZibboDrivePush((about, id) => onPush(about, id)), []);

  return {
    tracking,
    /** Why there is nothing to show. */
    error: known ? undefined : load.data?.error,
    isLoading: !load.data,
    reload: load.reload,
    refresh: load.refresh,
    refreshing: load.refreshing,
    /** What an action answered. It holds over requests that began before it. */
    setTracking: (next: ZibboDriveTracking) => load.update(() => ({ tracking: next })),
  };
}
