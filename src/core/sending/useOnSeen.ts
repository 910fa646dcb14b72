import { useEffect, useEffectEvent } from 'react';

import { useIsWatched } from '@/navigation/useIsWatched';

/** Tells of what the member looks at. A push may renew a list while it lies beneath other screens. */
export function useOnSeen<Data>(data: Data | undefined, onSeen?: (seen: Data) => unknown) {
  const isWatched = useIsWatched();
  const see = useEffectEvent((seen: Data) => onSeen?.(seen));
  useEffect(() => {
    if (isWatched && data) see(data);
  }, [isWatched, data]);
}
