import { createAccountStore } from '@/lib/createAccountStore';
import { createEmitter } from '@/lib/createEmitter';
import { createStore, type Store } from '@/lib/createStore';

import { ownTextOf, type PostComment } from './PostComment';

/** What the member is writing. It answers a comment or changes one, never both. */
export interface DraftState {
  text: string;
  replyingTo?: PostComment;
  editing?: PostComment;
}

export type CommentDraft = ReturnType<typeof createCommentDraft>;

const EMPTY: DraftState = { text: '' };

/** By post, so that a comment is still there after a closer look at what it is about. */
const begun = createAccountStore<Record<string, Store<DraftState>>>(() => ({}));

function stateFor(postId: string): Store<DraftState> {
  const left = begun.get()[postId];
  if (left?.get().text) return left;
  const state = createStore(EMPTY);
  begun.update((all) => ({ ...all, [postId]: state }));
  return state;
}

/** Kept outside the list's state, so that typing redraws only the composer. */
export function createCommentDraft(postId: string) {
  const state = stateFor(postId);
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
