import { useState } from 'react';

import { randomUuid } from '@/platform/random';

/**
 * Sends a money call with a request id that lives until a success, so that a retry after a lost answer is
 * charged once. Calls for different things (a pack and its discount code, say) name a `scope` each.
 *
 *     const withRequestId = useRequestId();
 *     await withRequestId((requestId) => transfer({ to, amount, requestId }));
 */
export function useRequestId() {
  const [ids] = useState(() => new Map<string, string>());

  return async <Result>(send: (requestId: string) => Promise<Result>, scope = ''): Promise<Result> => {
    const requestId = ids.get(scope) ?? randomUuid();
    ids.set(scope, requestId);
    const result = await send(requestId);
    ids.delete(scope);
    return result;
  };
}
