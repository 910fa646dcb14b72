import { createContext } from 'react';

import type { Emitter } from './createEmitter';

/** Fires when what a screen shows may have changed elsewhere. Every load inside it then asks again. */
export const RecordNews = createContext<Emitter<void>['subscribe']>(() => () => {});
