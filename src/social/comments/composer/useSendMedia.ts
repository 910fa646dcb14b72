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
import { toast } from '@/ui/toast';

import { gifEntry, uploadPhotoEntry, uploadVoiceEntry } from './mediaEntries';
import { type CommentPhoto, pickCommentPhoto } from './pickCommentPhoto';
import { keepUnsent, unsentMedia } from './unsentMedia';

export const showPostFailure = (error: unknown) => toast.show(commentErrorText(error));

/** By recording, so that the next try does not upload it anew. */
const uploadedVoices = new WeakMap<VoiceRecording, CommentFile>();

/** Photo, GIF and voice comments. A file is uploaded first, and nothing is posted when that fails. */
export function useSendMedia(thread: CommentThread) {
  const strings = usePack(commentStrings);
  const { postId } = thread;
  const unsent = useStore(unsentMedia)[postId];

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
      if (isPosted) keepUnsent(postId, { voice: undefined });
    },
    { what: ['voice comment', postId], onError: showPostFailure },
  );

  const photo = useSubmit(
    async (taken: CommentPhoto) => {
      const isPosted = await post(() =>
        uploadPhotoEntry(taken).catch(() => toast.show(strings.cphUploadFailed)),
      );
      if (isPosted) keepUnsent(postId, { photo: undefined });
    },
    { what: ['photo comment', postId], onError: showPostFailure },
  );

  function sendPhoto(taken: CommentPhoto) {
    keepUnsent(postId, { photo: taken });
    photo.submit(taken);
  }

  const photoChoice = useSubmit(async () => {
    Keyboard.dismiss();
    const chosen = await pickCommentPhoto();
    if (chosen) sendPhoto(chosen);
  });

  return {
    busy: busy || photo.busy,
    sendPhoto: photoChoice.submit,
    sendGif: (gif: GifItem) => submit(async () => gifEntry(gif)),
    sendVoice(recorded: VoiceRecording) {
      keepUnsent(postId, { voice: recorded });
      voice.submit(recorded);
    },
    unsentPhoto: !photo.busy &&
      unsent?.photo && {
        uri: unsent.photo.uri,
        onSend: () => unsent.photo && photo.submit(unsent.photo),
        onDiscard: () => keepUnsent(postId, { photo: undefined }),
      },
    unsentVoice: unsent?.voice && {
      recording: unsent.voice,
      isSending: voice.busy,
      onSend: () => unsent.voice && voice.submit(unsent.voice),
      onDiscard: () => keepUnsent(postId, { voice: undefined }),
    },
  };
}
