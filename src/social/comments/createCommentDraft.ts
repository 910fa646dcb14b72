import { createKeptEntries } from '@/core/store/createKeptEntries';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createEmitter } from '@/lib/createEmitter';
import { createStore, type Store } from '@/lib/createStore';
import { readRecord, readText } from '@/lib/read';
import { writtenSince } from '@/lib/writtenSince';

import { ownTextOf, readComment, type PostComment } from './PostComment';

/** What the member is writing. It answers a comment or changes one, never both. */
export interface DraftState {
  text: string;
  replyingTo?: PostComment;
  editing?: PostComment;
  /** The new comment that was begun before the edit. */
  aside?: DraftState;
}

export type CommentDraft = ReturnType<typeof createCommentDraft>;

const EMPTY: DraftState = { text: '' };

/** What the member is writing anew, be it set aside for an edit. */
export const newCommentOf = (draft: DraftState): DraftState =>
  draft.editing ? (draft.aside ?? EMPTY) : draft;

/** The draft without what has been sent of it. Whatever the member has begun meanwhile stays. */
function withoutSent(draft: DraftState, sent: DraftState): DraftState {
  if (draft.aside && !sent.editing) return { ...draft, aside: withoutSent(draft.aside, sent) };
  if (draft.editing !== sent.editing) return draft;
  const text = writtenSince(sent.text, draft.text);
  if (draft.editing) return text ? draft : newCommentOf(draft);
  return text || draft.replyingTo !== sent.replyingTo ? { ...draft, text } : EMPTY;
}

/** By post, so that a comment is still there after a closer look at what it is about. */
const begun = createAccountStore<Record<string, Store<DraftState>>>(() => ({}));

/** What there is to keep: also whom it answers, or a reply would come back as a comment on the post. */
function readDraft(json: unknown): DraftState | undefined {
  const { text, replyingTo } = readRecord(json);
  return readText(text) ? { text: String(text), replyingTo: readComment(replyingTo) } : undefined;
}

const kept = createKeptEntries('commentDrafts', readDraft);
const keepable = (draft: DraftState) => (newCommentOf(draft).text ? newCommentOf(draft) : undefined);

/** Nobody is asked about a comment before a switch of the account, so it is there after it. */
async function keep(postId: string, state: Store<DraftState>) {
  const isSameMember = watchAccount();
  state.subscribe((now) => {
    if (isSameMember()) kept.set(postId, keepable(now));
  });
  await kept.load();
  const draft = kept.get()[postId];
  if (draft && isSameMember() && state.get() === EMPTY) state.set(draft);
}

function stateFor(postId: string): Store<DraftState> {
  const left = begun.get()[postId];
  if (left && (left.get().text || newCommentOf(left.get()).text)) return left;
  const state = createStore(EMPTY);
  begun.update((all) => ({ ...all, [postId]: state }));
  void keep(postId, state);
  return state;
}

/** Kept outside the list's state, so that typing redraws only the composer. */
export function createCommentDraft(postId: string) {
  const state = stateFor(postId);
  const focusRequests = createEmitter();
  const isSameMember = watchAccount();

  return {
    state,
    focus: () => focusRequests.emit(),
    onFocusRequest: focusRequests.subscribe,
    setText: (text: string) => state.update((draft) => ({ ...draft, text })),
    endEdit: () => state.update(newCommentOf),

    startReply: (replyingTo: PostComment) => {
      state.update((draft) => ({ text: newCommentOf(draft).text, replyingTo }));
      focusRequests.emit();
    },
    endReply: () => state.update((draft) => ({ ...draft, replyingTo: undefined })),

    startEdit: (editing: PostComment) => {
      state.update((draft) => ({ text: ownTextOf(editing), editing, aside: newCommentOf(draft) }));
      focusRequests.emit();
    },

    /** Lets go of a comment that no longer exists. The text stays, as a new comment. */
    forget: (commentId: string) =>
      state.update((draft) => {
        const subject = draft.editing ?? draft.replyingTo;
        const isGone = [subject?.id, subject?.replyToCommentId].includes(commentId);
        return isGone ? { text: newCommentOf(draft).text } : draft;
      }),

    /** While it is sent, it is kept for this visit alone: found again later, it might go out twice. */
    async whileSent<Result>(request: Promise<Result>) {
      kept.set(postId, undefined);
      try {
        return await request;
      } finally {
        // A failure leaves it, and beside a photo another one may have been begun. Otherwise `settle` empties it next.
        if (isSameMember()) kept.set(postId, keepable(state.get()));
      }
    },

    settle: (sent: DraftState) => state.update((draft) => withoutSent(draft, sent)),
  };
}
