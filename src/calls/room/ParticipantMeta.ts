import { parseJson, readRecord, readText } from '@/lib/read';
import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

/** What the back end tells about a participant. Text that is not JSON tells nothing. */
export function metaOf({ metadata }: Pick<RoomParticipant, 'metadata'>) {
  const { username, avatarUrl, admin } = readRecord(parseJson(metadata));
  return { username: readText(username), avatarUrl: readText(avatarUrl), admin: admin === true };
}

export const nameOf = (participant: Pick<RoomParticipant, 'name' | 'metadata' | 'identity'>): string =>
  participant.name || metaOf(participant).username || participant.identity;
