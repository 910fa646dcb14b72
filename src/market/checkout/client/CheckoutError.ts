import { CodedError } from '@/core/http/CodedError';

/** A request that the marketplace refused. The message is the server's explanation. */
export class CheckoutError extends CodedError {
  override name = 'CheckoutError';
}
