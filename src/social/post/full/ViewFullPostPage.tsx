/*
 * Shows a post taken from the route's data above its comments, with a bar for writing and a menu.
 * Data that cannot be read as a post gives a notice instead. Later route data is treated as an
 * edit and merged into the post held in state. The list, the card's comment button and the writing
 * bar share one thread, so the button can focus the draft that the bar edits.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useOnReturn } from '@/lib/useOnReturn';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import { TextCommentBar } from '@/social/comments/composer/TextCommentBar';
import { CommentList } from '@/social/comments/rows/CommentList';
import { useCommentThread } from '@/social/comments/useCommentThread';
import { sharePostLink } from '@/social/post/actions/sharePostLink';
import type { Post } from '@/social/post/Post';
import { withEdit, type PostEdit } from '@/social/post/PostEdit';
import { postStrings } from '@/social/post/postStrings';
import { readPost } from '@/social/post/readPost';
import { PostOptions } from '@/social/post/sheets/PostOptions';
import { usePostMenu } from '@/social/post/sheets/usePostMenu';
import { View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { brand } from '@/ui/theme/brand';

import { FullPost } from './FullPost';

/** One post in full, over its comments. */
export function ViewFullPostPage() {
  const { data } = useRouteParams(screens.viewFullPost);
  const strings = usePack(postStrings);
  // Read on the first render only. When the route's data changes later, it is not read again here
  // but goes down to be merged as an edit.
  const [opened] = useState(() => readPost(data));

  return opened ? (
    <PostWithComments opened={opened} data={data} />
  ) : (
    <BrandScreen title={strings.post}>
      <EmptyState title={strings.repostUnavailable} />
    </BrandScreen>
  );
}

function PostWithComments({ opened, data }: { opened: Post; data: PostEdit }) {
  const { top } = useSafeAreaInsets();
  const [post, setPost] = useState(opened);
  // The data already contained in post, compared by identity. It starts as the first data, from
  // which opened was read, so the first render merges nothing.
  const [mergedData, setMergedData] = useState(data);
  // Setting state while rendering makes React render again at once, before the old post is shown.
  // The data must be marked as merged in the same step, or the condition would stay true and the
  // renders would never end. The edit is laid over the current post, so earlier edits are carried
  // into it.
  if (data !== mergedData) {
    setMergedData(data);
    setPost(withEdit(post, data));
  }

  const thread = useCommentThread(post.id);
  useOnReturn(useIsWatched(), thread.comments.reload);
  const leave = useLeaveScreen();
  // Deleting, hiding and blocking each leave the page, because the post it is about should no
  // longer be shown.
  const menu = usePostMenu({
    editorParams: { viewFullPost: true },
    onDeleted: leave,
    onHidden: leave,
    onBlocked: leave,
  });

  return (
    <View style={[brand.screen, { paddingTop: top }]}>
      <CommentList
        thread={thread}
        hideDivider
        header={<FullPost post={post} onPressMore={menu.sheet.open} onPressComment={thread.draft.focus} />}
      />
      <TextCommentBar thread={thread} />
      <PostOptions
        {...menu.handlers}
        post={post}
        sheet={menu.sheet}
        onSharePost={() => void sharePostLink(post.id)}
      />
    </View>
  );
}
