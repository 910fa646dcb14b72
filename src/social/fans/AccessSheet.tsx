import type { FansLock } from '@/social/post/Post';

/** @provisional Chooses and saves who can see a post. */
export function AccessSheet(_props: {
  visible: boolean;
  postId: string;
  lock?: FansLock;
  onClose: () => void;
}) {
  return null;
}
