import { noop } from 'es-toolkit';
import { createContext } from 'react';

import type { Emitter, Unsubscribe } from './createEmitter';

/** `isTold`: the screen speaks of the failure, and the member can ask again by themselves. */
type Hear = (error: unknown, repeat: () => unknown, isTold?: boolean) => Unsubscribe;

/** Hears of each look-up that failed, with the way to repeat it, until the returned function is called. */
export const FailedLoads = createContext<Hear>(() => () => {});

/** Tells whoever listens each time that a look-up of the screen has failed. */
export const LoadFailures = createContext<Emitter<void>['subscribe']>(() => noop);
