import { createContext, use, useEffect } from 'react';

/** Two rows and the start of a third. */
const ROOM = 120;

/** Sets how much of what is under the line being typed a `FormScrollView` keeps in view. */
export const RoomBelow = createContext<(height: number) => void>(() => undefined);

/** For what is found while a member types, and stands under the field: the keyboard would cover it. */
export function useRoomBelow(isNeeded: boolean) {
  const keep = use(RoomBelow);
  useEffect(() => {
    if (!isNeeded) return undefined;
    keep(ROOM);
    return () => keep(0);
  }, [isNeeded, keep]);
}
