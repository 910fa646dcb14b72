import { Fennik } from '@/core/api/Fennik';
import { updateHidePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';

/** Hides a post or brings it back, at once in the feed and in a page's own copy. Tells whether the server followed; if not, both go back. */
export async function toggleHidden(postId: string, flipCopy?: (postId: string) => void): Promise<boolean> {
  function flip() {
    store.dispatch(updateHidePost(postId));
    flipCopy?.(postId);
  }

  flip();
  try {
    await Fennik.hidePost(postId);
    return true;
  } catch {
    flip();
    return false;
  }
}
