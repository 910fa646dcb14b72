/*
 * Shows the signed-in member's feed, and nothing without a user. Posts picks the audience and keys
 * MemberFeed by it; MemberFeed makes one session, loads it on mount and cancels it on unmount. The
 * list, the sheets and the refresh hooks all work on that session, and raising topKey brings the
 * list back to its top.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useAppSelector } from '@/core/store/useAppSelector';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { onMemberBlocked } from '@/core/user/blockedMembers';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { feedStrings } from '@/social/feed/feedStrings';
import { LiveNowRow } from '@/social/feed/suggestions/LiveNowRow';
import { PostSheets } from '@/social/post/sheets/PostSheets';
import { UploadFloatingBadge } from '@/social/post/upload/UploadFloatingBadge';
import { UploadProgressIndicator } from '@/social/post/upload/UploadProgressIndicator';
import { StoryList } from '@/social/stories/rings/StoryList';
import { getStories } from '@/social/stories/rings/storyRings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, View } from '@/ui/primitives';

import type { FeedOptions } from './createFeed';
import { FeedList } from './FeedList';
import { createFeedSession } from './FeedSession';
import { useFeedRefresh } from './useFeedRefresh';
import { useFeedRequests } from './useFeedRequests';

/** The member's feed. It starts anew for another account or another audience. */
export function Posts({ isHomepage = false }: { isHomepage?: boolean }) {
  const user = useCurrentUser();
  if (!user) return null;
  const isFriendsMode = user.feedAudience === 'friends';
  // For user 7 a change of audience turns the key from 7/true into 7/false. React then drops the
  // old MemberFeed, whose cleanup cancels its feed, and mounts one with a fresh session.
  return (
    <MemberFeed key={`${user.id}/${isFriendsMode}`} isFriendsMode={isFriendsMode} isHomepage={isHomepage} />
  );
}

function MemberFeed(options: FeedOptions) {
  const strings = usePack(feedStrings);
  // The initialiser runs once per mount, so changed options reach the session only through a new
  // key. isHomepage is not part of the key and has to stay the same for a mounted feed.
  const [session] = useState(() => createFeedSession(options));
  const { feed, suggestions, actions, sheets, isHomepage } = session;
  const [topKey, setTopKey] = useState(0);
  const isInView = useIsFocused() && !isHomepage;
  // A counter rather than a flag, so that two requests in a row each give the list another key.
  const showTop = () => setTopKey((last) => last + 1);
  const isUploading = useAppSelector((state) => state.fennikReducer.isLoading);
  const hasHeldPosts = useStore(feed.state, ({ held }) => held.length > 0);
  // The progress indicator sits in the list's header and scrolls away with it; from then on the
  // badge shows that the upload is still running.
  const isUploadOutOfSight = useStore(feed.state, ({ isScrolledDown }) => isUploading && isScrolledDown);

  useEffect(() => {
    void feed.reload();
    // React calls the cleanup without a receiver, so cancel must not rely on `this`. The same
    // holds for reload and refresh, which FeedList passes on bare.
    return feed.cancel;
  }, [feed]);
  // The arrow returns what onMemberBlocked gives back, and React runs that as the cleanup. With
  // braces around the body the subscription would outlive the feed.
  useEffect(() => onMemberBlocked(actions.onBlocked), [actions]);
  useFeedRefresh(feed, suggestions, isInView);
  useFeedRequests(feed, isInView, showTop);

  // The held posts go into the list first, so that the jump to the top lands on them.
  function showHeldPosts() {
    feed.showHeld();
    showTop();
  }

  const header = (
    <>
      <StoryList />
      <LiveNowRow />
      <UploadProgressIndicator isImageUploading={isUploading} isLoaded={() => void feed.reload()} />
    </>
  );

  return (
    <View style={styles.fill}>
      <FeedList
        topKey={topKey}
        session={session}
        header={isHomepage ? null : header}
        onRefresh={getStories}
      />
      {hasHeldPosts && (
        <BrandButton
          small
          variant="secondary"
          icon="arrow-up"
          title={strings.newPosts}
          onPress={showHeldPosts}
          style={styles.newPosts}
        />
      )}
      <UploadFloatingBadge visible={isUploadOutOfSight} />
      <PostSheets
        ref={sheets}
        onChangeFollow={actions.onUnjoinProfile}
        onHide={actions.onHide}
        onReported={actions.onReported}
        onOpenFullscreen={(post) => navigate(screens.fullscreenPost, { post })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  newPosts: { position: 'absolute', top: 12, alignSelf: 'center' },
});
