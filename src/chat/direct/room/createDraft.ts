import { MessageType } from '@/chat/core/chatKinds';
import { uploadFile } from '@/chat/core/chatUploads';
import { directStrings } from '@/chat/direct/directStrings';
import type { Attachment, StoredMessage } from '@/chat/documents/messageDocs';
import { roomStrings } from '@/chat/room/roomStrings';
import { getPack } from '@/i18n/usePack';
import { createStore } from '@/lib/createStore';
import type { PickedFile } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { type AttachmentSource, pickAttachment } from './pickAttachment';

export interface Outgoing {
  text: string;
  type: MessageType;
  attachments: Attachment[];
}

/** How a room stores what its member writes. Both reject on a failure. */
export interface Outbox {
  send: (message: Outgoing) => Promise<void>;
  edit: (text: string, messageId: string) => Promise<void>;
}

export type Draft = ReturnType<typeof createDraft>;

/** What the member is writing. It lives outside the views, so that a keystroke redraws only the composer. */
export function createDraft() {
  const text = createStore('');
  const edited = createStore<StoredMessage | null>(null);
  /** Of the running upload, from 0 to 1. */
  const progress = createStore<number | null>(null);

  /** Takes `sent` out of the composer and puts it back on a failure. What was typed meanwhile stays. */
  async function handOver(sent: string, work: Promise<void>, failure: string): Promise<boolean> {
    text.update((now) => (now.startsWith(sent) ? now.slice(sent.length) : now));
    try {
      await work;
      return true;
    } catch {
      text.update((now) => [sent, now].filter(Boolean).join('\n'));
      toast.show(failure);
      return false;
    }
  }

  const handleSend = (outbox: Outbox, message: Outgoing) =>
    handOver(message.text, outbox.send(message), getPack(directStrings).sendFailed);

  async function handleEdit(outbox: Outbox, message: StoredMessage) {
    const sent = text.get();
    edited.set(null);
    const isSaved = await handOver(sent, outbox.edit(sent, message.id), getPack(roomStrings).chatEditFailed);
    if (!isSaved) edited.update((now) => now ?? message);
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

  return {
    text,
    edited,
    progress,

    startEditing(this: void, message: StoredMessage) {
      edited.set(message);
      text.set(message.message);
    },

    async submit(outbox: Outbox) {
      const message = edited.get();
      if (message) await handleEdit(outbox, message);
      else if (text.get())
        await handleSend(outbox, { text: text.get(), type: MessageType.Text, attachments: [] });
    },

    async attach(outbox: Outbox, source: AttachmentSource) {
      const caption = text.get();
      try {
        const picked = await pickAttachment(source);
        if (picked)
          await handleSend(outbox, {
            text: caption,
            type: picked.type,
            attachments: [await upload(picked.file)],
          });
      } catch {
        toast.show(getPack(directStrings).uploadFailed);
      }
    },
  };
}
