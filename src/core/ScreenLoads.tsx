import { type PropsWithChildren, useState } from 'react';

import { createEmitter } from '@/lib/createEmitter';
import { FailedLoads, LoadFailures } from '@/lib/failedLoads';

import { useRetries } from './useRetries';

/** Around a screen: what fails to load there is asked for again, and a pull to refresh hears of it. */
export function ScreenLoads({ children }: PropsWithChildren) {
  const [failures] = useState(() => createEmitter());
  const tryAgain = useRetries();

  function hear(...failure: Parameters<typeof tryAgain>) {
    failures.emit();
    return tryAgain(...failure);
  }

  return (
    <LoadFailures value={failures.subscribe}>
      <FailedLoads value={hear}>{children}</FailedLoads>
    </LoadFailures>
  );
}
