import { useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { BankOrders } from './bank/BankOrders';
import { Btc } from './bitcoin/Btc';
import { isConfirming } from './bitcoin/BtcInvoice';

/** Asks the server on each visit, and on each return from a bank's app. One created here counts as open until the server says otherwise. */
function useOpenPayment(key: readonly unknown[], isOffered: boolean, hasOpen: () => Promise<boolean>) {
  const [created, setCreated] = useState(0);
  const { data, status, reload } = useLoad(isOffered ? [...key, created] : null, hasOpen);
  useOnReturn(useIsWatched(), reload);
  return {
    created,
    // What can't be read may be open.
    isOpen: data ?? (created > 0 || status === 'failed'),
    reload,
    noteCreated: () => setCreated((count) => count + 1),
  };
}

/** Whether a bank transfer or a bitcoin invoice for something of this kind still waits for its money. */
export function useAwaitedPayments(kind: string, itemName?: string) {
  const isSame = (payment: { kind: string; itemName?: string }) =>
    payment.kind === kind && (!itemName || !payment.itemName || payment.itemName === itemName);

  const transfer = useOpenPayment(['open-transfer', kind, itemName], useFeature('fundJoin'), async () => {
    const { orders } = await BankOrders.mine();
    return orders.some(
      (order) => isSame(order) && (order.status === 'pending' || order.status === 'processing'),
    );
  });
  const invoice = useOpenPayment(['open-invoice', kind, itemName], useFeature('bitcoin'), async () => {
    const invoices = await Btc.mine();
    return invoices.some((one) => isSame(one) && (one.state === 'open' || isConfirming(one)));
  });
  return { transfer, invoice };
}
