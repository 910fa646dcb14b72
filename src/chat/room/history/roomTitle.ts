import { dotted } from '@/core/format/dotted';
import type { Strings } from '@/i18n/mainStrings';

import { mayMeetBuyer, othersStoreOf, peerOf, type RoomDetail } from './RoomDetail';

/** Groups, and stores as their customers see them, go by a name of their own. */
export const showsRoom = (detail: RoomDetail | undefined, meId: string, isGroup: boolean) =>
  isGroup || othersStoreOf(detail, meId) !== undefined;

export function roomTitle(
  detail: RoomDetail | undefined,
  meId: string,
  isGroup: boolean,
  strings: Strings,
): string | undefined {
  if (detail?.isSaved) return strings.chatSavedMessages;
  const { username } = (!isGroup && peerOf(detail, meId)) || {};
  const peer = username && `@${username}`;
  if (!showsRoom(detail, meId, isGroup)) return peer;
  // Whoever works for the store has one such chat with each buyer, whom a long name would push out of the line.
  return dotted(mayMeetBuyer(detail, meId) && peer, detail?.name) || undefined;
}
