import { useEffect, useEffectEvent } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { useHeardAt } from '@/core/useHeardAt';
import { usePolling } from '@/core/usePolling';
import { useFailure } from '@/lib/useFailure';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';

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
  const load = useLoad(isOn && orderId ? ['drive-tracking', orderId] : null, (signal) =>
    ask(orderId, signal),
  );
  const known = useLastPresent(load.data?.error ? undefined : load.data);
  const lastTracking = useLastPresent(load.data?.tracking);
  const heardAt = useHeardAt(useLastPresent(load.data?.error ? undefined : load.askedAt));
  // A store must be free to ship once no courier does. The buyer keeps what there was to read, such as the code.
  const held = side === 'customer' ? lastTracking : known?.tracking;
  const tracking = isOn ? held : undefined;
  const isFinal = isDeliveryFinal(tracking?.delivery.status ?? '');

  const reload = usePolling(load, isFinal || !isOn ? null : POLL_MS);
  useFailure(load.data?.error, reload);
  const onPush = useEffectEvent((about: DriveSide, id: string) => {
    if (about === side && (!id || id === orderId)) void reload();
  });
  useEffect(() => onZibboDrivePush((about, id) => onPush(about, id)), []);

  return {
    tracking,
    heardAt,
    /** Why there is nothing to show. */
    error: known ? undefined : load.data?.error,
    isLoading: !load.data,
    reload,
    refresh: load.refresh,
    refreshing: load.refreshing,
    /** What an action answered. It holds over requests that began before it. */
    setTracking: (next: ZibboDriveTracking) => load.update(() => ({ tracking: next })),
  };
}
