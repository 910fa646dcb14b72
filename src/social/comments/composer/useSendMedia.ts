/*
 * Sends photos, GIFs and voice recordings as comments on one post. Recordings and photos are first
 * put in `unsentMedia`, then uploaded and posted, and are taken out again only once the post has
 * succeeded, so a failure leaves them there to be retried or discarded. GIFs need no upload and
 * are not kept. What a try has already achieved is remembered in `tries`, outside the hook, so a
 * later attempt continues from there.
 */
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
import type { PostComment } from '@/social/comments/PostComment';
import type { CommentThread } from '@/social/comments/useCommentThread';
import type { VoiceRecording } from '@/social/comments/voice/startVoice';
import { toast } from '@/ui/toast';

import { gifEntry, uploadPhotoEntry, uploadVoiceEntry } from './mediaEntries';
import { type CommentPhoto, pickCommentPhoto } from './pickCommentPhoto';
import { dropPhoto, keepPhoto, keepVoice, unsentMedia } from './unsentMedia';

export const showPostFailure = (error: unknown) => toast.show(commentErrorText(error));

/** What the next try repeats. Uploaded anew, a photo that is there after all would be posted twice. */
interface Tried {
  replyingTo: PostComment | undefined;
  file?: CommentFile;
}

/**
 * Keyed by the object itself, not its address, so a retry has to pass the very object that was
 * kept; a copy would start anew. Being weak, the map lets go of an entry once nothing else holds
 * the photo or recording.
 */
const tries = new WeakMap<CommentPhoto | VoiceRecording, Tried>();

/** Photo, GIF and voice comments. A file is uploaded first, and nothing is posted when that fails. */
export function useSendMedia(thread: CommentThread) {
  const strings = usePack(commentStrings);
  const { postId } = thread;
  const unsent = useStore(unsentMedia)[postId];

  // Read from the draft at the moment of sending, not at render, so the reply target is the
  // current one. During an edit it is that of the comment set aside.
  const replyingNow = () => newCommentOf(thread.draft.state.get()).replyingTo;
  /** What the member writes meanwhile is another comment. */
  const post = (file: CommentFile, replyingTo: Tried['replyingTo']) =>
    againAfterDrop(() => thread.post(file, { text: '', replyingTo }));

  // Gives false when the upload failed, which has already been shown to the member, and true once
  // posted. A failed post rejects instead, and `useSubmit` hands it to `showPostFailure`. In both
  // failures the caller's next step is skipped, so the media stays kept.
  async function postUploaded<Media extends CommentPhoto | VoiceRecording>(
    media: Media,
    upload: (media: Media) => Promise<CommentFile>,
    failureText: string,
  ): Promise<boolean> {
    // The reply target is fixed at the first try. A photo begun as an answer to one comment still
    // answers it on a retry, even if the draft has moved on to another.
    const tried = tries.get(media) ?? { replyingTo: replyingNow() };
    tries.set(media, tried);
    const file = tried.file ?? (await upload(media).catch(() => toast.show(failureText)));
    if (!file) return false;
    // Stored before posting: if the post then fails, the next try finds the file and goes straight
    // to posting.
    tried.file = file;
    await post(file, tried.replyingTo);
    return true;
  }

  const { submit: sendGif, busy } = useSubmit(
    (gif: GifItem) => post(gifEntry(gif), replyingNow()),
    showPostFailure,
  );

  const voice = useSubmit(
    async (recorded: VoiceRecording) => {
      if (await postUploaded(recorded, uploadVoiceEntry, strings.voiceUploadFailed))
        keepVoice(postId, undefined);
    },
    { what: ['voice comment', postId], onError: showPostFailure },
  );

  const photo = useSubmit(
    async (taken: CommentPhoto) => {
      if (await postUploaded(taken, uploadPhotoEntry, strings.cphUploadFailed)) dropPhoto(postId, taken);
    },
    { what: ['photo comment', postId], onError: showPostFailure },
  );

  function sendPhoto(taken: CommentPhoto) {
    // Kept before it is submitted, so that the photo is not lost if the sending fails.
    keepPhoto(postId, taken);
    photo.submit(taken);
  }

  // Has its own submit, apart from `photo`: its work ends when the photo has been handed over, not
  // when it has been posted.
  const photoChoice = useSubmit(async () => {
    Keyboard.dismiss();
    const chosen = await pickCommentPhoto();
    if (chosen) sendPhoto(chosen);
  });

  return {
    busy: busy || photo.busy,
    sendPhoto: photoChoice.submit,
    sendGif,
    sendVoice(recorded: VoiceRecording) {
      keepVoice(postId, recorded);
      voice.submit(recorded);
    },
    unsentPhotos: (photo.busy ? [] : (unsent?.photos ?? [])).map((taken) => ({
      uri: taken.uri,
      onSend: () => photo.submit(taken),
      onDiscard: () => dropPhoto(postId, taken),
    })),
    unsentVoice: unsent?.voice && {
      recording: unsent.voice,
      isSending: voice.busy,
      onSend: () => unsent.voice && voice.submit(unsent.voice),
      onDiscard: () => keepVoice(postId, undefined),
    },
  };
}
