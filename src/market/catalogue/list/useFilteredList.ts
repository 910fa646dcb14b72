/*
 * Ties a list to the screen's life: one is made for each route object, started after rendering and
 * ended by the cleanup that `start` returns.
 */
import { useEffect, useState } from 'react';

import { canGoBack, goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { createFilteredList } from './createFilteredList';
import type { FilteredProductsParams } from './FilteredProductsParams';

export function leaveToPrevious() {
  if (canGoBack()) goBack();
  else navigate(screens.zibboHome);
}

/** The list starts over whenever the route's parameters change. */
export function useFilteredList(route: FilteredProductsParams) {
  const open = () => ({ route, list: createFilteredList(route, leaveToPrevious) });
  const [held, setHeld] = useState(open);
  // Setting state while rendering makes React render again at once, before the old list's content
  // is shown for the new route.
  if (held.route !== route) setHeld(open());

  const { list } = held;
  useEffect(() => list.start(), [list]);
  return list;
}
