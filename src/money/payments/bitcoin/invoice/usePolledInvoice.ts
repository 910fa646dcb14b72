import { useEffect, useEffectEvent, useState } from 'react';

import { Btc } from '@/money/payments/bitcoin/Btc';
import { isConfirming, type BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';

const POLL_MS = 4000;

/** Follows an invoice until its state is final. */
export function usePolledInvoice(first: BtcInvoice, onChange?: (invoice: BtcInvoice) => void) {
  const [invoice, setInvoice] = useState(first);
  const { id, state } = invoice;
  const isPolled = state === 'open' || isConfirming(invoice);

  const show = useEffectEvent((answer: BtcInvoice) => {
    setInvoice(answer);
    onChange?.(answer);
  });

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

  return invoice;
}
