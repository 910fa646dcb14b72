import { useEffect, useEffectEvent } from 'react';

import type { ServerEvents } from './socketEvents';
import { SocketUtil } from './SocketUtil';

/** Hears an event for as long as the component is mounted, always with its latest handler. */
export function useSocketEvent(event: keyof ServerEvents, handler: (payload: unknown) => void) {
  const onEvent = useEffectEvent(handler);
  useEffect(() => SocketUtil.listen(event, (payload) => onEvent(payload)), [event]);
}
