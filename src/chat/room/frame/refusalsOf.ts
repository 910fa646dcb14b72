import type { GroupPermissions } from '@/chat/core/GroupPermissions';
import { serverNow } from '@/core/http/serverClock';

/** For each thing that the member may not send, the code that the server would refuse it with. */
export interface Refusals {
  write?: string;
  media?: string;
  voice?: string;
}

export function refusalsOf(info: GroupPermissions | undefined, now = serverNow()): Refusals {
  if (!info || info.me.isAdmin) return {};
  const { me, permissions } = info;
  if (me.isBanned) return { write: 'CHAT_BANNED' };
  if (me.mutedForever || Date.parse(me.mutedUntil ?? '') > now) return { write: 'CHAT_MUTED' };
  if (permissions.adminsOnly) return { write: 'CHAT_ADMINS_ONLY' };
  if (me.textOnly) return { media: 'CHAT_TEXT_ONLY', voice: 'CHAT_TEXT_ONLY' };
  return {
    media: permissions.sendMedia ? undefined : 'CHAT_NO_MEDIA',
    voice: permissions.sendVoice ? undefined : 'CHAT_NO_VOICE',
  };
}
