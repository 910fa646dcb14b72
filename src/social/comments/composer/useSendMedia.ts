import { noop } from 'es-toolkit';
import { Keyboard } from 'react-native';

import { againAfterDrop } from '@/core/sending/againAfterDrop';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import type { CommentFile } from '@/social/comments/CommentFile';
import { commentErrorText } from '@/social/comments/commentsApi';
import { commentStrings } from '@/social/comments/commentStrings';
import { newCommentOf } from '@/social/comments/createCommentDraft';
import type { GifItem } from '@/social/comments/gif/gifApi';
import type { CommentThread } from '@/social/comments/useCommentThread';
import type { VoiceRecording } from '@/social/comments/voice/startVoice';
import { keepVoice, unsentVoices } from '@/social/comments/voice/unsentVoices';
import { toast } from '@/ui/toast';

import { gifEntry, uploadPhotoEntry, uploadVoiceEntry } from './mediaEntries';
import { pickCommentPhoto } from './pickCommentPhoto';

export const showPostFailure = (error: unknown) => toast.show(commentErrorText(error));

/** By recording, so that the next try does not upload it anew. */
const uploadedVoices = new WeakMap<VoiceRecording, CommentFile>();

/** Photo, GIF and voice comments. A file is uploaded first, and nothing is posted when that fails. */
export function useSendMedia(thread: CommentThread) {
  const strings = usePack(commentStrings);
  const { postId } = thread;
  const recording = useStore(unsentVoices)[postId];

  /** What the member writes meanwhile is another comment. */
  async function post(makeEntry: () => Promise<CommentFile | void>): Promise<boolean> {
    const { replyingTo } = newCommentOf(thread.draft.state.get());
    const entry = await makeEntry();
    if (entry) await againAfterDrop(() => thread.post(entry, { text: '', replyingTo }));
    return Boolean(entry);
  }

  const { submit, busy } = useSubmit(post, showPostFailure);

  const voice = useSubmit(
    async (recorded: VoiceRecording) => {
      const isPosted = await post(async () => {
        const entry = uploadedVoices.get(recorded) ?? (await uploadVoiceEntry(recorded).catch(noop));
        if (entry) uploadedVoices.set(recorded, entry);
        else toast.show(strings.voiceUploadFailed);
        return entry;
      });
      if (isPosted) keepVoice(postId, undefined);
    },
    { what: ['voice comment', postId], onError: showPostFailure },
  );

  const photoChoice = useSubmit(async () => {
    Keyboard.dismiss();
    const photo = await pickCommentPhoto();
    if (photo) submit(() => uploadPhotoEntry(photo).catch(() => toast.show(strings.cphUploadFailed)));
  });

  return {
    busy,
    sendPhoto: photoChoice.submit,
    sendGif: (gif: GifItem) => submit(async () => gifEntry(gif)),
    sendVoice(recorded: VoiceRecording) {
      keepVoice(postId, recorded);
      voice.submit(recorded);
    },
    unsentVoice: recording && {
      recording,
      isSending: voice.busy,
      onSend: () => voice.submit(recording),
      onDiscard: () => keepVoice(postId, undefined),
    },
  };
}
