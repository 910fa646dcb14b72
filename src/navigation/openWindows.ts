import { createContext } from 'react';

import { createStore } from '@/lib/createStore';

export interface OpenWindow {
  id: string;
  /** What the back button does in it. */
  onBack?: () => void;
  /** It is how its screen shows, so it comes and goes with that screen. */
  isScreen?: boolean;
}

/** The windows over the screens, the one on top last: sheets, dialogs, and pages of their own. */
export const openWindows = createStore<readonly OpenWindow[]>([]);

/** The id of the window that a component is in. */
export const OwnWindow = createContext<string | undefined>(undefined);
