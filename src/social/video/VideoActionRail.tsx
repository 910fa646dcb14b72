/*
 * Stacks the buttons beside a video and hands their presses to the caller, except for the
 * assistant and the repost button, which need no callback from here. It keeps no state: icons,
 * counts and selection come from the post and from muted, so a like shows once the parent passes a
 * changed post.
 */
import { CorvAiIcon } from '@/ai/embed/CorvAiIcon';
import { openCorvAi } from '@/ai/embed/openCorvAi';
import { useCorvAiVisible } from '@/ai/embed/useCorvAiVisible';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { videoStrings } from '@/media/video/videoStrings';
import type { Post } from '@/social/post/Post';
import { RepostButton } from '@/social/post/repost/RepostButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { horizontalScale } from '@/ui/theme/scaling';

import { RAIL_ICON_SIZE, RailButton } from './RailButton';

interface Props {
  post: Post;
  /**
   * Picks the icon for the present state but the label for what a press will do: when true, the
   * icon is volume-mute and the label is soundOn.
   */
  muted: boolean;
  onPressMute: () => void;
  onPressLike: () => void;
  /**
   * Runs on a long press of the like button, whose short press is onPressLike.
   */
  onPressUsersLike: () => void;
  onPressComment: () => void;
  onPressShare: () => void;
  onPressSave: () => void;
  onPressMore: () => void;
  /**
   * Without it there is no promote button; VideoFeedItem passes it just for the member's own post.
   */
  onSponsor?: () => void;
}

export function VideoActionRail({ post, muted, onSponsor, ...actions }: Props) {
  const common = useStrings();
  const strings = usePack(videoStrings);
  const showsAssistant = useCorvAiVisible();

  return (
    <View style={styles.rail}>
      {showsAssistant && (
        <Touchable accessibilityLabel="CorvAI" hitSlop={10} onPress={() => openCorvAi()}>
          <CorvAiIcon size={RAIL_ICON_SIZE} />
        </Touchable>
      )}
      {onSponsor && <RailButton icon="rocket-outline" label={strings.promote} onPress={onSponsor} />}
      <RailButton
        icon={muted ? 'volume-mute' : 'volume-high'}
        label={muted ? strings.soundOn : strings.soundOff}
        onPress={actions.onPressMute}
      />
      <RailButton
        icon={post.alreadyLiked ? 'heart' : 'heart-outline'}
        label={strings.like}
        count={post.numberOfLikes}
        selected={post.alreadyLiked}
        onPress={actions.onPressLike}
        onLongPress={actions.onPressUsersLike}
      />
      <RailButton
        icon="chatbubble-ellipses-outline"
        label={strings.comments}
        count={post.numberOfComments}
        onPress={actions.onPressComment}
      />
      <RailButton
        icon="arrow-redo-outline"
        label={common.share}
        count={post.numberOfShares}
        onPress={actions.onPressShare}
      />
      <RepostButton post={post} variant="rail" />
      <RailButton
        icon={post.alreadySaved ? 'bookmark' : 'bookmark-outline'}
        label={common.save}
        selected={post.alreadySaved}
        onPress={actions.onPressSave}
      />
      <RailButton icon="ellipsis-horizontal" label={common.more} onPress={actions.onPressMore} />
    </View>
  );
}

/**
 * box-none lets a touch in the gaps between the buttons through to what lies behind the rail.
 */
const styles = StyleSheet.create({
  rail: { alignItems: 'center', gap: horizontalScale(20), pointerEvents: 'box-none' },
});
