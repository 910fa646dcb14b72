import { CodedError } from '@/core/http/CodedError';
import { isRefusal, readFailure } from '@/core/http/readFailure';

/** For what fails on the way to the actual request: nothing was sent, so the outcome is no riddle. */
export function notSent(cause: unknown): never {
  if (isRefusal(cause) || readFailure(cause).kind === 'canceled') throw cause;
  const { status: _, ...failure } = readFailure(cause);
  throw new CodedError(failure.message, { ...failure, kind: 'refused' });
}
