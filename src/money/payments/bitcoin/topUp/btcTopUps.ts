import { createMaker } from '@/core/sending/createMaker';
import { Btc } from '@/money/payments/bitcoin/Btc';
import type { BtcMethod } from '@/money/payments/bitcoin/BtcConfig';

interface TopUp {
  method: BtcMethod;
  amountEur: number;
}

const create = ({ method, amountEur }: TopUp) => Btc.create('topup', method, { amountEur });

/** After a lost answer the invoice that it made is shown, and no second one beside it. */
export const btcTopUps = createMaker({
  kind: 'btc-top-up',
  // Whoever has none yet may get no list. A second invoice beside one that nobody was shown harms nobody.
  list: () => Btc.mine(),
  create,
  // Another amount is another invoice. The first one expires by itself.
  edit: (_, topUp) => create(topUp),
  isIt: ({ kind, state, method, amountEur }, sent) =>
    kind === 'topup' && state === 'open' && method === sent.method && amountEur === sent.amountEur,
});
