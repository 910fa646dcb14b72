import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { serverNow } from '@/core/http/serverClock';
import { Bank } from '@/money/bank/client/Bank';
import type { CardDetails } from '@/money/bank/client/BankCard';
import { getT } from '@/money/bank/kit/useT';
import { useIsWatched } from '@/navigation/useIsWatched';
import { appState } from '@/platform/appState';
import { toast } from '@/ui/toast';

const SHOWN_MS = 60_000;

type Shown = Exclude<CardDetails, { mode: 'client_token' }>;

interface Revealed {
  cardId: string;
  details: Shown;
  /** In milliseconds. */
  until: number;
}

function shownUntil(details: Shown): number {
  const leftMs = details.mode === 'iframe' ? Date.parse(details.expiresAt ?? '') - serverNow() : SHOWN_MS;
  return Date.now() + Math.min(SHOWN_MS, leftMs || SHOWN_MS);
}

/** The number and the CVV of one card, for a minute at most and only while the member looks at them. */
export function useRevealed() {
  const [revealed, setRevealed] = useState<Revealed>();
  const navigation = useNavigation();
  const isWatched = useIsWatched();
  if (revealed && !isWatched) setRevealed(undefined);

  useEffect(() => {
    if (!revealed) return undefined;
    const timer = setTimeout(() => setRevealed(undefined), revealed.until - Date.now());
    return () => clearTimeout(timer);
  }, [revealed]);

  async function reveal(cardId: string) {
    const details = await Bank.cardDetails(cardId);
    if (!details) return toast.show(getT()('bqE_GENERIC'));
    if (details.mode === 'client_token') return toast.show(getT()('bqCardSoon'), toast.LONG);
    // By now the member may have left the screen or the app.
    if (!navigation.isFocused() || appState.current() !== 'active') return undefined;
    return setRevealed({ cardId, details, until: shownUntil(details) });
  }

  return { revealed, reveal, hide: () => setRevealed(undefined) };
}
