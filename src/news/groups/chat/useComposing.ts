import { readFailure } from '@/core/http/readFailure';
import { notSent } from '@/core/sending/notSent';
import { usePack } from '@/i18n/usePack';
import { HOUR_MS } from '@/lib/durations';
import { noteSent, noteUnsent } from '@/lib/typedTexts';
import { beginSending } from '@/lib/underWay';
import { useSubmit } from '@/lib/useSubmit';
import { useKeepTyped, useTyped } from '@/lib/useTyped';
import { groupStrings } from '@/news/groups/groupStrings';
import { uploadGroupMedia } from '@/news/groups/store/hiddenGroups';
import { prepareMedia } from '@/news/groups/store/prepareMedia';
import { showAlert } from '@/platform/alert';
import { files } from '@/platform/files';
import { type PickedAsset, pickers } from '@/platform/pickers';
import { outcomeText } from '@/ui/screen/outcomeText';

import { groupChatText } from './groupChatStrings';
import { forgetUnanswered, type GroupChat } from './useGroupChat';

const warn = (message: string) => showAlert({ title: 'CorvNews', message });

/** The composer's text, and the sending of texts and attachments. */
export function useComposing(groupPublicId: string, { send }: GroupChat) {
  const strings = usePack(groupStrings);
  const chatText = usePack(groupChatText);
  const written = ['hidden message', groupPublicId];
  const [text, setText] = useTyped(written, '');
  // In memory alone, for nothing of a hidden group lies on the phone in the clear.
  useKeepTyped(written, HOUR_MS);
  // Not what is written, which goes on meanwhile, also by a member who left the chat and came back.
  const what = ['hidden sending', groupPublicId];

  /** What is written outlives the chat until `work` ends, and after that if it fails. */
  async function keepingText(work: () => Promise<void>) {
    const end = beginSending(written);
    try {
      await work();
      noteSent(written, true);
    } catch (error) {
      noteUnsent(written, error);
      throw error;
    } finally {
      end?.();
    }
  }

  const texts = useSubmit(
    (message: string) =>
      keepingText(async () => {
        try {
          await send({ k: 'text', text: message });
        } catch (error) {
          // The member may have gone on writing.
          setText((now) => (now ? `${message}\n${now}` : message));
          throw error;
        }
      }),
    { what, onError: (error) => warn(outcomeText(error, strings.errSendMessage)) },
  );

  const attachments = useSubmit(
    ({ uri, mimeType, size, width, height, durationMs = 0 }: PickedAsset) =>
      keepingText(async () => {
        const caption = text.trim();
        const asset = { uri, type: mimeType, fileSize: size, width, height, duration: durationMs / 1000 };
        // The picker's own copy must not stay on the phone.
        const preparing = prepareMedia(asset).finally(() => files.remove(uri).catch(() => undefined));
        const media = await preparing
          .then((prepared) => uploadGroupMedia(groupPublicId, prepared))
          .catch(notSent);
        await send({ k: 'media', media, text: caption });
        setText((now) => (now.trim() === caption ? '' : now));
      }),
    {
      what,
      onError: (error) =>
        warn(
          readFailure(error).message.includes('TOO_BIG')
            ? chatText.tooBig
            : outcomeText(error, chatText.mediaFail),
        ),
    },
  );
  const busy = texts.busy || attachments.busy;

  async function attach() {
    const [asset] = (await pickers.pickFromLibrary({ kind: 'mixed' }).catch(() => null)) ?? [];
    if (asset) attachments.submit(asset);
  }

  return {
    text,
    setText(next: string) {
      if (!next && !busy) forgetUnanswered(groupPublicId);
      setText(next);
    },
    busy,
    isUploading: attachments.busy,
    attach: () => void attach(),
    sendText() {
      const message = text.trim();
      if (!message || busy) return;
      setText('');
      texts.submit(message);
    },
  };
}

export type Composing = ReturnType<typeof useComposing>;
