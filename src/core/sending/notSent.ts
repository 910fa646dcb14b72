import { CodedError } from '@/core/http/CodedError';
import { isRefusal, readFailure, saidOf } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';

import { sendingStrings } from './sendingStrings';

/**
 * What failed before it was sent, or is known not to have arrived. The outcome is no riddle, so it passes for a refusal,
 * in words that can be shown where only the transport spoke.
 */
export function notSent(cause: unknown): never {
  if (isRefusal(cause) || readFailure(cause).kind === 'canceled') throw cause;
  const { status: _, ...failure } = readFailure(cause);
  const said = failure.kind === 'other' ? failure.message : saidOf(cause);
  throw new CodedError(said ?? getPack(sendingStrings).tryAgain, { ...failure, kind: 'refused' });
}
