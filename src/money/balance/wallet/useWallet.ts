import { use, useEffect, useEffectEvent, useRef, useState } from 'react';

import { useOnPayment } from '@/core/payment/useOnPayment';
import { createFollowUp } from '@/lib/createFollowUp';
import { createLatest } from '@/lib/createLatest';
import { createRelay } from '@/lib/createRelay';
import { FailedLoads } from '@/lib/failedLoads';
import { RecordNews } from '@/lib/recordNews';
import { useInterval } from '@/lib/useInterval';
import { useOnChange } from '@/lib/useOnChange';
import { getVcvqBalance, type VcvqBalance } from '@/money/balance/getVcvqBalance';

import { EMPTY_WALLET, loadWallet } from './loadWallet';

const RELOAD_MS = 20_000;

/**
 * Loads each time the screen comes into view, from time to time while a top-up is awaited, and again after a failure. Of
 * overlapping loads, only the one started last counts.
 */
export function useWallet(isInView: boolean) {
  const [contents, setContents] = useState(EMPTY_WALLET);
  const [vesting, setVesting] = useState<VcvqBalance | null>();
  const [phase, setPhase] = useState<'loading' | 'refreshing' | 'shown'>('loading');
  const [latest] = useState(createLatest);
  const [relay] = useState(createRelay);
  const running = useRef(0);
  const onUntold = use(FailedLoads);

  const load = () => relay(loadOnce);

  function loadOnce() {
    const signal = latest.begin();
    running.current += 1;
    return loadWallet().then(async ({ loaded, failures }) => {
      running.current -= 1;
      if (signal.aborted) return;
      setContents((held) => ({ ...held, ...loaded }));
      setPhase('shown');

      const vested = await getVcvqBalance(signal).catch((error: unknown) => void failures.push(error));
      if (signal.aborted) return;
      setVesting((held) => vested ?? held ?? null);
      failures.forEach((error) => onUntold(error, takeTurn));
    });
  }

  const reload = () => void load();
  const [followUp] = useState(createFollowUp);

  // A load that is still under way would be dropped for the next one, and a slow network never show an answer.
  const takeTurn = () => running.current === 0 && reload();

  // A return that also shows news loads once.
  const look = useEffectEvent(async () => latest.hasJustBegun() || load());

  useEffect(() => {
    if (isInView) void look();
  }, [isInView]);
  const onNews = use(RecordNews);
  useEffect(() => onNews(() => void followUp(() => look())), [onNews, followUp]);
  useEffect(() => latest.cancel, [latest]);
  useOnPayment(load);
  const isAwaited = contents.intents.length > 0 || contents.awaitsBitcoin;
  useInterval(takeTurn, isInView && isAwaited ? RELOAD_MS : null);
  // The last load may have read the balance just before the money came, and what is awaited just after.
  useOnChange(isAwaited, () => isAwaited || reload());

  function refresh() {
    setPhase((now) => (now === 'loading' ? now : 'refreshing'));
    return load();
  }

  return {
    ...contents,
    vesting,
    loading: phase === 'loading',
    refreshing: phase === 'refreshing',
    reload,
    refresh,
  };
}
