import { useEffect, useEffectEvent } from 'react';

import { track } from './track';

/** Records an event when the screen opens, and again whenever `subject` changes. */
export function useTrackView(name: string, props?: object, subject?: unknown) {
  const record = useEffectEvent(() => track(name, props));
  useEffect(() => record(), [subject]);
}
