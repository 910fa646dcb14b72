import { useEffect, useEffectEvent, useState } from 'react';

import { useOnPayment } from '@/core/payment/useOnPayment';
import { createLatest } from '@/lib/createLatest';
import { getVcvqBalance, type VcvqBalance } from '@/money/balance/getVcvqBalance';

import { EMPTY_WALLET, loadWallet } from './loadWallet';

/** Loads each time the screen comes into view. Of overlapping loads, only the one started last counts. */
export function useWallet(isInView: boolean) {
  const [contents, setContents] = useState(EMPTY_WALLET);
  const [vesting, setVesting] = useState<VcvqBalance | null>();
  const [phase, setPhase] = useState<'loading' | 'refreshing' | 'shown'>('loading');
  const [latest] = useState(createLatest);

  function reload() {
    const signal = latest.begin();
    void loadWallet().then(async (loaded) => {
      if (signal.aborted) return;
      setContents((held) => ({ ...held, ...loaded }));
      setPhase('shown');

      const vested = await getVcvqBalance(signal).catch(() => null);
      if (!signal.aborted) setVesting(vested);
    });
  }

  const onView = useEffectEvent(reload);

  useEffect(() => {
    if (isInView) onView();
  }, [isInView]);
  useEffect(() => latest.cancel, [latest]);
  useOnPayment(reload);

  function refresh() {
    setPhase((now) => (now === 'loading' ? now : 'refreshing'));
    reload();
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
