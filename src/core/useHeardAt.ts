import { useState } from 'react';

import { useOnChange } from '@/lib/useOnChange';

/**
 * When the last answer came, by the phone's clock: minutes that a driver has named count from then. On a dead line nobody
 * knows of a delay. `answer` is another one with each answer, such as a load's `askedAt`.
 */
export function useHeardAt(answer: unknown): number {
  const [heardAt, setHeardAt] = useState(() => Date.now());
  useOnChange(answer, () => setHeardAt(Date.now()));
  return heardAt;
}
