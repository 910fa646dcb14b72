import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { BankOrders } from '@/money/payments/bank/BankOrders';
import { Btc } from '@/money/payments/bitcoin/Btc';
import { isConfirming } from '@/money/payments/bitcoin/BtcInvoice';

/** "paid": the order is booked. "awaiting": a transfer or an invoice is open. "none": the order is still to pay. */
export type OutsidePayment = 'paid' | 'awaiting' | 'none';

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

/** The cart stays full until a transfer or an invoice is paid, so one from an earlier visit counts too. */
export function useOutsidePayment() {
  const isFocused = useIsFocused();
  const earlierTransfer = useLoadWhile(useFeature('fundJoin') && isFocused, hasOpenTransfer);
  const earlierInvoice = useLoadWhile(useFeature('bitcoin') && isFocused, hasOpenInvoice);
  const [state, setState] = useState<OutsidePayment>();

  return [state ?? (earlierTransfer || earlierInvoice ? 'awaiting' : 'none'), setState] as const;
}
