import { CanceledError } from 'axios';

import { getAccountEpoch } from '@/core/session/accountEpoch';
import { isUsableToken, tokenUserId } from '@/core/session/jwt';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { getLivingToken } from '@/core/session/silentRefresh';
import { onAccountChange } from '@/lib/accountChange';

/** The requests of one post, story or edit. It belongs to the account that started it. */
export interface UploadRun {
  signal: AbortSignal;
  /** Throws a cancel when the run was cancelled or another account has taken over. */
  throwIfStopped(): void;
  /** The token for the next request. Without one it fails with "`step`: not signed in". */
  token(step: string): Promise<string>;
}

let shared = new AbortController();

/** Cancels every upload that is under way. Later ones are not affected. */
export const controller = {
  abort() {
    shared.abort();
    shared = new AbortController();
  },
};

onAccountChange(() => controller.abort());

export function startUploadRun(): UploadRun {
  const { signal } = shared;
  const epoch = getAccountEpoch();
  let ownerId: string | undefined;

  function throwIfStopped() {
    const userId = tokenUserId(peekAuthToken());
    // The stored session may not have been read yet when the run starts.
    ownerId ??= userId;
    if (signal.aborted || epoch !== getAccountEpoch() || userId !== ownerId) throw new CanceledError();
  }
  throwIfStopped();

  return {
    signal,
    throwIfStopped,
    async token(step) {
      const token = await getLivingToken();
      throwIfStopped();
      if (!isUsableToken(token)) throw new Error(`${step}: not signed in`);
      return token;
    },
  };
}
