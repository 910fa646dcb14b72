import { createStore } from '@/lib/createStore';

/** How many of the app's own cameras are open. Each takes the phone's from a call, and the phone does not give it back. */
export const openCameras = createStore(0);
