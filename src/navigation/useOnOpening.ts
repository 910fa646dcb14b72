import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Shows what the screen was opened for, once that has loaded: each time that it is opened, also where it is open
 * already. `opening` are the parameters of its route.
 */
export function useOnOpening<Named>(
  opening: object,
  named: Named | false | null | undefined,
  show: (named: Named) => unknown,
) {
  const shownFor = useRef<object>(undefined);
  const onLoaded = useEffectEvent(show);

  useEffect(() => {
    if (!named || shownFor.current === opening) return;
    shownFor.current = opening;
    onLoaded(named);
  }, [opening, named]);
}
