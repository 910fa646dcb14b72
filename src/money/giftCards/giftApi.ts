import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { paymentsUnreachable } from '@/core/http/paymentsUnreachable';

/** A refusal of the gift-card service. Its message is the service's text or code. */
export class GiftError extends CodedError {
  override name = 'GiftError';
}

export const giftApi = createCodedApi({
  root: 'giftcards/',
  Failed: GiftError,
  words: ['error', 'message'],
  onFailure: paymentsUnreachable,
});
