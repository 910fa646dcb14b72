import { createStoredFlag } from '@/core/storage/createStoredFlag';
import { useStore } from '@/lib/useStore';

/** Whether the videos of posts play with sound: one choice for the whole app. */
const sound = createStoredFlag('cq.videoSoundOn', false);

export const { load: initSoundPref, get: getSoundOn, set: setSoundOn, subscribe: subscribeSoundPref } = sound;

export const toggleSound = () => setSoundOn(!getSoundOn());

export const useSoundOn = () => [useStore(sound), setSoundOn] as const;
