/*
 * Fills the page of a single post and lays a bar with a comment button and a save button over its
 * bottom edge. An unlocked post with files goes to `FullScreenPost`; one that is locked or has no
 * files goes to a scrolling `FeedPostCard`. The bar and both layouts start from the same shown
 * post, and the room kept for the bar is passed to whichever layout is drawn.
 */
import { useIsFocused } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { commentStrings } from '@/social/comments/commentStrings';
import { usePostActions } from '@/social/post/actions/usePostActions';
import { FeedPostCard } from '@/social/post/card/FeedPostCard';
import type { Post } from '@/social/post/Post';
import { useShownPost } from '@/social/post/postChanges';
import { isLocked } from '@/social/post/postRules';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

import { FullScreenPost } from './FullScreenPost';

/**
 * Height kept free for the bar, on top of the safe area. With a bottom inset of 34, `bottomInset`
 * is 94, and the scrolling card ends 16 higher still, at 110. Raise it if the bar grows, or the
 * bar will cover the end of the content.
 */
const BAR_ROOM = 60;
/**
 * Added to the top inset in the card layout only: an inset of 47 starts the card at 105.
 */
const BACK_BUTTON_ROOM = 58;

interface Props {
  post: Post;
  onComment: () => void;
  onShare: () => void;
}

/** A post's media over the whole page, or its card when it has none to show, above the comment bar. */
export function DetailedPost({ post: given, onComment, onShare }: Props) {
  const common = useStrings();
  const strings = usePack(commentStrings);
  const { top, bottom } = useSafeAreaInsets();
  // Turns false when another screen takes the focus, so the post is no longer treated as the one
  // in view.
  const active = useIsFocused();
  // Resolved here and not only in the card, because the choice of layout and the bookmark in the
  // bar depend on it as well.
  const post = useShownPost(given);
  const actions = usePostActions(post);
  const bottomInset = bottom + BAR_ROOM;

  // The bar comes last and is positioned absolutely, so it is painted over either layout and takes
  // no room in the flow.
  return (
    <>
      {post.files.length > 0 && !isLocked(post) ? (
        <FullScreenPost
          post={post}
          active={active}
          bottomInset={bottomInset}
          actions={actions}
          onComment={onComment}
          onShare={onShare}
        />
      ) : (
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: top + BACK_BUTTON_ROOM, paddingBottom: bottomInset + 16 }}
        >
          <FeedPostCard
            post={post}
            active={active}
            cardMode
            onPressComment={onComment}
            onPressShare={onShare}
            onPressMore={onShare}
          />
        </ScrollView>
      )}
      <View style={[styles.bar, { paddingBottom: bottom + 8 }]}>
        <Touchable hitSlop={4} onPress={onComment} style={styles.pill}>
          <Typography color="white" numberOfLines={1}>
            {strings.addComment}
          </Typography>
        </Touchable>
        <IconButton
          icon={{ type: 'Ionicons', name: post.alreadySaved ? 'bookmark' : 'bookmark-outline' }}
          label={common.save}
          selected={post.alreadySaved}
          color={P.white}
          onPress={actions.toggleSave}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingTop: 8,
    paddingStart: 14,
    paddingEnd: 8,
    backgroundColor: withAlpha(P.black, 0.7),
  },
  pill: {
    flex: 1,
    height: 38,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 19,
    backgroundColor: withAlpha(P.white, 0.16),
  },
});
