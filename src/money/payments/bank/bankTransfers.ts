import { createMaker } from '@/core/sending/createMaker';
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

/** After a lost answer the order that it made is shown, and no second one beside it. */
export const bankTransfers = createMaker({
  kind: 'bank-order',
  // Whoever has none yet may get no list. A second order beside one that nobody was shown harms nobody.
  async list() {
    const { orders, bank } = await BankOrders.mine();
    return bank ? orders.map((order) => withId({ order, bank })) : [];
  },
  create: async ({ kind, body }: Transfer) => withId(await BankOrders.create(kind, body)),
  isIt: ({ order }, { kind, agreed }) =>
    order.kind === kind && order.status === 'pending' && (!agreed || order.amountEur === agreed.amountEur),
});
