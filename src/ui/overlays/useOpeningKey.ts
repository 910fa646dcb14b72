import { useState } from 'react';

/** A `key` that changes each time `visible` turns true, for a sheet that starts afresh at every opening. */
export function useOpeningKey(visible: boolean): number {
  const [last, setLast] = useState({ visible, key: 0 });
  if (visible !== last.visible) setLast({ visible, key: visible ? last.key + 1 : last.key });
  return last.key;
}
