import type { FansLock } from '@/social/post/Post';

import type { FansAccessChoice } from './FansAccessChoice';

/** @provisional Chooses and saves who can see a post. */
export function AccessSheet(_props: {
  visible: boolean;
  postId?: string;
  lock?: FansLock;
  /** Hands the choice over in place of saving it. */
  onPick?: (choice: FansAccessChoice | null) => void;
  onClose: () => void;
}) {
  return null;
}
