import { MessageType } from '@/chat/core/chatKinds';
import { uploadFile } from '@/chat/core/chatUploads';
import { createWrittenTexts } from '@/chat/core/createWrittenTexts';
import { directStrings } from '@/chat/direct/directStrings';
import type { Attachment, StoredMessage } from '@/chat/documents/messageDocs';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { roomStrings } from '@/chat/room/roomStrings';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { createStore } from '@/lib/createStore';
import { readText } from '@/lib/read';
import type { PickedFile } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { type AttachmentSource, pickAttachment, type PickedAttachment } from './pickAttachment';

export interface Outgoing {
  text: string;
  type: MessageType;
  attachments: Attachment[];
}

/** How a room stores what its member writes. Both reject on a failure. */
export interface Outbox {
  /** Calls `onKept` once the phone sees to it. The database may refuse it later. */
  send: (message: Outgoing, onKept: () => void) => Promise<void>;
  edit: (text: string, messageId: string) => Promise<void>;
}

export type Draft = ReturnType<typeof createDraft>;

interface Edit {
  message: StoredMessage;
  text: string;
}

const textFor = createWrittenTexts('storedChatDrafts');
/** What messages are to say, by chat and message, from the first letter until the database has heard of it. */
const newTexts = createKeptEntries('storedChatEdits', readText);
/** Ends the names of those that nobody has sent yet. */
const TYPED = '#typed';
const drafts = createAccountStore(() => new Map<string, Draft>());

/** The draft for a chat, as the member left it. */
export function draftFor(chat: string): Draft {
  const draft = drafts.get().get(chat) ?? createDraft(chat);
  drafts.get().set(chat, draft);
  return draft;
}

/** The phone may hand over another copy each time. */
const isSameFile = (one: PickedFile, other: PickedFile) => one.name === other.name && one.size === other.size;

