import { Fennik } from '@/core/api/Fennik';
import { deletePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { getPack } from '@/i18n/usePack';
import { postStrings } from '@/social/post/postStrings';
import { toast } from '@/ui/toast';

import { markPostDeleted } from './deletedPosts';

/** Deletes the post and takes it out of every list, or says that it could not. Tells whether it is gone. */
export async function deleteOwnPost(postId: string): Promise<boolean> {
  try {
    await Fennik.deletePost(postId);
  } catch {
    toast.show(getPack(postStrings).deletePostError, toast.LONG);
    return false;
  }
  store.dispatch(deletePost(postId));
  markPostDeleted(postId);
  return true;
}
