import type { Room } from '@/chat/room/createRoom';
import { mayMeetBuyer } from '@/chat/room/history/RoomDetail';
import { serverNow } from '@/core/http/serverClock';
import { minuteClock } from '@/lib/minuteClock';
import { useStore } from '@/lib/useStore';

import { type Refusals, refusalsOf } from './refusalsOf';

/** What a block, or a group's rules, keep the member from sending. */
export function useRefusals({ history, extras, meId, isGroup }: Room): Refusals {
  const detail = useStore(history.state, (state) => state.detail);
  const permissions = useStore(extras.state, (state) => state.permissions);
  // A mute ends by itself.
  const now = useStore(minuteClock, serverNow);
  if (isGroup) return refusalsOf(permissions, now);
  if (!detail?.blockedByMe && !detail?.blockedMe) return {};
  return { write: detail.storeId && !mayMeetBuyer(detail, meId) ? 'STORE_BLOCKED' : 'CHAT_BLOCKED' };
}
