import { createAccountStore } from '@/lib/createAccountStore';
import type { VoiceRecording } from '@/social/comments/voice/startVoice';

import type { CommentPhoto } from './pickCommentPhoto';

interface Unsent {
  voice?: VoiceRecording;
  photo?: CommentPhoto;
}

/** What is no comment yet, by post: it waits for the next try. */
export const unsentMedia = createAccountStore<Readonly<Record<string, Unsent | undefined>>>(() => ({}));

export const keepUnsent = (postId: string, media: Unsent) =>
  unsentMedia.update((all) => ({ ...all, [postId]: { ...all[postId], ...media } }));
