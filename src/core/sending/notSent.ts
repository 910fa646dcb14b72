import { CodedError } from '@/core/http/CodedError';
import { isRefusal, readFailure } from '@/core/http/readFailure';

/** What failed before it was sent, or is known not to have arrived. The outcome is no riddle, so it passes for a refusal. */
export function notSent(cause: unknown): never {
  if (isRefusal(cause) || readFailure(cause).kind === 'canceled') throw cause;
  const { status: _, ...failure } = readFailure(cause);
  throw new CodedError(failure.message, { ...failure, kind: 'refused' });
}
