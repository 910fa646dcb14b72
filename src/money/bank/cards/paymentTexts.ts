/*
 * Puts the status and the decline reason of a card payment into words, and shows the bank's own
 * code where there is no text for it.
 */
import type { BankKey, Translate } from '@/money/bank/kit/useT';
import { CARD_DECLINE_REASONS } from '@/money/bank/texts/CARD_DECLINE_REASONS';

const STATUSES: Partial<Record<string, BankKey>> = {
  approved: 'bqCardSt_approved',
  captured: 'bqCardSt_captured',
  declined: 'bqCardSt_declined',
  reversed: 'bqCardSt_reversed',
  review: 'bqCardSt_review',
};

/** One without a text shows as the bank sends it. */
export function paymentStatus(status: string, t: Translate): string {
  const key = STATUSES[status];
  return key ? t(key) : status;
}

type ReasonKey = keyof typeof CARD_DECLINE_REASONS.tables.en;

/**
 * The English table decides which reasons have a text, and the check narrows the key to one that
 * `t` accepts.
 */
const isReasonKey = (key: string): key is ReasonKey => Object.hasOwn(CARD_DECLINE_REASONS.tables.en, key);

export function declineText(reason: string, t: Translate): string {
  const key = `bqCardDecl_${reason}`;
  return isReasonKey(key) ? t(key) : reason;
}
