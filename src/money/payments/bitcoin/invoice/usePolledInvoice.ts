import { useEffect, useEffectEvent, useState } from 'react';

import { runOnPayment } from '@/core/payment/useOnPayment';
import { createLatest } from '@/lib/createLatest';
import { useOnReturn } from '@/lib/useOnReturn';
import { Btc } from '@/money/payments/bitcoin/Btc';
import { isCredited, isUnpaid, type BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { useIsWatched } from '@/navigation/useIsWatched';

const POLL_MS = 4000;

/** Follows an invoice until its state is final. */
export function usePolledInvoice(first: BtcInvoice, onChange?: (invoice: BtcInvoice) => void) {
  const [invoice, setInvoice] = useState(first);
  const { id, state } = invoice;
  const isPolled = isUnpaid(invoice);

  function take(answer: BtcInvoice) {
    setInvoice(answer);
    // Whoever puts the receipt away must not find it still to be paid.
    if (isCredited(answer) && !isCredited(invoice)) void runOnPayment();
    onChange?.(answer);
  }
  const show = useEffectEvent(take);

  useEffect(() => {
    if (!isPolled) return undefined;
    const polls = { asked: 0, shown: 0 };

    async function poll() {
      polls.asked += 1;
      const turn = polls.asked;
      // After a failure the next tick asks again.
      const answer = await Btc.get(id).catch(() => null);
      // Polls overlap, and a late "open" must not bring back the QR code of a paid invoice.
      if (!answer || turn < polls.shown) return;
      polls.shown = turn;
      show(answer);
    }

    const timer = setInterval(() => void poll(), POLL_MS);
    return () => {
      clearInterval(timer);
      polls.shown = Infinity;
    };
  }, [id, state, isPolled]);

  // What was sent late is credited after all. Whoever comes back from their wallet must not read that nothing came.
  const [returns] = useState(createLatest);
  useEffect(() => returns.cancel, [returns]);
  useOnReturn(useIsWatched(), async () => {
    if (isPolled || isCredited(invoice)) return;
    const signal = returns.begin();
    const answer = await Btc.get(id).catch(() => null);
    if (answer && !signal.aborted) take(answer);
  });

  return invoice;
}
