/*
 * Reacts to the socket's word that a post was deleted. The id goes to the store, then to
 * `leaveOutPost` and the explore cache, and last the screen on top is closed if its route params
 * name that post. A payload without a readable id changes nothing.
 */
import { POST_DELETED } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { deletePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { readId, readRecord, unwrapData } from '@/lib/read';
import { inUse } from '@/navigation/inUse';
import { goBack } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { removeFromExplore } from '@/social/discover/explore/exploreCache';
import { leaveOutPost } from '@/social/post/actions/deletedPosts';

/** Elsewhere a bare `id` is that of a ride, an order or a member. */
const POST_SCREENS: readonly string[] = [
  screens.PostDetail,
  screens.comments,
  screens.usersLikedPost,
  screens.fullscreenPost,
  screens.viewFullPost,
  screens.editpost,
];

export function postShownBy(route: { name: string; params?: object } | undefined): string | undefined {
  const { postId, id, post } = readRecord(route?.params);
  // A bare `id` counts only on the post screens, and `postId` wins over it. A route elsewhere with
  // just `{ id: '7' }` falls through to `post.id`.
  const bareId = route && POST_SCREENS.includes(route.name) ? id : undefined;
  return readId(postId ?? bareId ?? readRecord(post).id);
}

export function watchDeletedPosts() {
  return SocketUtil.listen(POST_DELETED, (payload) => {
    const postId = readId(readRecord(unwrapData(payload)).postId);
    if (!postId) return;

    store.dispatch(deletePost(postId));
    leaveOutPost(postId);
    removeFromExplore(postId);
    const onTop = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
    const isInUse = inUse.get().some(({ screenKey }) => screenKey === onTop?.key);
    // A screen whose route key is listed in `inUse` stays open, even though its post is gone.
    if (postShownBy(onTop) === postId && !isInUse) goBack();
  });
}
