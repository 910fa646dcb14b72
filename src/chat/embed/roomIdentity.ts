import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { writesToStore } from '@/chat/core/writesToStore';
import { dotted } from '@/core/format/dotted';
import { getName } from '@/core/format/names';
import type { Strings } from '@/i18n/mainStrings';

/**
 * A shop chat shows the store to the buyer, and to the store the buyer, with the store that they write to. The person comes first:
 * beyond a long store name, whoever works there would not see which buyer it is.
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
  return {
    name: dotted(person, type === 'ZIBBO' && name) || name || strings.chat,
    avatarUrl: otherUser?.avatarUrl ?? avatarUrl,
    person: otherUser,
  };
}
