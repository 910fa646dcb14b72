/*
 * Draws one post as the header of its comment list, with a text-only composer below and a loader
 * while the post loads or refreshes. The post and the thread are loaded by separate hooks, and the
 * component keeps them in step. A posted or deleted comment and an edit of the post reload the
 * post, a return to the screen reloads the comments, and a matching foreground push reloads both.
 * One list ref serves the scroll to the member's own comment and the scroll to a comment being
 * replied to.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { onForegroundPush } from '@/core/push/foregroundPushes';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { createFollowUp } from '@/lib/createFollowUp';
import { useOnReturn } from '@/lib/useOnReturn';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useOnPostEdited } from '@/social/post/actions/editedPosts';
import { PostListItem } from '@/social/post/older/PostListItem';
import { View } from '@/ui/primitives';
import { BrandHeader } from '@/ui/screen/BrandHeader';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { ErrorState } from '@/ui/states/ErrorState';
import { brand } from '@/ui/theme/brand';

import { TextCommentBar } from './composer/TextCommentBar';
import type { PostComment } from './PostComment';
import { CommentList, type CommentListRef } from './rows/CommentList';
import { useCommentedPost } from './useCommentedPost';
import { useCommentThread } from './useCommentThread';
import { useShowOwn } from './useShowOwn';

const MAX_LENGTH = 400;
/** Lets the keyboard finish rising. */
const REPLY_SCROLL_DELAY_MS = 500;
/**
 * The element type admits `undefined` so that a push without a `notifyType` can be looked up
 * directly; it matches nothing.
 */
const RELOADING_PUSHES = new Set<string | undefined>(['POST_COMMENT', 'POST_LIKE']);

/** A post with its comments under it, and a text composer. */
export function CommentsList() {
  const { item } = useRouteParams(screens.comments);
  const { top } = useSafeAreaInsets();
  const user = useCurrentUser();
  const list = useRef<CommentListRef>(null);
  const post = useCommentedPost(item.id);
  const updateData = () => void post.reload();
  const own = useShowOwn(list);
  // The route opens a thread only when it names a comment too; `replyToCommentId` without
  // `commentId` leaves all threads as they are.
  const thread = useCommentThread(item.id, {
    openThreadId: item.commentId ? item.replyToCommentId : undefined,
    onLoaded: own.onLoaded,
    onPosted(threadId) {
      own.notePosted(threadId);
      updateData();
    },
    onDeleted: updateData,
  });
  useOnReturn(useIsWatched(), thread.comments.reload);

  useOnPostEdited(({ id }) => {
    if (id === post.data?.id) updateData();
  });

  // The initializer runs once, so all renders share one follow-up and pushes that come close
  // together meet in the same place.
  const [followUp] = useState(createFollowUp);
  // An effect event sees the `post` and `thread` of the latest render, so the subscription below
  // can keep its empty dependency list without calling outdated reloads.
  const reloadAll = useEffectEvent(
    () => void followUp(() => Promise.all([post.refresh(), thread.comments.reload()])),
  );
  useEffect(
    () =>
      onForegroundPush(({ notifyType }) => {
        if (RELOADING_PUSHES.has(notifyType)) reloadAll();
      }),
    [],
  );

  // The ref is read when the timer fires, not when the reply starts, so a list that has unmounted
  // by then is skipped.
  function scrollTo(comment: PostComment) {
    setTimeout(() => list.current?.scrollToItem({ item: comment, animated: true }), REPLY_SCROLL_DELAY_MS);
  }

  const head = post.data ? (
    <PostListItem
      item={post.data}
      indexonList={0}
      activePost={0}
      showBackIcon
      isCommentPage
      // The card has a comments sheet of its own, whose changes the list under it must follow.
      callBack={() => void Promise.all([post.reload(), thread.comments.reload()])}
    />
  ) : null;

  return (
    <View style={[brand.screen, head && { paddingTop: top }]}>
      {/* The post's card has a way back of its own. */}
      {!head && <BrandHeader />}
      <CommentList
        ref={list}
        thread={thread}
        header={post.status === 'failed' ? <ErrorState onRetry={post.reload} /> : head}
        onReply={scrollTo}
      />
      <TextCommentBar thread={thread} maxLength={MAX_LENGTH} mayPost={() => requireCustomUsername(user)} />
      {(post.status === 'loading' || post.refreshing) && <CustomLoader />}
    </View>
  );
}
