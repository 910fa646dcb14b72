import { createMaker } from '@/core/sending/createMaker';
import { Banking } from '@/money/balance/client/Banking';

interface Instalment {
  loanId: string;
  n: number;
}

const idOf = ({ loanId, n }: Instalment) => `${loanId}/${n}`;

export async function fetchPaid(loanId: string) {
  const { loans } = await Banking.loans();
  const plan = loans.find(({ id }) => id === loanId)?.plan ?? [];
  return plan.filter(({ status }) => status === 'paid').map(({ n }) => ({ id: idOf({ loanId, n }), n }));
}

/** The bank pays whichever is next, so each call would pay another one. */
const instalments = createMaker({
  kind: 'loan-instalment',
  list: ({ loanId }: Instalment) => fetchPaid(loanId),
  create: ({ loanId }) => Banking.payInstallment(loanId),
  isIt: ({ id }, sent) => id === idOf(sent),
});

/** Pays one that is known to be open. */
export const payInstalment = (instalment: Instalment) => instalments.begin()(instalment, []);
