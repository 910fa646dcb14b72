/*
 * Serves a member's euro account: a dashboard, a monthly statement as CSV, a proof of account as a
 * PDF, and a credit of test money. Each route calls requireEuroAccount before it reads or changes
 * anything. The figures are put together from the ledger, the euro transactions and the cvrq
 * holding on each request, and only the test credit changes the ledger.
 */
import type { BankDashboard } from '@/money/bank/client/BankAccount';

import { pdfOf } from '../../../kit/pdf.ts';
import { refuse } from '../../../kit/refuse.ts';
import { api } from '../../../kit/routes.ts';
import { fromNow } from '../../../kit/time.ts';
import type { Wire } from '../../../kit/Wire.ts';
import { ACTIVATION_FEE, MONTHLY_FEE } from '../../../world/bank/documents.ts';
import {
  BANK_NAME,
  BIC,
  customerCode,
  euroTransactions,
  ibanOf,
  inEuros,
  inGroups,
  requireEuroAccount,
} from '../../../world/bank/euroAccounts.ts';
import { EURO } from '../../../world/bank/seededEuros.ts';
import { cvrqHolding } from '../../../world/cvrqHolding.ts';
import { balanceOf, credit, RATES } from '../../../world/ledger.ts';
import { inEuro } from '../../../world/purchases.ts';

const MAX_TEST_MONEY = 500;

/**
 * Without an allocation the dashboard gets undefined instead of a holding of zero. The share price
 * stays in dollars, with RATES.EUR beside it, while the total value is given in euros.
 */
function securitiesOf(memberId: number) {
  const holding = cvrqHolding(memberId);
  if (!holding.hasAllocation) return undefined;
  return {
    status: 'pending',
    isSettled: false,
    custodian: 'Custodia Adriatica',
    valueEur: inEuro(holding.usdValue),
    shares: holding.provisionalShares + holding.distributedShares,
    priceUsd: holding.pricePerShareUsd,
    eurUsd: RATES.EUR,
    updatedAt: holding.updatedAt,
  };
}

/**
 * Keeps the year and month of an ISO time. The dashboard's month list and the statement filter
 * both use it, so each month listed finds its rows.
 */
const monthOf = ({ createdAt }: { createdAt: string }) => createdAt.slice(0, 7);

api.get('bank/account', ({ me }) => {
  requireEuroAccount(me.id);
  const transactions = euroTransactions(me.id);
  const iban = ibanOf(me.id);
  // Each month is listed once, in the order in which the transactions first mention it, and a
  // month without transactions is left out.
  const data: Wire<BankDashboard> = {
    account: {
      balance: balanceOf(me.id, EURO),
      holder: me.fullName,
      ibanFormatted: inGroups(iban),
      bic: BIC,
      bankName: BANK_NAME,
      sandbox: false,
      deposit: { holder: me.fullName, iban, bic: BIC, bankName: BANK_NAME, reference: customerCode(me.id) },
    },
    transactions,
    months: [...new Set(transactions.map(monthOf))],
    fees: {
      activation: ACTIVATION_FEE,
      monthly: MONTHLY_FEE,
      account: {
        outstanding: 0,
        nextCharge: {
          date: fromNow({ days: 25 }).slice(0, 10),
          amount: MONTHLY_FEE,
          includesActivation: false,
        },
      },
    },
    securities: securitiesOf(me.id),
  };
  return { data };
});

api.get('bank/statements/:month', ({ me, params: { month } }) => {
  requireEuroAccount(me.id);
  // The defaults turn a missing name or reference into an empty cell, where replaceAll would
  // otherwise throw. Quoting each cell and doubling the quotes inside keeps a comma or quote
  // within its column. Money going out gets a minus: 12.5 becomes -12.50.
  const rows = euroTransactions(me.id)
    .filter((row) => monthOf(row) === month)
    .map(({ createdAt, counterpartyName = '', reference = '', direction, amount }) =>
      [
        createdAt.slice(0, 10),
        counterpartyName,
        reference,
        (direction === 'in' ? amount : -amount).toFixed(2),
      ]
        .map((cell) => `"${cell.replaceAll('"', '""')}"`)
        .join(','),
    );
  // A month without rows gives the header alone, not an error.
  return { data: ['Date,Name,Reference,Amount', ...rows].join('\n') };
});

api.get('bank/proof', ({ me }) => {
  requireEuroAccount(me.id);
  return pdfOf([
    'CorvantaPay: proof of account',
    me.fullName,
    customerCode(me.id),
    `IBAN ${inGroups(ibanOf(me.id))}`,
    `BIC ${BIC}, ${BANK_NAME}`,
  ]);
});

api.post('bank/sandbox-credit', ({ me, body }) => {
  requireEuroAccount(me.id);
  const amount = body.number('amount');
  // Exactly 500 still passes. The check precedes the credit, so a refused amount leaves the
  // balance as it was.
  if (amount > MAX_TEST_MONEY) refuse(400, 'BANK_AMOUNT_INVALID');
  credit(me.id, inEuros(amount, { kind: 'test', reference: 'Test money' }));
  return { data: {} };
});
