/*
 * Lays out the like, comment, share, repost and save controls under a post. Likes, saves and
 * counts come in as props, while the emoji reactions are read from the emoji store by post id.
 * Taps go out through the callbacks, except for the repost button, which gets only its post. The
 * caller has to pass new props for a like or a save to show.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import { RepostButton } from '@/social/post/repost/RepostButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

import { ActionButton } from './ActionButton';
import { usePostEmoji } from './emojiStore';
import { LikeButton } from './LikeButton';
import { NO_REACTIONS, topEmojis } from './PostEmojiState';

/**
 * The like handlers are separate on purpose: onPressLike belongs to the heart button,
 * onPressUsersLike to the number next to it, and onReact to a picked emoji.
 */
interface Props {
  alreadyLiked: boolean;
  alreadySaved: boolean;
  numberOfLikes: number;
  numberOfComments: number;
  numberOfShares?: number;
  /** Without it the bar has no emoji reactions. */
  postId?: string;
  /** Adds the repost button. */
  repostPost?: Post;
  onPressLike: () => void;
  /** A pick in the emoji picker: `react` of `usePostActions`. */
  onReact?: (emoji: string | null) => void;
  onPressUsersLike: () => void;
  onPressComment?: () => void;
  onPressShare?: () => void;
  onPressSave: () => void;
}

/** The row of actions under a post. It only reports taps. */
export function BottomActionPost({
  alreadyLiked,
  alreadySaved,
  numberOfLikes,
  numberOfComments,
  numberOfShares,
  postId,
  repostPost,
  onPressLike,
  onReact,
  onPressUsersLike,
  onPressComment,
  onPressShare,
  onPressSave,
}: Props) {
  const common = useStrings();
  const strings = usePack(postStrings);
  // Without an id or a stored state the empty reactions stand in, so the code below needs no null
  // checks. The member's own emoji is passed on only while alreadyLiked is true, which keeps a
  // leftover emoji off a post that is not liked.
  const reactions = usePostEmoji(postId) ?? NO_REACTIONS;
  const top = topEmojis(reactions);

  // The likes number is a button of its own and is left out at 0. With 3 likes it shows the top
  // emojis, if there are any, followed by 3. The comparison with 0 yields a boolean, so no bare 0
  // is rendered.
  return (
    <View style={styles.bar}>
      <LikeButton
        liked={alreadyLiked}
        mine={alreadyLiked ? reactions.mine : null}
        onPress={onPressLike}
        onReact={onReact}
      />
      {numberOfLikes > 0 && (
        <Touchable
          accessibilityLabel={fill(strings.likesCount, { count: numberOfLikes })}
          onPress={() => onPressUsersLike()}
          style={styles.likes}
        >
          {top ? (
            <Typography variant="caption" color="ink">
              {top}
            </Typography>
          ) : null}
          <Typography variant="strong">{numberOfLikes}</Typography>
        </Touchable>
      )}
      <ActionButton
        icon="message-circle"
        label={common.comments}
        count={numberOfComments}
        onPress={onPressComment}
      />
      <ActionButton icon="send" label={common.share} count={numberOfShares} onPress={onPressShare} />
      {repostPost && <RepostButton post={repostPost} />}
      <View style={styles.save}>
        <ActionButton
          icon={{ type: 'Ionicons', name: alreadySaved ? 'star' : 'star-outline' }}
          label={common.save}
          selected={alreadySaved}
          color={alreadySaved ? P.accent : P.ink}
          onPress={onPressSave}
        />
      </View>
    </View>
  );
}

/**
 * The save wrapper takes the remaining width and aligns its button to the end, which sets it apart
 * from the other actions. The negative start margin draws the likes number closer to the like
 * button.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  likes: {
    minHeight: MIN_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    marginStart: -3,
    paddingEnd: 10,
  },
  save: { flex: 1, alignItems: 'flex-end' },
});
