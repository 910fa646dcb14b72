import { createContext, use, useEffect } from 'react';

/** Two rows and the start of a third. */
export const ROOM_BELOW = 120;

/** Tells the scroll view around a field that one more, or one less, needs what is under it in view. */
export const RoomBelow = createContext<(change: 1 | -1) => void>(() => undefined);

/** For what is found while a member types, and stands under the field: the keyboard would cover it. */
export function useRoomBelow(isNeeded: boolean) {
  const count = use(RoomBelow);
  useEffect(() => {
    if (!isNeeded) return undefined;
    count(1);
    return () => count(-1);
  }, [isNeeded, count]);
}
