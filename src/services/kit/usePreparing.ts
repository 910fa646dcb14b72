import { useState } from 'react';

import type { Preparation } from '@/lib/usePrepared';

/** Photos that are still being picked or made smaller, for the `after` of the form's `useSubmit`. */
export function usePreparing() {
  const [count, setCount] = useState(0);
  const state: Preparation = { busy: count > 0, error: undefined };

  /** `work` puts what it has made into the form itself. */
  async function prepare(work: () => Promise<unknown>) {
    setCount((now) => now + 1);
    try {
      await work();
    } finally {
      setCount((now) => now - 1);
    }
  }

  return { state, prepare };
}
