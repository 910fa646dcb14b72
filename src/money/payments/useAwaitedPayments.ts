import { withTimeout } from 'es-toolkit';
import { useRef, useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { isAwaited } from './bank/BankOrder';
import { BankOrders } from './bank/BankOrders';
import { useBegunCount } from './begunPayments';
import { Btc } from './bitcoin/Btc';
import { isConfirming } from './bitcoin/BtcInvoice';

const PATIENCE_MS = 8000;

interface Source {
  key: readonly unknown[];
  isOffered: boolean;
  /** Grows with each one begun on this phone. */
  begun: number;
  hasOpen: () => Promise<boolean>;
}

/** Asks the server on each visit, and on each return from a bank's app. One begun meanwhile counts as open until the server says otherwise. */
function useOpenPayment({ key, isOffered, begun, hasOpen }: Source) {
  const [begunBefore] = useState(begun);
  const created = begun - begunBefore;
  const [isOverdue, setOverdue] = useState(false);
  const [isUnread, setUnread] = useState(false);
  const answer = useRef(Promise.resolve(false));
  const { data, status, reload } = useLoad(isOffered ? [...key, created] : null, () => {
    answer.current = hasOpen();
    return answer.current;
  });
  useOnReturn(useIsWatched(), reload);
  // What could not be read may be open, but only whoever pays is told so. Later a failure changes nothing.
  const isOpen = isOverdue || (data ?? (created > 0 || isUnread));

  return {
    created,
    isOpen,
    reload,
    /** Waits for what the server has not said yet. Without an answer in good time it may be open, until there is one. */
    async findOut() {
      if (status === 'failed') void reload();
      const asked = answer.current.catch(() => {
        setUnread(true);
        return data ?? true;
      });
      try {
        return isOpen || (await withTimeout(() => asked, PATIENCE_MS));
      } catch {
        setOverdue(true);
        void asked.then(() => setOverdue(false));
        return true;
      }
    },
  };
}

/**
 * Whether a bank transfer or a bitcoin invoice for something of this kind still waits for its money. `isOpen` is what is
 * known by now: whoever pays asks `findOpen` first.
 */
export function useAwaitedPayments(kind: string, itemName?: string) {
  const isSame = (payment: { kind: string; itemName?: string }) =>
    payment.kind === kind && (!itemName || !payment.itemName || payment.itemName === itemName);

  const transfer = useOpenPayment({
    key: ['open-transfer', kind, itemName],
    isOffered: useFeature('fundJoin'),
    begun: useBegunCount('transfer', kind),
    async hasOpen() {
      const { orders } = await BankOrders.mine();
      return orders.some((order) => isSame(order) && isAwaited(order));
    },
  });
  const invoice = useOpenPayment({
    key: ['open-invoice', kind, itemName],
    isOffered: useFeature('bitcoin'),
    begun: useBegunCount('invoice', kind),
    async hasOpen() {
      const invoices = await Btc.mine();
      return invoices.some((one) => isSame(one) && (one.state === 'open' || isConfirming(one)));
    },
  });

  return {
    transfer,
    invoice,
    isOpen: transfer.isOpen || invoice.isOpen,
    findOpen: async () => (await Promise.all([transfer.findOut(), invoice.findOut()])).includes(true),
  };
}
