import { createContext } from 'react';

import type { Unsubscribe } from './createEmitter';

/**
 * Hears of each look-up that failed and that nothing on the screen speaks of, with the way to repeat it, until the
 * returned function is called.
 */
export const UntoldFailures = createContext<(error: unknown, repeat: () => unknown) => Unsubscribe>(
  () => () => {},
);
