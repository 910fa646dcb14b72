/*
 * Shows one post over the whole screen on black, with its files in a pager between a header and a
 * footer. The route supplies the post, but what is drawn comes from the copy that useShownPost
 * returns. Likes from the footer button and from a double tap on a page meet in onPressLike. The
 * options, comment and share sheets are opened through one ref, and PostSheets reports a block or
 * a deletion back so that the screen can close.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTimeout } from '@/lib/useTimeout';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useOnPostEdited } from '@/social/post/actions/editedPosts';
import { HeartBurst } from '@/social/post/media/HeartBurst';
import { MediaPager } from '@/social/post/media/MediaPager';
import { useOlderLike } from '@/social/post/older/useOlderLike';
import { useShownPost } from '@/social/post/postChanges';
import { PostSheets, type PostSheetsHandle } from '@/social/post/sheets/PostSheets';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { FullscreenFooter } from './FullscreenFooter';
import { FullscreenHeader } from './FullscreenHeader';
import { FullscreenPage } from './FullscreenPage';

const LEAVE_AFTER_DELETE_MS = 400;

export function FullscreenPost() {
  const { post: opened, onLikeChange } = useRouteParams(screens.fullscreenPost);
  const post = useShownPost(opened);
  const { top, bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const leave = useLeaveScreen();
  const sheets = useRef<PostSheetsHandle>(null);
  // Whoever opened the screen hears of a like through the optional onLikeChange param. The id is
  // dropped because the screen holds a single post.
  const toggleLike = useOlderLike(post, (_id, liked) => onLikeChange?.(liked));
  const [page, setPage] = useState(0);
  const [showsHeart, setShowsHeart] = useState(false);
  const [isDeleted, setDeleted] = useState(false);

  // An edit can change the list of files, so the pager returns to the first page rather than keep
  // an index that may be past the end. Edits of other posts are ignored.
  useOnPostEdited(({ id }) => {
    if (id === post.id) setPage(0);
  });

  function onPressLike(byDoubleTap: boolean) {
    // A double tap can add a like but not remove one. The footer button passes false and goes on
    // to the toggle either way.
    if (byDoubleTap && post.alreadyLiked) return;
    // Reads the state before the toggle, so the heart bursts when a like is given, and one still
    // showing goes away when the like is taken back.
    setShowsHeart(!post.alreadyLiked);
    toggleLike();
  }

  // Draws nothing for an index without a file. With page 1 of three in view, pages 0 and 2 are
  // paused, and page 1 pauses too once the screen loses focus.
  function renderItem(index: number) {
    const file = post.files[index];
    return (
      file && (
        <FullscreenPage
          post={post}
          file={file}
          index={index}
          paused={index !== page || !isFocused}
          onDoubleTap={() => onPressLike(true)}
        />
      )
    );
  }

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      {isFocused && <StatusBar barStyle="light-content" />}
      <FullscreenHeader author={post.createByUser} onPressMore={() => sheets.current?.onPressMore(post)} />
      <View style={styles.stage}>
        {post.files.length > 0 && (
          <MediaPager
            count={post.files.length}
            index={page}
            onIndexChange={setPage}
            renderPage={renderItem}
          />
        )}
        {showsHeart && <HeartBurst lingers color={P.white} onEnd={() => setShowsHeart(false)} />}
      </View>
      <FullscreenFooter
        post={post}
        liked={post.alreadyLiked}
        likeCount={post.numberOfLikes}
        commentCount={post.numberOfComments}
        onLike={() => onPressLike(false)}
        onComment={() => sheets.current?.onOpenComment(post)}
        onShare={() => sheets.current?.openShareSheet(post)}
      />
      <PostSheets ref={sheets} onBlocked={leave} onDeleted={() => setDeleted(true)} />
      {isDeleted && <LeaveSoon />}
    </View>
  );
}

/** Gives the confirmation time to slide away first. */
function LeaveSoon() {
  // The timer starts on mount, so the wait is counted from the moment isDeleted turns true. A hook
  // in the parent could not be called on that condition.
  useTimeout(goBack, LEAVE_AFTER_DELETE_MS);
  return null;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.black },
  stage: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
});
