import { Fennik } from '@/core/api/Fennik';
import { updateHidePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';

/** Hides a post or brings it back, in the feed at once. Tells whether the server followed; if not, the feed goes back. */
export async function toggleHidden(postId: string): Promise<boolean> {
  store.dispatch(updateHidePost(postId));
  try {
    await Fennik.hidePost(postId);
    return true;
  } catch {
    store.dispatch(updateHidePost(postId));
    return false;
  }
}
