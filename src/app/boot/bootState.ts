import { createStore } from '@/lib/createStore';
import { whenStore } from '@/lib/whenStore';

/** Whether the boot routine has chosen the first screen. */
export const hasBooted = createStore(false);

export const whenBooted = () => whenStore(hasBooted, Boolean);
