/*
 * Draws a top-level comment, its replies when the thread is open, and the button that opens or
 * closes them. Whether it is open is not kept here: the button reports the wanted state to the
 * list, which passes it back as `shouldExpand`. The same row component draws comment and replies,
 * and either is highlighted when its id matches `highlightId`.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { commentStrings } from '@/social/comments/commentStrings';
import type { PostComment } from '@/social/comments/PostComment';
import { useKeptComments } from '@/social/comments/useCommentThread';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CommentRow, TEXT_INDENT } from './CommentRow';
import type { CommentHandlers } from './useCommentMenu';

interface Props {
  item: PostComment;
  handlers: CommentHandlers;
  /**
   * May be the id of the comment or of a reply. It does not open the thread, so a highlighted
   * reply shows only if `shouldExpand` is true as well.
   */
  highlightId?: string;
  /** The list remembers which threads are open, because its rows are recycled. */
  shouldExpand: boolean;
  /**
   * `isOpen` is the state wanted after the press, not the present one.
   */
  onExpand: (commentId: string, isOpen: boolean) => void;
  hideDivider?: boolean;
}

/** A top-level comment with its replies. */
export function CommentItem({ item, handlers, highlightId, shouldExpand, onExpand, hideDivider }: Props) {
  const strings = usePack(commentStrings);
  // Rows and count both come from this filtered list rather than from `item.replies`, so the
  // number on the button matches the replies it opens.
  const replies = useKeptComments(item.replies);
  const count = replies.length;
  // One reply has a wording of its own; 3 replies fill the number into the plural text. With none,
  // the button is not drawn and this goes unused.
  const invitation = count === 1 ? strings.viewReply : fill(strings.viewReplies, { count });

  return (
    <View style={!hideDivider && styles.divided}>
      <CommentRow comment={item} handlers={handlers} isHighlighted={item.id === highlightId} />
      {shouldExpand &&
        replies.map((reply) => (
          <CommentRow
            key={reply.id}
            comment={reply}
            handlers={handlers}
            isHighlighted={reply.id === highlightId}
            isReply
          />
        ))}
      {count > 0 && (
        <Touchable
          aria-expanded={shouldExpand}
          hitSlop={8}
          onPress={() => onExpand(item.id, !shouldExpand)}
          style={styles.toggle}
        >
          <View style={styles.dash} />
          <Typography variant="caption">{shouldExpand ? strings.hideReplies : invitation}</Typography>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The button's indent builds on `TEXT_INDENT` from `CommentRow`, so it moves along when the rows'
 * text indent is changed.
 */
const styles = StyleSheet.create({
  divided: { borderBottomWidth: 1, borderBottomColor: P.line },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    marginStart: TEXT_INDENT + 16,
    paddingTop: 2,
    paddingBottom: 10,
  },
  dash: { width: 22, height: 1, backgroundColor: P.mute },
});
