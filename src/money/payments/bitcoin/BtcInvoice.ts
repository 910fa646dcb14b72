import { readId, readNumber, readNumbers, readRecord, readText } from '@/lib/read';
import { readTime } from '@/lib/readTime';

import type { BtcMethod } from './BtcConfig';

/** One bitcoin payment request and its progress. Only the server changes its state. */
export interface BtcInvoice {
  id: string;
  code: string;
  /** "open", "processing", "crediting", "credited", "partial_credited", "expired", "review", "invalid" or "refunded". */
  state: string;
  method: BtcMethod;
  kind: string;
  itemName?: string;
  amountEur: number;
  paidEur?: number;
  btcDue: number;
  btcPaid: number;
  confirmations: number;
  /** The bitcoin address or the Lightning invoice. */
  destination?: string;
  paymentLink?: string;
  rateEur?: number;
  createdAt?: string;
  expiresAt?: string;
  /** Of the payment window, when the answer was made. */
  secondsLeft: number;
  creditedAt?: string;
  settledAt?: string;
  creditedRavud: number;
  /** The purchase failed, so its value went to the balance. */
  creditedToBalance?: boolean;
}

export function readBtcInvoice(value: unknown): BtcInvoice | undefined {
  const invoice = readRecord(value);
  const id = readId(invoice.id);
  const state = readText(invoice.state);
  if (!id || !state) return undefined;
  return {
    ...readNumbers(invoice, ['amountEur', 'btcDue', 'btcPaid', 'secondsLeft', 'creditedRavud']),
    id,
    state,
    code: readText(invoice.code) ?? '',
    method: invoice.method === 'lightning' ? 'lightning' : 'onchain',
    kind: readText(invoice.kind) ?? '',
    itemName: readText(invoice.itemName),
    paidEur: readNumber(invoice.paidEur),
    confirmations: readNumber(invoice.confirmations) || 1,
    destination: readText(invoice.destination),
    paymentLink: readText(invoice.paymentLink),
    rateEur: readNumber(invoice.rateEur),
    createdAt: readTime(invoice.createdAt),
    expiresAt: readTime(invoice.expiresAt),
    creditedAt: readTime(invoice.creditedAt),
    settledAt: readTime(invoice.settledAt),
    creditedToBalance: invoice.creditedToBalance === true,
  };
}

export const isConfirming = ({ state }: BtcInvoice) => state === 'processing' || state === 'crediting';

/** Its money may still come. */
export const isUnpaid = (invoice: BtcInvoice) => invoice.state === 'open' || isConfirming(invoice);

export const isCredited = ({ state }: BtcInvoice) => state === 'credited' || state === 'partial_credited';

export const latestTimeOf = ({ creditedAt, settledAt, createdAt }: BtcInvoice) =>
  creditedAt ?? settledAt ?? createdAt;
