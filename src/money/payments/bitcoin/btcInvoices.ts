import { sortBy } from 'es-toolkit';

import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';

import { Btc } from './Btc';
import type { BtcMethod } from './BtcConfig';

interface Order {
  kind: string;
  method: BtcMethod;
  input: object;
  /** What the member agreed to. The server knows the cart, so the same input may be for other things by now. */
  agreed: { itemName?: string; amountEur: number };
}

const create = ({ kind, method, input }: Order) => Btc.create(kind, method, input);

/** After a lost answer the invoice that it made is shown, and no second one beside it. */
export const btcInvoices = createMaker({
  kind: 'btc-invoice',
  // Whoever has none yet may get no list. A second invoice beside one that nobody was shown harms nobody.
  // The first one since a try came of it, and a later one of another.
  list: async () => sortBy(await Btc.mine(), ['createdAt']),
  create,
  // Another amount is another invoice. The first one expires by itself.
  edit: (_, order) => create(order),
  isIt: (invoice, { kind, method, agreed: { itemName, amountEur } }) =>
    invoice.state === 'open' && mayHold(invoice, { kind, method, itemName, amountEur }),
  madeAt: ({ createdAt }) => createdAt,
});
