import { isEqual } from 'es-toolkit';

import { type ChatMessage, readChatMessage } from '@/chat/core/ChatMessage';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import type { Store } from '@/lib/createStore';
import { readRecord, readText } from '@/lib/read';

/** The message that the composer is about: it answers one or edits one, never both. */
export interface Subject {
  mode: 'reply' | 'edit';
  message: ChatMessage;
  /** What the member has made of the message's text so far. */
  text?: string;
}

interface Draft {
  text: string;
  subject?: Subject;
  /** An edit that failed while the member was writing something else. */
  failedEdit?: Subject;
}

function readSubject(value: unknown): Subject | undefined {
  const raw = readRecord(value);
  const message = readChatMessage(raw.message);
  return message && { mode: raw.mode === 'edit' ? 'edit' : 'reply', message, text: readText(raw.text) };
}

/** By room, so that it is still there after a look elsewhere. */
const drafts = createKeptEntries<Draft>('chatDrafts', (json) => {
  const raw = readRecord(json);
  return {
    text: readText(raw.text) ?? '',
    subject: readSubject(raw.subject),
    failedEdit: readSubject(raw.failedEdit),
  };
});

/** What the member is writing into a room, and about which message. */
export function createDraft(roomId: string) {
  const get = () => drafts.get()[roomId];
  function change(fields: Partial<Draft>) {
    const draft = { text: '', ...get(), ...fields };
    drafts.set(roomId, draft.text || draft.subject || draft.failedEdit ? draft : undefined);
  }

  function piece<Piece>(
    select: (draft: Draft | undefined) => Piece,
    fieldsOf: (next: Piece) => Partial<Draft>,
  ) {
    const read = () => select(get());
    function set(next: Piece) {
      if (!Object.is(next, read())) change(fieldsOf(next));
    }
    const store: Store<Piece> = {
      get: read,
      set,
      update: (edit) => set(edit(read())),
      subscribe: (listener) => drafts.subscribe(() => listener(read())),
    };
    return store;
  }

  return {
    text: piece(
      (draft) => draft?.text ?? '',
      (text) => ({ text }),
    ),
    subject: piece<Subject | null>(
      (draft) => draft?.subject ?? null,
      (subject) => ({ subject: subject ?? undefined }),
    ),

    /**
     * For an edit that failed. `written` is what stood in the composer as it went out: whoever writes on since then would
     * have their next words go out in the old message.
     */
    handBackEdit(message: ChatMessage, text: string, written: string) {
      const edit: Subject = { mode: 'edit', message, text };
      const isBusy = get()?.subject !== undefined || (get()?.text ?? '') !== written;
      change(isBusy ? { failedEdit: edit } : { subject: edit });
    },

    /** Begins with what the member made of the message before, if that failed. */
    beginEdit(message: ChatMessage) {
      const failed = get()?.failedEdit;
      const isSame = failed?.message.id === message.id && failed.message.content === message.content;
      if (isSame) change({ subject: failed, failedEdit: undefined });
      else change({ subject: { mode: 'edit', message } });
    },
  };
}

/** For a chat that is about to go. Answers what forgets the draft then, unless the member has changed it since. */
export async function forgettingDraft(roomId: string): Promise<() => void> {
  await drafts.load();
  const before = drafts.get()[roomId];
  return () => {
    if (isEqual(drafts.get()[roomId], before)) drafts.set(roomId, undefined);
  };
}

/** For a text that comes back unsent. What the member has written since stays before it. */
export async function putBackIntoDraft(roomId: string, text: string): Promise<void> {
  await drafts.load();
  createDraft(roomId).text.update((written) => [written, text].filter(Boolean).join('\n'));
}
