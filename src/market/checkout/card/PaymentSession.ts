import { readId, readNumber, readRecord, readText } from '@/lib/read';

export interface PaymentSession {
  code: string;
  /** The hosted page. Missing after a payment in the native sheet. */
  url?: string;
  /** "open", "crediting", "credited", "expired", "review" or "failed". */
  state: string;
  amountEur: number;
  /** The money arrived but the order could not be completed, so it went to the buyer's balance. */
  creditedToBalance?: boolean;
  /** The buyer has left the provider's sheet, so that it will stay unpaid unless it was paid before. */
  isLeft?: boolean;
  /** The buyer has chosen to pay for something beside it. */
  isWaived?: boolean;
  /** The buyer has been shown how it ended. */
  isTold?: boolean;
}

/** A payment under review may still move on. */
export const stripeTerminal = (state: string) => ['credited', 'expired', 'failed'].includes(state);

export const isUnpaid = ({ state }: PaymentSession) => ['open', 'expired', 'failed'].includes(state);

export function readSession(answer: unknown): PaymentSession | undefined {
  const raw = readRecord(answer);
  const code = readId(raw.code);
  if (!code) return undefined;
  return {
    code,
    url: readText(raw.url),
    state: readText(raw.state) ?? 'open',
    amountEur: readNumber(raw.amountEur) ?? 0,
    creditedToBalance: raw.creditedToBalance === true,
  };
}
