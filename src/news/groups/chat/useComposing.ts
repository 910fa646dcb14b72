import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { groupStrings } from '@/news/groups/groupStrings';
import { uploadGroupMedia } from '@/news/groups/store/hiddenGroups';
import { prepareMedia } from '@/news/groups/store/prepareMedia';
import { showAlert } from '@/platform/alert';
import { files } from '@/platform/files';
import { type PickedAsset, pickers } from '@/platform/pickers';

import { groupChatText } from './groupChatStrings';
import type { GroupChat } from './useGroupChat';

const warn = (message: string) => showAlert({ title: 'CorvNews', message });

/** The composer's text, and the sending of texts and attachments. */
export function useComposing(groupPublicId: string, { send }: GroupChat) {
  const strings = usePack(groupStrings);
  const chatText = usePack(groupChatText);
  const what = ['hidden message', groupPublicId];
  const [text, setText] = useTyped(what, '');

  const texts = useSubmit(
    async (written: string) => {
      try {
        await send({ k: 'text', text: written });
      } catch (error) {
        // The member may have gone on writing.
        setText((now) => (now ? `${written}\n${now}` : written));
        throw error;
      }
    },
    { what, onError: () => warn(strings.errSendMessage) },
  );

  const attachments = useSubmit(
    async ({ uri, mimeType, size, width, height, durationMs = 0 }: PickedAsset) => {
      const caption = text.trim();
      const asset = { uri, type: mimeType, fileSize: size, width, height, duration: durationMs / 1000 };
      // The picker's own copy must not stay on the phone.
      const prepared = await prepareMedia(asset).finally(() => files.remove(uri).catch(() => undefined));
      const media = await uploadGroupMedia(groupPublicId, prepared);
      await send({ k: 'media', media, text: caption });
      setText((now) => (now.trim() === caption ? '' : now));
    },
    {
      what,
      onError: (error) =>
        warn(readFailure(error).message.includes('TOO_BIG') ? chatText.tooBig : chatText.mediaFail),
    },
  );
  const busy = texts.busy || attachments.busy;

  async function attach() {
    const [asset] = (await pickers.pickFromLibrary({ kind: 'mixed' }).catch(() => null)) ?? [];
    if (asset) attachments.submit(asset);
  }

  return {
    text,
    setText,
    busy,
    isUploading: attachments.busy,
    attach: () => void attach(),
    sendText() {
      const written = text.trim();
      if (!written || busy) return;
      setText('');
      texts.submit(written);
    },
  };
}

export type Composing = ReturnType<typeof useComposing>;
