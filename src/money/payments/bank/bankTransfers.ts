import { sortBy } from 'es-toolkit';

import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import type { PaymentQuote } from '@/money/payments/PaymentQuote';

import type { BankOrderResult } from './BankOrder';
import { BankOrders } from './BankOrders';

interface Transfer {
  kind: string;
  /** Of the request. */
  body: object;
  /** What the member agreed to. The server knows the cart, so the same request may be for other things by now. */
  agreed?: Pick<PaymentQuote, 'itemName' | 'amountEur'>;
}

const withId = (result: BankOrderResult) => ({ ...result, id: result.order.id });

/** The first one since a try came of it, and a later one of another. */
export async function listTransfers() {
  const { orders, bank } = await BankOrders.mine();
  // Whoever has none yet may get no list. A second order beside one that nobody was shown harms nobody.
  return bank ? sortBy(orders, ['createdAt']).map((order) => withId({ order, bank })) : [];
}

/** After a lost answer the order that it made is shown, and no second one beside it. */
export const bankTransfers = createMaker({
  kind: 'bank-order',
  list: listTransfers,
  create: async ({ kind, body }: Transfer) => withId(await BankOrders.create(kind, body)),
  isIt: ({ order }, { kind, agreed }) =>
    order.status === 'pending' &&
    mayHold(order, { kind, itemName: agreed?.itemName, amountEur: agreed?.amountEur }),
  madeAt: ({ order }) => order.createdAt,
});
