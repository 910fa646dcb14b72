/*
 * Holds the bank's tariffs and the version of each consent in force. The fee sheet and feeOf read
 * one table, and versionOf reads the shared counters on each call, so a raised version shows in
 * the next sheet or document list.
 */
import type { BankConsents, ConsentKind, Tariff } from '@/money/bank/client/BankConsents';

import { sandboxUrl } from '../../kit/address.ts';
import { createState } from '../../kit/state.ts';

/**
 * Each tariff spreads this first and then overrides it. It is also what feeOf falls back on, so an
 * unknown operation costs nothing.
 */
const free: Omit<Tariff, 'operation'> = { pct: 0, fixed: 0, min: 0 };

const TARIFFS: Tariff[] = [
  { operation: 'deposit_sepa', ...free, fixed: 0.5 },
  { operation: 'deposit_swift', ...free, pct: 0.5, min: 5, max: 50 },
  { operation: 'transfer_internal', ...free },
  { operation: 'transfer_sepa_private', ...free, fixed: 0.5 },
  { operation: 'transfer_sepa_business', ...free, pct: 0.2, min: 1, max: 10 },
  { operation: 'transfer_swift', ...free, pct: 0.5, min: 10, max: 60 },
  { operation: 'card_payment', ...free },
  { operation: 'card_fx', ...free, extra: { pct: 1.75, fixed: 0 } },
  { operation: 'wallet_to_bank', ...free, pct: 1, floor: { pct: 0, fixed: 1 } },
  { operation: 'bank_to_wallet', ...free, pct: 1, floor: { pct: 0, fixed: 1 } },
];

export const ACTIVATION_FEE = 10;
export const MONTHLY_FEE = 2;

/** The versions in force. A control raises them. */
export const versions = createState((): Record<ConsentKind, number> => ({ terms: 3, fees: 2, debit: 1 }));

export const versionOf = (kind: ConsentKind) => `v${versions()[kind]}`;

export const feeSheet = () => ({
  activation: ACTIVATION_FEE,
  monthly: MONTHLY_FEE,
  items: TARIFFS,
  feesEnabled: true,
  version: versionOf('fees'),
});

function addressOf(name: string) {
  const url = sandboxUrl(`/ext/web/bank/${name}`);
  return { url, pdfUrl: `${url}.pdf` };
}

export const bankDocuments = (): BankConsents['documents'] => ({
  terms: { version: versionOf('terms'), date: '2026-09-01', ...addressOf('terms') },
  fees: addressOf('fees'),
});

/** In cents, so that what is quoted is what is taken. */
export function feeOf(operation: string, amount: number): number {
  // The percentage is added to the fixed part, then raised to min and cut to max. For
  // deposit_swift, 100 gives 0.5 and is raised to 5, 2000 gives 10, and 20000 gives 100 and is cut
  // to 50.
  const { pct, fixed, min, max = Infinity } = TARIFFS.find((item) => item.operation === operation) ?? free;
  return Number(Math.min(Math.max(fixed + (amount * pct) / 100, min), max).toFixed(2));
}
