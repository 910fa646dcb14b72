import { createStore, type ReadableStore } from '@/lib/createStore';

/** No browser tells. It reads in the order of the page, whichever way that is drawn. */
export const screenReader: ReadableStore<boolean> = createStore(false);
