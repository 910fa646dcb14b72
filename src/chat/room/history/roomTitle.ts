import type { Strings } from '@/i18n/mainStrings';

import { othersStoreOf, peerOf, type RoomDetail } from './RoomDetail';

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
  if (showsRoom(detail, meId, isGroup)) return detail?.name;
  const peer = peerOf(detail, meId);
  return peer?.username && `@${peer.username}`;
}
