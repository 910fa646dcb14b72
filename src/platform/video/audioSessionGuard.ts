import { createStore } from '@/lib/createStore';

/** While true, no video player takes the phone's audio session. Calls turn it on. */
export const audioSessionGuard = createStore(false);
