import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

import type { Place } from './inUse';
import { OwnWindow } from './openWindows';

/** Where a component is: its screen, and the window over that. */
export function usePlace(): Place {
  const screenKey = use(NavigationRouteContext)?.key;
  const windowId = use(OwnWindow);
  return { screenKey, windowId };
}
