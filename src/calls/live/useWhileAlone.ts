import { createStore } from '@/lib/createStore';
import { useInterval } from '@/lib/useInterval';
import { useStore } from '@/lib/useStore';
import type { MediaRoom, RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

const ASK_EVERY_MS = 10_000;

const nobody = createStore<readonly RoomParticipant[]>([]);

/**
 * Asks again and again while nobody is there whom the member needs. A room that ended while the phone had no line opens
 * anew for whoever comes back, and stays empty.
 */
export function useWhileAlone(
  room: MediaRoom | undefined,
  isAlone: (people: readonly RoomParticipant[]) => boolean,
  ask: () => unknown,
) {
  const mustAsk = useStore(room?.participants ?? nobody, isAlone);
  useInterval(ask, room && mustAsk ? ASK_EVERY_MS : null);
}
