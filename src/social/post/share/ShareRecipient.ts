import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { cleanProfileUrl } from '@/core/format/urls';
import type { User } from '@/core/user/User';
import { getPack } from '@/i18n/usePack';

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

export function recipientOfRoom({ id, type, otherUser, name, avatarUrl }: ChatRoomSummary): ShareRecipient {
  const room = { key: `room:${id}`, roomId: id };
  return type !== 'GROUP' && otherUser
    ? { ...recipientOfUser(otherUser), ...room }
    : {
        ...room,
        name: name ?? getPack(shareStrings).group,
        avatarUrl: cleanProfileUrl(avatarUrl),
        isGroup: true,
      };
}
