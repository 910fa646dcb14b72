import { useState } from 'react';

import { useSubmit } from '@/lib/useSubmit';
import type { FansToken } from '@/social/fans/Fans';
import { notifyFansChanged } from '@/social/fans/fansCache';

import { newRequestId } from './newRequestId';

export type Pay = (token: FansToken, requestId: string) => Promise<unknown>;

/** One payment. Every attempt carries the same request id, so a retry after a lost answer is charged once. */
export function usePayment(onPay: Pay) {
  const [requestId] = useState(newRequestId);
  const [token, setToken] = useState<FansToken>('rAVUD');
  const [isPaid, setPaid] = useState(false);

  const { submit, busy, error } = useSubmit(async () => {
    await onPay(token, requestId);
    notifyFansChanged();
    setPaid(true);
  });

  return { token, setToken, isPaid, pay: submit, busy, error };
}
