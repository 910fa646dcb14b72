import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { cardPayment, isUnderWay } from '@/market/checkout/card/cardPayment';
import { BankOrders } from '@/money/payments/bank/BankOrders';
import { Btc } from '@/money/payments/bitcoin/Btc';
import { isConfirming } from '@/money/payments/bitcoin/BtcInvoice';

export type OutsidePayment = ReturnType<typeof useOutsidePayment>;

export const ORDER_KIND = 'zibbo';

async function hasOpenTransfer() {
  const { orders } = await BankOrders.mine();
  return orders.some(
    ({ kind, status }) => kind === ORDER_KIND && (status === 'pending' || status === 'processing'),
  );
}

async function hasOpenInvoice() {
  const invoices = await Btc.mine();
  return invoices.some(
    (invoice) => invoice.kind === ORDER_KIND && (invoice.state === 'open' || isConfirming(invoice)),
  );
}

/** Asks the server on each visit. One created here counts as open until the server says otherwise. */
function useOpenPayment(name: string, isOffered: boolean, hasOpen: () => Promise<boolean>) {
  const [created, setCreated] = useState(0);
  const { data, reload } = useLoad(isOffered ? [name, created] : null, hasOpen);
  useOnReturn(useIsFocused(), reload);
  return {
    created,
    isOpen: data ?? created > 0,
    reload,
    noteCreated: () => setCreated((count) => count + 1),
  };
}

/** What the buyer pays outside their balance. The cart stays full until that is booked, so earlier visits count too. */
export function useOutsidePayment() {
  const transfer = useOpenPayment('open-transfer', useFeature('fundJoin'), hasOpenTransfer);
  const invoice = useOpenPayment('open-invoice', useFeature('bitcoin'), hasOpenInvoice);
  const card = useStore(cardPayment);
  const [isPaid, setPaid] = useState(false);
  const [waived, setWaived] = useState<string>();
  // The buyer accepts to pay beside these, and not beside a later one.
  const open = [transfer.created, invoice.created, card?.code].join(' ');

  return {
    /** The order is booked. */
    isPaid,
    /** A transfer, an invoice or a card payment is open, perhaps for this very cart. */
    isAwaiting: !isPaid && waived !== open && (transfer.isOpen || invoice.isOpen || isUnderWay(card)),
    payAnyway: () => setWaived(open),
    noteTransfer: transfer.noteCreated,
    noteInvoice: invoice.noteCreated,
    readInvoices: invoice.reload,
    notePaid: () => setPaid(true),
  };
}
