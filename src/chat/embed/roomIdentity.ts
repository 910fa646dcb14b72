import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { writesToStore } from '@/chat/core/writesToStore';
import { dotted } from '@/core/format/dotted';
import { getName } from '@/core/format/names';
import type { Strings } from '@/i18n/mainStrings';

/**
 * A shop chat shows the store to the buyer, and to its owner the buyer, with the store that they write to. Where the member may be
 * either the buyer or somebody who works there, the store comes first.
 */
export function roomIdentity(
  { type, name, avatarUrl, ownerId, otherUser, isSaved }: ChatRoomSummary,
  meId: string,
  strings: Strings,
) {
  if (isSaved) return { name: strings.chatSavedMessages };
  if (type === 'GROUP' || (type === 'ZIBBO' && writesToStore(meId, ownerId, otherUser?.id)))
    return { name: name ?? strings.chat, avatarUrl };
  const person = otherUser?.fullName || otherUser?.name || getName(otherUser);
  const store = type === 'ZIBBO' && name;
  const names = ownerId === meId ? [person, store] : [store, person];
  return {
    name: dotted(...names) || name || strings.chat,
    avatarUrl: otherUser?.avatarUrl ?? avatarUrl,
    person: otherUser,
  };
}
