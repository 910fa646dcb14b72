import { useEffect } from 'react';

import { onMemberBlocked, onMemberUnblocked } from './blockedMembers';

/** For what only the service can tell: it is asked again after a block, and after the end of one. */
export function useReloadOnBlock(reload: () => unknown) {
  useEffect(() => {
    const stops = [onMemberBlocked, onMemberUnblocked].map((listen) => listen(() => void reload()));
    return () => stops.forEach((stop) => stop());
  }, [reload]);
}
