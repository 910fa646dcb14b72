import { isRefusal } from '@/core/http/readFailure';
import { NeverSentError } from '@/lib/usePrepared';

/** After any other failure it may have gone through. */
export const isNotSent = (error: unknown) => isRefusal(error) || error instanceof NeverSentError;
