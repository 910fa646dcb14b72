import { createEmitter } from '@/lib/createEmitter';
import { createStore, type ReadableStore } from '@/lib/createStore';

/** While true, no video player takes the phone's audio session. Calls turn it on. */
export const audioSessionGuard = createStore(false);

/** While true, a voice message is recorded, and whatever plays would be heard in it. */
export const recordingGuard = createStore(false);

/** Stands for the voice message that plays. A film would talk over it. */
export const voiceGuard = createStore<object | undefined>(undefined);

/** Tells that the member has begun to listen to a film, and of which. Whatever else they had started would talk over it. */
export const filmChosen = createEmitter<object>();

/** What a film gives way to. */
export const filmGuards: ReadableStore<unknown>[] = [audioSessionGuard, recordingGuard, voiceGuard];

/** Tells whenever voice messages have to be silent, or may go on. */
export function onHush(listener: (isWanted: boolean) => void): () => void {
  const tell = () => listener(audioSessionGuard.get() || recordingGuard.get());
  const stops = [audioSessionGuard.subscribe(tell), recordingGuard.subscribe(tell)];
  return () => stops.forEach((stop) => stop());
}
