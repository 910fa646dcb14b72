import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { roomIdentity } from '@/chat/embed/roomIdentity';
import { cleanProfileUrl } from '@/core/format/urls';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import type { User } from '@/core/user/User';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';

import { shareStrings } from './shareStrings';

export interface ShareRecipient {
  key: string;
  /** Absent for somebody found by the search, whose room is made when sending. */
  roomId?: string;
  userId?: string;
  name: string;
  avatarUrl: string;
  isGroup?: boolean;
}

export const recipientOfUser = ({ id, username, avatarUrl }: User): ShareRecipient => ({
  key: `user:${id}`,
  userId: id,
  name: username ?? '',
  avatarUrl: cleanProfileUrl(avatarUrl),
});

/** Only a private chat stands for the person in it. What a shop chat is sent, the store's staff read, too. */
export function recipientOfRoom(room: ChatRoomSummary): ShareRecipient {
  const { id, type, otherUser, name = getPack(shareStrings).group } = room;
  // By whichever way somebody is found, they are one recipient.
  if (type === 'PRIVATE' && otherUser) return { ...recipientOfUser(otherUser), roomId: id };
  const shown = roomIdentity({ ...room, name }, getCurrentUser()?.id ?? '', getStrings());
  return {
    key: `room:${id}`,
    roomId: id,
    name: shown.name,
    avatarUrl: cleanProfileUrl(shown.avatarUrl),
    isGroup: true,
  };
}
