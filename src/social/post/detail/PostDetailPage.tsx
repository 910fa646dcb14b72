/*
 * Takes a post's id from the route, loads the post and shows it, with a loading state or a message
 * when there is none. A failed load is kept apart from a post that is gone, and only the failure
 * offers a retry. The comments and share sheets are mounted only once there is a post, and they
 * lie outside the area that the swipe listens to. The back button and the swipe leave in the same
 * way.
 */
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { canGoBack, goBack, navigateByName } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useOnOpening } from '@/navigation/useOnOpening';
import { useRouteParams } from '@/navigation/useRouteParams';
import { CommentsSheet } from '@/social/comments/CommentsSheet';
import { sharePostLink } from '@/social/post/actions/sharePostLink';
import { postStrings } from '@/social/post/postStrings';
import { PostShareSheet } from '@/social/post/share/PostShareSheet';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { useSheet } from '@/ui/overlays/useSheet';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { DetailedPost } from './DetailedPost';
import { usePostDetail } from './usePostDetail';
import { useSwipeToClose } from './useSwipeToClose';

/**
 * Time from the opening callback to the moment the comments sheet is told to open.
 */
const AUTO_OPEN_DELAY_MS = 350;

/** A link can open the page with nothing under it. */
const leave = () => (canGoBack() ? goBack() : void navigateByName('App'));

/** One post, known only by its id, over the whole screen. */
export function PostDetailPage() {
  const opening = useRouteParams(screens.PostDetail);
  const { postId, openComments, commentId, replyToCommentId } = opening;
  const common = useStrings();
  const strings = usePack(postStrings);
  const { top } = useSafeAreaInsets();
  // The hook takes its id as text, for its cache key and for the request. A post that the server
  // says is gone comes back as null without hasFailed, and the hook has then also dropped it from
  // the feed list.
  const { post, isLoading, hasFailed, reload } = usePostDetail(String(postId));
  const comments = useSheet();
  const share = useSheet();
  // Closes in either direction when the finger has gone more than 70 points sideways or lets go
  // faster than 400 points a second. The first 24 points are spent before the gesture takes over,
  // so a translation of 50 counts as 74 and closes.
  const swipe = useSwipeToClose(leave);
  // The condition stays falsy until the post has arrived, even when the route asks for comments,
  // because the sheet is not mounted before that.
  useOnOpening(opening, openComments && post, () => setTimeout(comments.open, AUTO_OPEN_DELAY_MS));

  // The back button comes after the content, so it is drawn on top, and it depends on no state:
  // the page can be left while loading and after a failure too.
  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      <GestureDetector gesture={swipe}>
        <View style={styles.fill}>
          {isLoading && <LoadingState color={P.white} style={{ marginTop: top + 40 }} />}
          {post && <DetailedPost post={post} onComment={comments.open} onShare={share.open} />}
          {!post && !isLoading && (
            <View style={[styles.missing, { marginTop: top + 80 }]}>
              <Typography color="white" center>
                {hasFailed ? common.loadFailed : strings.repostUnavailable}
              </Typography>
              {hasFailed && (
                <TextButton title={common.retry} color={P.white} underlined onPress={() => void reload()} />
              )}
            </View>
          )}
        </View>
      </GestureDetector>
      <IconButton
        icon="chevron-left"
        label={common.back}
        variant="overMedia"
        hitSlop={12}
        onPress={leave}
        style={[styles.back, { top: top + 6 }]}
      />
      {post && (
        <>
          <CommentsSheet
            id={post.id}
            sheet={comments}
            targetCommentId={commentId}
            targetReplyToCommentId={replyToCommentId}
          />
          <PostShareSheet
            visible={share.visible}
            post={post}
            onClose={share.close}
            onShareExternal={() => void sharePostLink(post.id)}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.black },
  fill: { flex: 1 },
  missing: { paddingHorizontal: 32 },
  back: { position: 'absolute', start: 12 },
});
