import { createStoredFlag } from '@/core/storage/createStoredFlag';
import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';

const autoNext = createStoredFlag('cq:video-autonext:v1', true);
/** Not stored: every start of the app begins at normal speed. */
const speed = createStore(1);

export const setAutoNext = autoNext.set;
export const useAutoNext = () => [useStore(autoNext), setAutoNext] as const;

export const setVideoSpeed = speed.set;
export const useVideoSpeed = () => [useStore(speed), setVideoSpeed] as const;
