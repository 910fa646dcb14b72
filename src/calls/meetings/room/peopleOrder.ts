import { chunk, sortBy } from 'es-toolkit';

import { metaOf } from '@/calls/room/ParticipantMeta';
import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

export const PAGE_SIZE = 6;

function scoreOf(person: RoomParticipant, hands: ReadonlySet<string>): number {
  return (
    Number(person.isLocal) * 4 +
    Number(person.isSpeaking) * 2 +
    Number(metaOf(person).admin) +
    Number(hands.has(person.identity))
  );
}

/** The member first, then those who speak, the hosts and the raised hands. Ties keep the room's order. */
export const inTileOrder = (people: readonly RoomParticipant[], hands: ReadonlySet<string>) =>
  sortBy(people, [(person) => -scoreOf(person, hands)]);

/** Whom the large tile shows, out of the people in tile order. */
export function speakerOf(ordered: readonly RoomParticipant[]): RoomParticipant | undefined {
  const others = ordered.filter(({ isLocal }) => !isLocal);
  return others.find(({ isSpeaking }) => isSpeaking) ?? others[0] ?? ordered[0];
}

export const pagesOf = (ordered: readonly RoomParticipant[]) => chunk(ordered, PAGE_SIZE);
