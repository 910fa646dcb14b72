import { deliverOnce } from '@/chat/embed/deliverOnce';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { Fennik } from '@/core/api/Fennik';
import { againAfterDrop } from '@/core/sending/againAfterDrop';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { toast } from '@/ui/toast';

import { postToShare, sharedPostMessage } from './sharedPostMessage';
import type { ShareRecipient } from './ShareRecipient';
import { shareStrings } from './shareStrings';

const MAX_REPORTED = 20;

async function deliver(
  { roomId, userId }: ShareRecipient,
  message: ReturnType<typeof sharedPostMessage>,
): Promise<boolean> {
  async function send() {
    const room = roomId ?? (userId && (await fetchPrivateRoom(userId))?.id);
    if (!room) return false;
    await deliverOnce(room, message);
    return true;
  }
  try {
    // Among several, nobody would know whom a dropped line has left out.
    return await againAfterDrop(send);
  } catch {
    // One failure must not keep the post from the others.
    return false;
  }
}

/** Sends to one recipient after the other and says how many were reached. Tells whether any was. */
export async function sendPostToChats(post: Post, recipients: ShareRecipient[]): Promise<boolean> {
  const strings = getPack(shareStrings);
  const message = sharedPostMessage(postToShare(post), strings.sharedPostLabel);

  let reached = 0;
  for (const recipient of recipients) if (await deliver(recipient, message)) reached += 1;

  toast.show(reached > 0 ? fill(strings.shareSentToN, { n: reached }) : strings.shareSendError);
  if (reached === 0) return false;

  // It counts on the card that was tapped, also where that is a plain repost.
  Fennik.forwardedPost(post.id, Math.min(reached, MAX_REPORTED)).then(
    () => postChanges.note(post.id, { numberOfShares: postChanges.latest(post).numberOfShares + reached }),
    () => {
      // Only the counter misses out.
    },
  );
  return true;
}
