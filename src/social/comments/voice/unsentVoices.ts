import { createAccountStore } from '@/lib/createAccountStore';

import type { VoiceRecording } from './startVoice';

/** Recordings that are not comments yet, by post: they wait for the next try. */
export const unsentVoices = createAccountStore<Readonly<Record<string, VoiceRecording | undefined>>>(
  () => ({}),
);

export const keepVoice = (postId: string, recording: VoiceRecording | undefined) =>
  unsentVoices.update((all) => ({ ...all, [postId]: recording }));
