/*
 * The line below a comment with its like and reply buttons. It holds no state: a press hands the
 * comment to the handlers, and the heart, its colour and the count change only when a changed
 * comment is passed in. The count is left out while it is zero, both on screen and as a number
 * beside the heart.
 */
import { usePack } from '@/i18n/usePack';
import { commentStrings } from '@/social/comments/commentStrings';
import type { PostComment } from '@/social/comments/PostComment';
import { shortCount } from '@/social/post/shortCount';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { CommentHandlers } from './useCommentMenu';

/**
 * Widens the small targets on each side: the like button, at least 24 high, reacts over up to 24 +
 * 15 + 15 = 54 points.
 */
const HIT_SLOP = 15;

export function CommentActions({ comment, handlers }: { comment: PostComment; handlers: CommentHandlers }) {
  const strings = usePack(commentStrings);
  const { isLike, numberOfLikes } = comment;

  return (
    <View style={styles.actions}>
      <Touchable
        accessibilityLabel={strings.likeComment}
        spoken={numberOfLikes && shortCount(numberOfLikes)}
        selected={isLike}
        hitSlop={HIT_SLOP}
        onPress={() => handlers.onPressLikeComment(comment)}
        style={styles.like}
      >
        <Icon
          type="Ionicons"
          name={isLike ? 'heart' : 'heart-outline'}
          size={16}
          color={isLike ? P.redText : P.mute}
        />
        {numberOfLikes > 0 && <Text style={styles.label}>{shortCount(numberOfLikes)}</Text>}
      </Touchable>
      <Touchable hitSlop={HIT_SLOP} onPress={() => handlers.onPressReplyComment(comment)}>
        <Text style={[styles.label, styles.reply]}>{strings.reply}</Text>
      </Touchable>
    </View>
  );
}

/**
 * `reply` must follow `label` in the style list, because the later colour wins. The minimum size
 * of `like` keeps its target from shrinking when there is no count.
 */
const styles = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  like: { flexDirection: 'row', alignItems: 'center', gap: 5, minWidth: 32, minHeight: 24 },
  label: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14, color: P.mute },
  reply: { color: P.redText },
});
