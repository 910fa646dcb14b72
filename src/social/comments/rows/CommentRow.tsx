/*
 * Lays out one comment or reply in a row that can be swiped: avatar, byline, text, translation,
 * media and actions, with the menu in the corner. The row keeps no state of its own. Its handlers
 * feed the menu and the swipe actions through useCommentMenu, and go on to the parts that need
 * them.
 */
import { ownTextOf, type PostComment } from '@/social/comments/PostComment';
import { CommentContent } from '@/social/post/text/CommentContent';
import { PostTranslate } from '@/social/post/translation/PostTranslate';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { SwipeableRow } from '@/ui/list/SwipeableRow';
import { MenuOption } from '@/ui/overlays/MenuOption';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { CommentActions } from './CommentActions';
import { CommentByline } from './CommentByline';
import { CommentMedia } from './CommentMedia';
import { useCommentMenu, type CommentHandlers } from './useCommentMenu';

const AVATAR_SIZE = 40;
const REPLY_AVATAR_SIZE = 32;
const GAP = 12;
/**
 * The distance from the start of a comment's avatar to its text, 40 + 12 = 52. Replies are
 * indented by it.
 */
export const TEXT_INDENT = AVATAR_SIZE + GAP;

interface Props {
  comment: PostComment;
  handlers: CommentHandlers;
  isHighlighted: boolean;
  isReply?: boolean;
}

/** One comment or reply. */
export function CommentRow({ comment, handlers, isHighlighted, isReply }: Props) {
  const { menu, swipeActions } = useCommentMenu(comment, handlers);
  // This may be missing, and then the avatar gets no image. The thumbnail is preferred, with the
  // full picture in its place when there is none.
  const author = comment.createByUser;
  // The text is part of the key of PostTranslate, so an edit mounts that anew and drops what it
  // held for the old text. Text of nothing but spaces gets no translation.
  const text = ownTextOf(comment);

  return (
    <SwipeableRow id={comment.id} endActions={swipeActions}>
      <View
        testID={`comment-${comment.id}`}
        style={[styles.row, isReply && styles.reply, isHighlighted && styles.highlighted]}
      >
        <UserAvatar
          image={author?.avatarThumbnailUrl ?? author?.avatarUrl}
          imageHD={author?.avatarUrl}
          size={isReply ? REPLY_AVATAR_SIZE : AVATAR_SIZE}
        />
        <View style={styles.body}>
          <CommentByline comment={comment} closeThen={handlers.closeThen} />
          <CommentContent content={text} closeThen={handlers.closeThen} />
          {text.trim() ? (
            <PostTranslate
              key={`${comment.id} ${text}`}
              commentId={comment.id}
              linkColor={P.mute}
              closeThen={handlers.closeThen}
            />
          ) : null}
          <CommentMedia item={comment} />
          <CommentActions comment={comment} handlers={handlers} />
        </View>
        <MenuOption data={menu} loading={handlers.isDeleting(comment.id)} container={styles.menu} />
      </View>
    </SwipeableRow>
  );
}

/**
 * A reply's avatar lines up with the text above it: that text starts at 8 margin + 8 padding + 52
 * = 68, and the reply's avatar at 60 margin + 8 padding = 68.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: GAP,
    marginHorizontal: 8,
    padding: 8,
    borderRadius: 12,
  },
  reply: { marginStart: 8 + TEXT_INDENT },
  highlighted: { backgroundColor: P.unreadBg },
  body: { flex: 1, minWidth: 0, gap: 2 },
  menu: { position: 'absolute', top: -4, end: -4 },
});
