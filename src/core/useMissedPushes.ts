import { SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { inQuiet } from '@/lib/inQuiet';
import { useIsWatched } from '@/navigation/useIsWatched';

/** For a screen that follows pushes: it looks again once the line is back, as those of that time come late, or never. */
export function useMissedPushes(reload: () => unknown) {
  const isWatched = useIsWatched();
  useSocketEvent(SOCKET_CONNECT, () => {
    // Others look again when somebody returns to them.
    if (isWatched) inQuiet(reload);
  });
}
