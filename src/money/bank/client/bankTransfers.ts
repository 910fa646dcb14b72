import { createMaker } from '@/core/sending/createMaker';
import { compactIban } from '@/money/bank/kit/iban';

import { Bank } from './Bank';
import type { TransferBody } from './BankTransfer';

/** The status of a transfer that an earlier try has made, as it was written then. */
export const SENT_BEFORE = 'sent-before';

/** One whose answer was lost is looked for among the account's movements. The bank charges each request id once. */
export const bankTransfers = createMaker({
  kind: 'bank-transfer',
  list: async () => (await Bank.dashboard()).transactions,
  create: (body: TransferBody & { requestId: string }) => Bank.transfer(body),
  // Nothing that was sent can be changed, but one that was refused since has paid nobody.
  asEarlier: ({ status }) => (status === 'rejected' ? status : SENT_BEFORE),
  // The id stands for payee and amount. The rest can differ in a repeat, such as the name once the payee is a saved one.
  textOf: ({ requestId, reference }) => [requestId, reference],
  isIt: ({ direction, counterpartyIban = '' }, { iban }) =>
    direction === 'out' && compactIban(counterpartyIban) === compactIban(iban),
  // Its amount may hold the fee.
  madeAt: ({ createdAt }) => createdAt,
});
