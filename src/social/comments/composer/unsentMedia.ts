import { createTypedStore } from '@/lib/createTypedStore';
import type { VoiceRecording } from '@/social/comments/voice/startVoice';

import type { CommentPhoto } from './pickCommentPhoto';

interface Unsent {
  voice?: VoiceRecording;
  /** The line can be down for more than one. */
  photos?: readonly CommentPhoto[];
}

/** What is no comment yet, by post: it waits for the next try. */
export const unsentMedia = createTypedStore<Readonly<Record<string, Unsent | undefined>>>(
  'comment media',
  {},
);

const change = (postId: string, media: Unsent) =>
  unsentMedia.update((all) => ({ ...all, [postId]: { ...all[postId], ...media } }));

const photosOf = (postId: string) => unsentMedia.get()[postId]?.photos ?? [];

export const keepVoice = (postId: string, voice: VoiceRecording | undefined) => change(postId, { voice });

export const keepPhoto = (postId: string, photo: CommentPhoto) =>
  change(postId, { photos: [...photosOf(postId), photo] });

export const dropPhoto = (postId: string, photo: CommentPhoto) =>
  change(postId, { photos: photosOf(postId).filter((other) => other !== photo) });
