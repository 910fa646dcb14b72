import { createMaker } from '@/core/sending/createMaker';
import { compactIban } from '@/money/bank/kit/iban';

import { Bank } from './Bank';
import type { TransferBody } from './BankTransfer';

/** One whose answer was lost is looked for among the account's movements. The bank charges each request id once. */
export const bankTransfers = createMaker({
  kind: 'bank-transfer',
  list: async () => (await Bank.dashboard()).transactions,
  create: (body: TransferBody & { requestId: string }) => Bank.transfer(body),
  // The id stands for payee and amount. The rest can differ in a repeat, such as the name once the payee is a saved one.
  textOf: ({ requestId, reference }) => [requestId, reference],
  isIt: ({ direction, counterpartyIban = '' }, { iban }) =>
    direction === 'out' && compactIban(counterpartyIban) === compactIban(iban),
});
