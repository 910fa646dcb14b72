import { noop } from 'es-toolkit';
import { useState } from 'react';

import { createStore } from '@/lib/createStore';
import { useInterval } from '@/lib/useInterval';
import { useStore } from '@/lib/useStore';
import type { MediaRoom, RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

const ASK_EVERY_MS = 10_000;

const nobody = createStore<readonly RoomParticipant[]>([]);
const never = createStore(0);

/**
 * Asks again and again while nobody is there whom the member needs, and after a lost line until it is heard. A room that
 * ended while the phone had none opens anew for whoever comes back, alone or with others.
 */
export function useWhileAlone(
  room: MediaRoom | undefined,
  isAlone: (people: readonly RoomParticipant[]) => boolean,
  /** Rejects when nothing was heard of the live. */
  ask: () => Promise<unknown>,
) {
  const returns = useStore(room?.returns ?? never);
  const [heardAfter, setHeardAfter] = useState(0);
  const mustAsk = useStore(room?.participants ?? nobody, isAlone) || heardAfter !== returns;
  useInterval(() => ask().then(() => setHeardAfter(returns), noop), room && mustAsk ? ASK_EVERY_MS : null);
}
