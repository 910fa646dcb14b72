import { memoize } from 'es-toolkit';

import { lazyComponent } from '@/lib/lazyComponent';
import type { RouteName } from '@/navigation/RouteParams';

import { featureRoutes } from './featureRoutes';

/** The component of a route: always the same one, so that a navigator never remounts it. */
export const screenOf = memoize((name: RouteName) => {
  const route = featureRoutes[name];
  if (!route) throw new Error(`No topic gives "${name}" a screen`);
  return lazyComponent(route.load);
});
