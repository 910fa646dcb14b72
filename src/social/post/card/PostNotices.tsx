/*
 * Stacks the AI badge, the import badge and the paywall of a post, in that order. `Paywall` is
 * exported apart because a repost's block shows it for the post inside, without the badges.
 */
import { AiGeneratedBadge } from '@/ai/embed/AiGeneratedBadge';
import { LockedMedia } from '@/social/fans/LockedMedia';
import { ImportedBadge } from '@/social/import/ImportedBadge';
import type { Post } from '@/social/post/Post';

import { cardStyles } from './cardStyles';

/** What stands above a post's media: where it came from, and its paywall. */
export function PostNotices({ post }: { post: Post }) {
  return (
    <>
      {post.aiGenerated && <AiGeneratedBadge style={cardStyles.block} />}
      <ImportedBadge source={post.importSource} style={cardStyles.block} />
      <Paywall post={post} />
    </>
  );
}

export function Paywall({ post: { id, fanLock, createByUser } }: { post: Post }) {
  // A post with no `fanLock` and one whose lock is open both draw nothing.
  if (!fanLock?.locked) return null;
  return (
    <LockedMedia postId={id} lock={fanLock} creatorName={createByUser?.username} style={cardStyles.block} />
  );
}
