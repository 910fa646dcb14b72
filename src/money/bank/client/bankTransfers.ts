import { createMaker } from '@/core/sending/createMaker';
import { compactIban } from '@/money/bank/kit/iban';

import { Bank } from './Bank';
import type { TransferBody } from './BankTransfer';

/** The status of a transfer that an earlier try has made, as it was written then. */
export const SENT_BEFORE = 'sent-before';

interface Transfer extends TransferBody {
  requestId: string;
  /** With the fee, where the bank has priced it. */
  total?: number;
}

const HALF_A_CENT = 0.005;

/** One whose answer was lost is looked for among the account's movements. The bank charges each request id once. */
export const bankTransfers = createMaker({
  kind: 'bank-transfer',
  list: async () => (await Bank.dashboard()).transactions,
  create: ({ total: _, ...body }: Transfer) => Bank.transfer(body),
  knowsIds: true,
  // Nothing that was sent can be changed, but one that was refused since has paid nobody.
  asEarlier: ({ status }) => (status === 'rejected' ? status : SENT_BEFORE),
  // The id stands for payee and amount. The rest can differ in a repeat, such as the name once the payee is a saved one.
  textOf: ({ requestId, reference }) => [requestId, reference],
  // The amount of a movement may hold the fee.
  isIt: ({ direction, counterpartyIban = '', amount }, { iban, amount: least, total: most = Infinity }) =>
    direction === 'out' &&
    compactIban(counterpartyIban) === compactIban(iban) &&
    amount > least - HALF_A_CENT &&
    amount < most + HALF_A_CENT,
  madeAt: ({ createdAt }) => createdAt,
});
