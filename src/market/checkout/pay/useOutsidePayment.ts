import { useState } from 'react';

import { useStore } from '@/lib/useStore';
import { cardPayment, isUnderWay, unkeepCardPayment } from '@/market/checkout/card/cardPayment';
import { useAwaitedPayments } from '@/money/payments/useAwaitedPayments';

export type OutsidePayment = ReturnType<typeof useOutsidePayment>;

export const ORDER_KIND = 'zibbo';

/** What the buyer pays outside their balance. The cart stays full until that is booked, so earlier visits count too. */
export function useOutsidePayment() {
  const { transfer, invoice, isOpen, findOpen } = useAwaitedPayments(ORDER_KIND, { isFollowed: true });
  const card = useStore(cardPayment);
  const [isPaid, setPaid] = useState(false);
  const [waived, setWaived] = useState<string>();
  // The buyer accepts to pay beside these, and not beside a later one. A card payment holds its own waiver.
  const begun = [transfer.created, invoice.created].join(' ');
  const isWaived = waived === begun;
  const isCardOpen = isUnderWay(card) && !card?.isWaived;

  return {
    /** The order is booked. */
    isPaid,
    /** A transfer, an invoice or a card payment is open, perhaps for this very cart. */
    isAwaiting: !isPaid && (isCardOpen || (isOpen && !isWaived)),
    /** Finds out what `isAwaiting` may not know yet. */
    mayPay: async () => !isCardOpen && (isWaived || !(await findOpen())),
    payAnyway() {
      setWaived(begun);
      cardPayment.update((now) => now && { ...now, isWaived: true });
      void unkeepCardPayment(card?.code);
    },
    readInvoices: invoice.reload,
    notePaid: () => setPaid(true),
  };
}
