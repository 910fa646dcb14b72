import { CAPTIONS_IDENTITY } from '@/calls/meetings/captions/captions';
import { useStore } from '@/lib/useStore';

import type { Meet } from './Meet';
import { inTileOrder } from './peopleOrder';

/** Everybody in the room, in the order of the tiles. The service that writes the subtitles is nobody. */
export function usePeople({ room, talk }: Pick<Meet, 'room' | 'talk'>) {
  const people = useStore(room.participants);
  const hands = useStore(talk.hands);
  const ordered = inTileOrder(
    people.filter(({ identity }) => identity !== CAPTIONS_IDENTITY),
    hands,
  );
  return { people: ordered, hands, own: people.find(({ isLocal }) => isLocal) };
}
