import { useEffect } from 'react';

import { stayAwake } from './stayAwake';

/** Keeps the display on while the component is mounted. */
export function useKeepAwake(reason: string) {
  useEffect(() => stayAwake(reason), [reason]);
}
