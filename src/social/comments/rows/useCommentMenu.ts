/*
 * Builds the actions of a comment's row according to who wrote it. The member's own comment gets
 * edit and delete, both in the menu and as swipe actions; another's gets report in the menu and no
 * swipe. The changes themselves are left to the handlers, and deletion reaches them only after a
 * confirmation.
 */
import { compact } from 'es-toolkit';

import { plainMentions } from '@/core/format/mentions';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { commentStrings } from '@/social/comments/commentStrings';
import { ownTextOf, type PostComment } from '@/social/comments/PostComment';
import { copyWithToast } from '@/ui/copyWithToast';
import type { SwipeAction } from '@/ui/list/SwipeableRow';
import type { MenuItem } from '@/ui/overlays/MenuOption';

/**
 * One such object serves the rows of a list, so the functions are told which comment they act on.
 */
export interface CommentHandlers {
  onPressReplyComment: (comment: PostComment) => void;
  onPressEdit: (comment: PostComment) => void;
  onPressDeleteComment: (comment: PostComment) => void;
  isDeleting: (commentId: string) => boolean;
  onPressLikeComment: (comment: PostComment) => void;
  /** Closes the sheet around the list before anything else opens, unless the member wants to stay. */
  closeThen?: (open: () => void) => void;
}

/** What a row offers behind its dots and, on the member's own comments, behind a swipe. */
export function useCommentMenu(comment: PostComment, handlers: CommentHandlers) {
  const common = useStrings();
  const strings = usePack(commentStrings);
  const isMine = sameId(comment.createByUserId, useCurrentUser()?.id);
  // The text to copy, with its mentions made plain. When it is empty, the menu has no copy entry.
  const text = plainMentions(ownTextOf(comment));

  // The warning names the replies because they go too: in useCommentThread, deleting a comment
  // with 3 replies lowers the post's count by 4.
  async function confirmDelete() {
    const isConfirmed = await confirmAlert({
      title: strings.deleteTitle,
      message: comment.replyCount > 0 ? strings.deleteWithReplies : common.cantBeUndone,
      confirmText: common.delete,
      cancelText: common.cancel,
      destructive: true,
    });
    if (isConfirmed) handlers.onPressDeleteComment(comment);
  }

  function report() {
    // Without a sheet to close, the page opens straight away.
    const { closeThen = (open) => open() } = handlers;
    closeThen(() => navigate(screens.ReportPage, { commentId: comment.id }));
  }

  const edit: SwipeAction = {
    label: common.edit,
    icon: 'edit-2',
    onPress: () => handlers.onPressEdit(comment),
  };
  // Swipe actions mark danger by tone, menu entries by a danger flag, which is why the menu adds
  // the flag to its copy.
  const remove: SwipeAction = {
    label: common.delete,
    icon: 'trash-2',
    tone: 'danger',
    onPress: () => void confirmDelete(),
  };

  // Conditions that fail leave false in the menu, and compact takes those entries out.
  return {
    swipeActions: isMine ? [edit, remove] : undefined,
    menu: compact<MenuItem | false>([
      isMine && edit,
      text !== '' && { label: strings.copyText, icon: 'copy', onPress: () => copyWithToast(text) },
      isMine
        ? { ...remove, danger: true }
        : { label: common.report, icon: 'flag', danger: true, onPress: report },
    ]),
  };
}