/** What the member is writing. It lives outside the views, so that a keystroke redraws only the composer. */
function createDraft(chat: string) {
  const text = textFor(chat);
  /** An edit has a text of its own, so what was being written comes back after it. */
  const edit = createStore<Edit | null>(null);
  /** It failed while the member was writing something else, whose next words would have gone out in the old message. */
  let failedEdit: Edit | undefined;
  /** Since the app started: a message that was half-written before is under nobody's fingers. */
  let hasTyped = false;
  /** The newest of each message. */
  const underWay = new Map<string, Edit>();
  const inOrder = createQueue();
  /** Of the running upload, from 0 to 1. */
  const progress = createStore<number | null>(null);
  /** Files that did not get through, such as a photo that the camera took and nobody else has. */
  const unsent = createStore<PickedAttachment[]>([]);

  async function handleSend(outbox: Outbox, message: Outgoing) {
    try {
      await text.send(message.text, (onKept) => outbox.send(message, onKept));
    } catch (error) {
      toast.show(blockErrorText(error, getStrings()) ?? getPack(directStrings).sendFailed);
    }
  }

  const keyOf = ({ id }: StoredMessage) => `${chat}#${id}`;

  function keep(message: StoredMessage, { sent, typed }: { sent?: string; typed?: string }) {
    const key = keyOf(message);
    // What is on its way may still fail, whatever the member does with the message meanwhile.
    if (sent !== undefined || !underWay.has(key)) newTexts.set(key, sent);
    newTexts.set(key + TYPED, typed);
  }

  /** `written` is what may stand in the composer without anybody writing there. */
  function handBack(unsaved: Edit, written: string) {
    if (text.get() !== written || edit.get()) failedEdit = unsaved;
    else edit.set(unsaved);
  }

  const tellFailed = () => toast.show(getPack(roomStrings).chatEditFailed);

  async function handleEdit(outbox: Outbox, done: Edit) {
    const isSameMember = watchAccount();
    const written = text.get();
    const key = keyOf(done.message);
    const isNewest = () => underWay.get(key) === done;
    edit.set(null);
    underWay.set(key, done);
    keep(done.message, { sent: done.text });
    const forget = newTexts.forgetting(key);
    try {
      // On an uneven line the first would otherwise overwrite the second.
      await inOrder(() => outbox.edit(done.text, done.message.id));
      if (isNewest()) forget();
    } catch {
      if (!isSameMember() || !isNewest()) return;
      handBack(done, written);
      tellFailed();
    } finally {
      if (isNewest()) underWay.delete(key);
    }
  }

  function endEditing() {
    const given = edit.get();
    if (given) keep(given.message, {});
    edit.set(null);
  }

  function upload({ uri, mimeType: type, name }: PickedFile) {
    progress.set(0);
    return new Promise<Attachment>((resolve, reject) => {
      const onError = () => reject(new Error('Upload failed.'));
      uploadFile({
        file: { uri, type },
        onSnapshot: ({ bytesTransferred, totalBytes }) => progress.set(bytesTransferred / (totalBytes || 1)),
        onSuccess: (url) => (url ? resolve({ url, type, name }) : onError()),
        onError,
      });
    }).finally(() => progress.set(null));
  }

  async function sendFile(outbox: Outbox, picked: PickedAttachment, caption: string) {
    const strings = getPack(directStrings);
    let notice = strings.uploadFailed;
    try {
      await text.send(caption, async (onKept) => {
        const attachment = await upload(picked.file);
        notice = strings.sendFailed;
        await outbox.send({ text: caption, type: picked.type, attachments: [attachment] }, onKept);
      });
    } catch (error) {
      unsent.update((files) => [...files, picked]);
      toast.show(blockErrorText(error, getStrings()) ?? notice);
    }
  }

  /** The text goes with the first. What is written meanwhile is the next message. */
  async function sendAgain(outbox: Outbox) {
    const files = unsent.get();
    unsent.set([]);
    for (const [index, file] of files.entries()) await sendFile(outbox, file, index === 0 ? text.get() : '');
  }

  return {
    text,
    edit,
    progress,
    unsent,

    type(this: void, typed: string) {
      const edited = edit.get();
      if (edited) {
        edit.set({ ...edited, text: typed });
        keep(edited.message, { typed: typed || undefined });
      } else {
        hasTyped = true;
        text.set(typed);
      }
    },

    startEditing(this: void, message: StoredMessage) {
      endEditing();
      const isFailed =
        failedEdit?.message.id === message.id && failedEdit.message.message === message.message;
      edit.set({ message, text: (isFailed && failedEdit?.text) || message.message });
      if (isFailed) failedEdit = undefined;
    },

    endEditing,

    /** An edit that the end of the app cut off, or a change of the account, is back in the composer unless it arrived. */
    async takeUpEdits(own: readonly StoredMessage[]) {
      await newTexts.load();
      for (const message of own) {
        const key = keyOf(message);
        const sent = newTexts.get()[key];
        const wanted = newTexts.get()[key + TYPED] ?? sent;
        const isHere = [edit.get(), failedEdit].some((one) => one?.message.id === message.id);
        if (wanted === undefined || underWay.has(key) || isHere) continue;
        if (wanted === message.message || message.isDeleteAll) {
          keep(message, {});
          continue;
        }
        handBack({ message, text: wanted }, hasTyped ? '' : text.get());
        if (failedEdit?.message === message && sent !== undefined) tellFailed();
      }
    },

    async submit(outbox: Outbox) {
      const edited = edit.get();
      if (edited) await handleEdit(outbox, edited);
      else if (unsent.get().length > 0) await sendAgain(outbox);
      else if (text.get())
        await handleSend(outbox, { text: text.get(), type: MessageType.Text, attachments: [] });
    },

    async attach(outbox: Outbox, source: AttachmentSource) {
      try {
        const picked = await pickAttachment(source);
        if (!picked) return;
        // Whoever picks a file once more after a failure wants it sent once.
        unsent.update((files) => files.filter(({ file }) => !isSameFile(file, picked.file)));
        await sendFile(outbox, picked, text.get());
      } catch {
        toast.show(getPack(directStrings).uploadFailed);
      }
    },
  };
}
