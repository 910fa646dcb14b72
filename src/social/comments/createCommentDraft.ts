import { createEmitter } from '@/lib/createEmitter';
import { createStore } from '@/lib/createStore';

import { ownTextOf, type PostComment } from './PostComment';

/** What the member is writing. It answers a comment or changes one, never both. */
export interface DraftState {
  text: string;
  replyingTo?: PostComment;
  editing?: PostComment;
}

export type CommentDraft = ReturnType<typeof createCommentDraft>;

const EMPTY: DraftState = { text: '' };

/** Kept outside the list's state, so that typing redraws only the composer. */
export function createCommentDraft() {
  const state = createStore(EMPTY);
  const focusRequests = createEmitter();

  return {
    state,
    focus: () => focusRequests.emit(),
    onFocusRequest: focusRequests.subscribe,
    setText: (text: string) => state.update((draft) => ({ ...draft, text })),
    clear: () => state.set(EMPTY),

    startReply: (replyingTo: PostComment) => {
      state.update(({ text, editing }) => ({ text: editing ? '' : text, replyingTo }));
      focusRequests.emit();
    },
    endReply: () => state.update((draft) => ({ ...draft, replyingTo: undefined })),

    startEdit: (editing: PostComment) => {
      state.set({ text: ownTextOf(editing), editing });
      focusRequests.emit();
    },

    /** Lets go of a comment that no longer exists. The text stays, as a new comment. */
    forget: (commentId: string) =>
      state.update((draft) => {
        const subject = draft.editing ?? draft.replyingTo;
        const isGone = [subject?.id, subject?.replyToCommentId].includes(commentId);
        return isGone ? { text: draft.editing ? '' : draft.text } : draft;
      }),

    /** Empties the draft once it has been sent, but leaves whatever the member has begun meanwhile. */
    settle: (sent: DraftState) =>
      state.update((draft) => {
        if (draft === sent) return EMPTY;
        return draft.text === sent.text && draft.editing === sent.editing ? { ...draft, text: '' } : draft;
      }),
  };
}
