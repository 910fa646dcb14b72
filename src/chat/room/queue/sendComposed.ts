import { newClientId } from '@/chat/core/newClientId';
import type { Room } from '@/chat/room/createRoom';

import { maySend } from './createSendQueue';
import { outgoing } from './outgoing';

/** Sends the tray, with the text as the first item's caption, or else the text. Tells whether it took them. */
export function sendComposed({ queue, tray }: Room, content: string, mentionIds: readonly string[]): boolean {
  const { items } = tray.state.get();
  if (items.length === 0)
    return content !== '' && queue.enqueue({ body: { content, mediaType: 'Text', mentionIds } });
  if (!maySend()) return false;

  tray.clear();
  const batch = newClientId();
  for (const [slot, item] of items.entries())
    queue.enqueue({
      ...outgoing.media(item, slot === 0 ? { content, mentionIds } : { mentionIds: [] }),
      batch,
    });
  return true;
}
