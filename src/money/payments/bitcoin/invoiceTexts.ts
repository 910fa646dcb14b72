/*
 * Turns an invoice's state, kind and network into words for the member.
 */
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';

import { ravudFigure } from './btcAmounts';
import type { BtcInvoice } from './BtcInvoice';
import type { BtcStrings } from './btcStrings';

/**
 * "processing" and "crediting" share a text. "open" is left out on purpose of `btcStateText`, and
 * "credited" because its text depends on the kind.
 */
const STATE_TEXTS = new Map<string, keyof BtcStrings>([
  ['processing', 'btcProcessingBody'],
  ['crediting', 'btcProcessingBody'],
  ['partial_credited', 'btcPartialBody'],
  ['expired', 'btcExpiredBody'],
  ['review', 'btcReviewBody'],
  ['invalid', 'btcInvalidBody'],
  ['refunded', 'btcRefundedBody'],
]);

/**
 * A top-up is meant for the balance. For a purchase, `creditedToBalance` tells that the money
 * ended up there instead.
 */
function creditedText({ kind, creditedToBalance }: BtcInvoice): keyof BtcStrings {
  if (kind === 'topup') return 'btcCreditedBody';
  return creditedToBalance ? 'btcCreditedToBalance' : 'btcCreditedPurchase';
}

export const btcStateLabel = (state: string, s: BtcStrings) => lookUp(s, `btcState_${state}`) ?? state;

/** What the invoice's state means for the member. An open one says nothing. */
export function btcStateText(invoice: BtcInvoice, s: BtcStrings): string | undefined {
  // An unknown state finds no key and so gives undefined, not an error.
  const key = invoice.state === 'credited' ? creditedText(invoice) : STATE_TEXTS.get(invoice.state);
  return key && fill(s[key], { n: ravudFigure(invoice.creditedRavud) });
}

export const networkName = ({ method }: BtcInvoice, s: BtcStrings) =>
  method === 'lightning' ? 'Lightning' : s.btcOnchain;
