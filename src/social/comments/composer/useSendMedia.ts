import { Keyboard } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { CommentFile } from '@/social/comments/CommentFile';
import { commentErrorText } from '@/social/comments/commentsApi';
import { commentStrings } from '@/social/comments/commentStrings';
import type { GifItem } from '@/social/comments/gif/gifApi';
import type { CommentThread } from '@/social/comments/useCommentThread';
import type { VoiceRecording } from '@/social/comments/voice/startVoice';
import { toast } from '@/ui/toast';

import { gifEntry, uploadPhotoEntry, uploadVoiceEntry } from './mediaEntries';
import { pickCommentPhoto } from './pickCommentPhoto';

export const showPostFailure = (error: unknown) => toast.show(commentErrorText(error));

/** Photo, GIF and voice comments. A file is uploaded first, and nothing is posted when that fails. */
export function useSendMedia(thread: CommentThread) {
  const strings = usePack(commentStrings);

  const { submit, busy } = useSubmit(async (makeEntry: () => Promise<CommentFile | void>) => {
    const sent = thread.draft.state.get();
    const entry = await makeEntry();
    if (entry) await thread.post(entry, sent);
  }, showPostFailure);

  const photoChoice = useSubmit(async () => {
    Keyboard.dismiss();
    const photo = await pickCommentPhoto();
    if (photo) submit(() => uploadPhotoEntry(photo).catch(() => toast.show(strings.cphUploadFailed)));
  });

  return {
    busy,
    sendPhoto: photoChoice.submit,
    sendGif: (gif: GifItem) => submit(async () => gifEntry(gif)),
    sendVoice: (recording: VoiceRecording) =>
      submit(() => uploadVoiceEntry(recording).catch(() => toast.show(strings.voiceUploadFailed))),
  };
}
