import { use } from 'react';

import { useStore } from '@/lib/useStore';
import { openWindows, OwnWindow } from '@/navigation/openWindows';

/** Whether a window stands over the component: a sheet, a dialog, or a page of its own. */
export const useIsCovered = () => useStore(openWindows, (open) => open.at(-1)?.id) !== use(OwnWindow);
