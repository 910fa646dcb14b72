import { withTimeout } from 'es-toolkit';
import { useRef, useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { usePolling } from '@/core/usePolling';
import { useLoad } from '@/lib/useLoad';

import { isAwaited } from './bank/BankOrder';
import { BankOrders } from './bank/BankOrders';
import { useBegunCount } from './begunPayments';
import { Btc } from './bitcoin/Btc';
import { isUnpaid } from './bitcoin/BtcInvoice';

const PATIENCE_MS = 8000;
const ARRIVAL_CHECK_MS = 10_000;

interface Source {
  key: readonly unknown[];
  isOffered: boolean;
  /** Grows with each one begun on this phone. */
  begun: number;
  hasOpen: () => Promise<boolean>;
  isFollowed: boolean;
}

interface Options {
  /** Only those for this. */
  itemName?: string;
  /** For a host that can tell what came of an open one: it hears of that also without leaving. */
  isFollowed?: boolean;
}

/** Asks the server on each visit, and on each return from a bank's app. One begun meanwhile counts as open until the server says otherwise. */
function useOpenPayment({ key, isOffered, begun, hasOpen, isFollowed }: Source) {
  const [begunBefore] = useState(begun);
  const created = begun - begunBefore;
  const [isOverdue, setOverdue] = useState(false);
  const [isUnread, setUnread] = useState(false);
  const answer = useRef(Promise.resolve(false));
  const { data, status, isBehind, reload, renew } = useLoad(isOffered ? [...key, created] : null, () => {
    answer.current = hasOpen();
    return answer.current;
  });
  // What could not be read may be open, but only whoever pays is told so. Later a failure changes nothing.
  const isOpen = isOverdue || (data ?? (created > 0 || isUnread));
  usePolling({ status, isBehind, reload, renew }, isFollowed && isOpen ? ARRIVAL_CHECK_MS : null);

  return {
    created,
    isOpen,
    reload,
    /**
     * Asks once more, since another phone may have begun one meanwhile. Without an answer in good time, what was known
     * holds. Where nothing was, one may be open until there is an answer.
     */
    async findOut() {
      if (isOpen) return true;
      if (status !== 'loading') void reload();
      const asked = answer.current.catch(() => {
        setUnread(true);
        return data ?? true;
      });
      try {
        return await withTimeout(() => asked, PATIENCE_MS);
      } catch {
        if (data !== undefined) return data;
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
export function useAwaitedPayments(kind: string, { itemName, isFollowed = false }: Options = {}) {
  const isSame = (payment: { kind: string; itemName?: string }) =>
    payment.kind === kind && (!itemName || !payment.itemName || payment.itemName === itemName);

  const transfer = useOpenPayment({
    key: ['open-transfer', kind, itemName],
    isOffered: useFeature('fundJoin'),
    begun: useBegunCount('transfer', kind),
    isFollowed,
    async hasOpen() {
      const { orders } = await BankOrders.mine();
      return orders.some((order) => isSame(order) && isAwaited(order));
    },
  });
  const invoice = useOpenPayment({
    key: ['open-invoice', kind, itemName],
    isOffered: useFeature('bitcoin'),
    begun: useBegunCount('invoice', kind),
    isFollowed,
    async hasOpen() {
      const invoices = await Btc.mine();
      return invoices.some((one) => isSame(one) && isUnpaid(one));
    },
  });

  return {
    transfer,
    invoice,
    isOpen: transfer.isOpen || invoice.isOpen,
    findOpen: async () => (await Promise.all([transfer.findOut(), invoice.findOut()])).includes(true),
  };
}
