import { useEffect, useEffectEvent } from 'react';

import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { appState, type AppStatus, whenDrawn } from '@/platform/appState';

import { createClaimWatcher } from './createClaimWatcher';

const POLL_PERIOD_MS = 60_000;

interface PollerOptions {
  /** A switch of account starts the poller afresh. */
  memberId: string | undefined;
  /** Steps that are never announced. */
  disabledKeys?: readonly string[];
}

/** Checks the ladder at once, at each return to the foreground, and every minute while there. */
export function useOnboardingPoller({ memberId, disabledKeys }: PollerOptions) {
  const isDisabled = useEffectEvent((key: string) => disabledKeys?.includes(key) ?? false);

  useEffect(() => {
    if (!memberId) return undefined;
    const watcher = createClaimWatcher((key) => isDisabled(key));
    const check = async () => {
      if (await getAuthTokenAsync()) await watcher.check();
    };
    let timer: ReturnType<typeof setInterval> | undefined;

    function schedule(status: AppStatus) {
      clearInterval(timer);
      if (status === 'active') timer = setInterval(() => void check(), POLL_PERIOD_MS);
    }

    void whenDrawn().then(check);
    schedule(appState.current());
    const stopListening = appState.subscribe((status) => {
      if (status === 'active') void check();
      schedule(status);
    });

    return () => {
      stopListening();
      clearInterval(timer);
      watcher.stop();
    };
  }, [memberId]);
}
