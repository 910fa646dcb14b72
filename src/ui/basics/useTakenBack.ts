import { useState } from 'react';

/**
 * What a screen reader is told, or `empty` once nothing is given any more. Android keeps the last label and value
 * otherwise, and reads out a count or a balance that has gone.
 */
export function useTakenBack<Told>(told: Told | undefined, empty: Told): Told | undefined {
  const [wasTold, setTold] = useState(told !== undefined);
  if (told !== undefined && !wasTold) setTold(true);
  return told ?? (wasTold ? empty : undefined);
}
